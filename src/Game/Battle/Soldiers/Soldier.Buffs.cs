using System.Collections;
using System.Numerics;
using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

// What others do for a soldier: the battle's aid, songs and swords of heroes, blessings of a dungeon.
public partial class Soldier
{
    static readonly Vector2 SwordRests = new(-64, 64), SwordRises = new(-64, 135), CharmLands = new(0, 25);
    const float SwordRisesFor = 0.3f, SwordFliesFor = 0.5f, CharmTurns = 0.5f, CharmFliesFor = 0.5f;

    /// <summary>Percent of damage with the battle's aid; 100 without.</summary>
    public int JHJJBuff_Attack = 100;
    public float JHJJBuff_Speed = 1;
    /// <summary>Percent less hunger.</summary>
    public int ESHungerReduce;

    readonly TimedState song = new(), swordsman = new(), worthGold = new(), swordHovers = new(), swordFlies = new(), charmed = new();
    int moveSpeedCorrection = 100, skillAttackCorrection = 100;
    float DGJPBuff_Speed = 1, ESAttackSpeed = 1;
    float cmjzAttackValue;
    bool LianJiBuff, MengShiBuff, LingRuoBuff, JingJiBuff;
    float lianJiPro, mengShiHPPro, mengShiCritical, lingRuoHPPro, lingRuoCritical, jingJiPro;
    Routine? healing;

    /// <summary>Turned into a swordsman, who can't be hurt.</summary>
    public bool HasDGJPBuff => swordsman.On;

    /// <summary>A sword hovers beside it, or is on its way to the enemy.</summary>
    public bool hasCMJZBuff => swordHovers.On || swordFlies.On;

    /// <summary>A charm is on its way to the soldier.</summary>
    public bool hasNXJQDebuff => charmed.On;

    /// <summary>Takes back what lasts for a life: the aid and the blessings. States end by themselves.</summary>
    void ResetBuffs()
    {
        JHJJBuff_Attack = 100;
        JHJJBuff_Speed = ESAttackSpeed = 1;
        ESHungerReduce = 0;
        LianJiBuff = MengShiBuff = LingRuoBuff = JingJiBuff = false;
    }

    // ---- the battle's aid

    public void AddJHJJAttackBuff(int buffNum) => JHJJBuff_Attack = buffNum;

    public void AddJHJJSpeedBuff(int buffNum) => JHJJBuff_Speed = JHJJBuff_Speed * buffNum / 100;

    /// <summary>Heals so many percent now and each second.</summary>
    public void AddJHJJHpBuff(int buffNum)
    {
        StopJHJJHpBuff();
        healing = Run(HealEachSecond(buffNum));
    }

    IEnumerator HealEachSecond(int percent)
    {
        while (!isDie)
        {
            Heal(percent);
            yield return 1f;
        }
    }

    public void StopJHJJHpBuff()
    {
        healing?.Stop();
        healing = null;
    }

    // ---- a hero's song: percent faster, percent stronger

    public void AddSkillBuff(int moveBuff, int attactBuff)
    {
        song.Begin(this, PooledEffect.Show("effect_xiaoyaozi_jiasu", body, body.WorldPosition), undo: () =>
        {
            moveSpeedCorrection = skillAttackCorrection = 100;
            KeepStep();
        });
        moveSpeedCorrection = moveBuff + 100;
        skillAttackCorrection = attactBuff + 100;
        KeepStep();
    }

    public void EndSkillBuff() => song.End();

    // ---- a larger swordsman for a while

    const float SwordsmanSize = 1.2f;
    const string SwordsmanDress = "Wudang04";

    /// <summary>Reads ahead how soldiers of a kind look as such swordsmen.</summary>
    public static void RehearseSwordsman(int kind)
    {
        if (StaticData.GetInfo<OccupationInfo>(kind) is not { } row) return;
        Rehearsal.Instance.Figure(row.PrefabName, [.. SoldierManager.OwnOutfit(kind), SwordsmanDress]);
    }

    public void AttackSpeedBuffAndSizeBuff(float speedUp)
    {
        var aura = PooledEffect.Show("effect_dugujiujianskill01-2", body, body.ToWorld(new Vector2(0, 10)));
        swordsman.Begin(this, aura, undo: () =>
        {
            anim.Node.Scale = Vector2.One;
            DGJPBuff_Speed = 1;
            oriSoldierID = soldierID;
            anim.Cover(SwordsmanDress, false);
        });
        anim.Node.Scale = new Vector2(SwordsmanSize);
        DGJPBuff_Speed = speedUp / 100;
        anim.Cover(SwordsmanDress, true);
        if (!isFlee) return;
        NoFlee();
        soldierIconType = SoldierIconType.Null;
        topIcon.Active = false;
    }

    public void EndAttackSpeedBuffAndSizeBuff() => swordsman.End();

    // ---- gold for a death

    /// <summary>When the soldier falls it pays this percentage of an enemy's gold, once.</summary>
    public void AddGetDieGoldBuff(int goldEffectValue)
    {
        if (worthGold.On || isDie) return;
        worthGold.Begin(this, PooledEffect.Show("effect_xiaobaoskill01-1", body, body.WorldPosition + WorldUnit.At(0, 0.4f)));
        AddDieAction(() =>
        {
            var gold = Runner.AddGold(Node.WorldPosition, count: 4, time: 0.25f, scale: goldEffectValue);
            var at = Node.WorldPosition + WorldUnit.At(0, 0.3f);
            UIGamePanel.Instance.AddShootText(at, "+" + Tools.ToFormat(gold), size: 40, minRand: 0, maxRand: 0);
            worthGold.End();
        });
    }

    // ---- a sword that strikes with the next attack

    public void AddCMJZBuff(float attackValue)
    {
        cmjzAttackValue = attackValue;
        var sword = PooledEffect.Show("effect_fengqingyangattack01-1", body, body.ToWorld(SwordRests));
        if (sword is not null) Aim(sword, 90);
        swordHovers.Begin(this, sword);
    }

    /// <summary>The sword hovers and waits.</summary>
    public bool CanTouchOffCMJZBuff => swordHovers.On;

    /// <summary>The sword rises, turns and flies. From here on it strikes whatever becomes of the soldier.</summary>
    public void TouchOffCMJZBuff()
    {
        var percent = (int)cmjzAttackValue;
        var target = Runner.AtEnemy(0, 1);
        Runner.LandAfter(SwordRisesFor + SwordFliesFor, () => CMJZHarm(target, percent));
        if (swordHovers.TakeLook() is { } sword) Fly(sword, body.ToWorld(SwordRises), target);
        swordHovers.End();
        swordFlies.Begin(this, look: null, SwordRisesFor + SwordFliesFor);
    }

    static void Fly(PooledEffect sword, Vector2 top, Vector2 target)
    {
        sword.Node.SetParent(Runner.skillEffectParent, keepWorld: true);
        var flight = sword.Node.Sequence();
        flight.Append(sword.Node.MoveWorldTo(top, 0.2f));
        flight.Join(sword.Node.Change(90, Degrees(target - top), 0.2f, degrees => Aim(sword, degrees)));
        flight.Insert(SwordRisesFor, sword.Node.MoveWorldTo(target, SwordFliesFor).SetEase(Ease.InQuart));
        flight.OnComplete(sword.Recycle);
    }

    static float Degrees(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;

    static void Aim(PooledEffect effect, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        effect.AimAt(effect.Node.WorldPosition + new Vector2(cos, sin));
    }

    static void CMJZHarm(Vector2 target, int percent)
    {
        if (Runner.enemy is not { } enemy) return;
        if (Runner.isShowSkillEffect) AudioManager.Play("xk11_attack1_1");
        PooledEffect.Show("effect_shouji1", Runner.skillEffectParent, target);
        enemy.HitBySkill(StaticData.GetAllSoldierHarm() * percent / 100);
    }

    // ---- a charm that makes brave

    /// <summary>A charm flies from a hero over a point above him to the soldier. Both are points of the page.</summary>
    public void AddNXJQDebuff(Vector2 oriPos, Vector2 flyPos)
    {
        var charm = PooledEffect.Show("effect_zhangsanfengattack01-1", Runner.skillEffectParent, oriPos);
        charmed.Begin(this, charm, CharmTurns + CharmFliesFor, timeUp: TouchOffNXJQDebuff);
        if (charm is null) return;
        Aim(charm, 90);
        var flight = charm.Node.Sequence();
        flight.Append(charm.Node.MoveWorldTo(flyPos, 0.3f));
        flight.Append(charm.Node.Change(0, 1, 0.2f, share => Aim(charm, 90 + (Degrees(body.ToWorld(CharmLands) - flyPos) - 90) * share)));
        // The soldier walks on meanwhile.
        flight.Insert(CharmTurns, charm.Node.Change(0, 1, CharmFliesFor, share =>
        {
            var target = body.ToWorld(CharmLands);
            charm.Node.WorldPosition = Vector2.Lerp(flyPos, target, share);
            if (share < 1) charm.AimAt(target);
        }).SetEase(Ease.InQuart));
    }

    void TouchOffNXJQDebuff()
    {
        if (isDie) return;
        PooledEffect.Show("effect_zhangsanfengattack01-2", Runner.skillEffectParent, Node.WorldPosition + WorldUnit.At(0, 0.5f));
        if (isFlee) FleeToValour();
        else Valour();
    }

    // ---- blessings of a dungeon

    /// <summary>Chance in percent that the next attack follows at once.</summary>
    public void AddEctypeLianJi(float pro)
    {
        LianJiBuff = true;
        lianJiPro = pro;
    }

    /// <summary>More critical hits while the enemy has more than this share of its hit points left.</summary>
    public void AddEctypeMengShi(float pro, float cri)
    {
        MengShiBuff = true;
        mengShiHPPro = pro;
        mengShiCritical = cri;
    }

    /// <summary>The same while it has less.</summary>
    public void AddEctypeLingRuo(float pro, float cri)
    {
        LingRuoBuff = true;
        lingRuoHPPro = pro;
        lingRuoCritical = cri;
    }

    float BlessedCritical()
    {
        if (!(MengShiBuff || LingRuoBuff) || Runner.enemy is not { } enemy) return 0;
        var left = enemy.GetResidueHPPro();
        var more = 0f;
        if (AtWork(EctypeSkillID.MengShi, MengShiBuff && left > mengShiHPPro)) more += mengShiCritical;
        if (AtWork(EctypeSkillID.LingRuo, LingRuoBuff && left < lingRuoHPPro)) more += lingRuoCritical;
        return more;
    }

    /// <summary>Passes on whether a blessing acts now, and shows it to the player if so.</summary>
    bool AtWork(EctypeSkillID blessing, bool acts)
    {
        if (acts && Runner.mode == LevelMode.Turbulent) EctypeSkillManager.Instance.ShowAtWork(blessing, this);
        return acts;
    }

    /// <summary>Percent of the damage that it takes which goes back to the enemy.</summary>
    public void AddEctypeJingJI(float pro)
    {
        JingJiBuff = true;
        jingJiPro = pro;
    }

    public void AddEctypeAttackSpeed(int value) => ESAttackSpeed = (ESAttackSpeed * value + 100) / 100;
    public void AddEctypeHungerReduceBuff(int value) => ESHungerReduce = value;

    public void AddEctypeMoveSpeedBuff(int value)
    {
        moveSpeed *= (value + 100) / 100f;
        KeepStep();
    }

    // ---- Nothing in the game calls these.

    /// <summary>Takes the sword away, unless it flies already.</summary>
    public void EndCMJZBuff() => swordHovers.End();

    public void EndNXJQDebuff() => charmed.End();
}
