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
    /// <summary>Turned into a swordsman, who can't be hurt.</summary>
    public bool HasDGJPBuff;
    /// <summary>A sword hovers beside it, or is on its way to the enemy.</summary>
    public bool hasCMJZBuff;
    /// <summary>A charm is on its way to the soldier.</summary>
    public bool hasNXJQDebuff;
    /// <summary>Percent less hunger.</summary>
    public int ESHungerReduce;

    int moveSpeedCorrection = 100, skillAttackCorrection = 100;
    float DGJPBuff_Speed = 1, ESAttackSpeed = 1;
    float cmjzAttackValue;
    bool canTouchOffCMJZ;
    int nxjqTask;
    bool isGetDieGold;
    bool LianJiBuff, MengShiBuff, LingRuoBuff, JingJiBuff;
    float lianJiPro, mengShiHPPro, mengShiCritical, lingRuoHPPro, lingRuoCritical, jingJiPro;
    Routine? healing;
    Handle<PooledEffect> skillBuffEffect, dGJPBuffEffect, cmjzBuffEffect, nxjqBullet, dieGoldEffect;

    void ResetBuffs()
    {
        JHJJBuff_Attack = moveSpeedCorrection = skillAttackCorrection = 100;
        JHJJBuff_Speed = DGJPBuff_Speed = ESAttackSpeed = 1;
        ESHungerReduce = 0;
        HasDGJPBuff = hasCMJZBuff = hasNXJQDebuff = isGetDieGold = false;
        LianJiBuff = MengShiBuff = LingRuoBuff = JingJiBuff = false;
    }

    void EndEffects()
    {
        StopJHJJHpBuff();
        EndSkillBuff();
        if (HasDGJPBuff) EndAttackSpeedBuffAndSizeBuff();
        EndCMJZBuff();
        EndNXJQDebuff();
        shieldEffect.Value?.Recycle();
        dieGoldEffect.Value?.Recycle();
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
        EndSkillBuff();
        skillBuffEffect = PooledEffect.Show("effect_xiaoyaozi_jiasu", body, body.WorldPosition);
        moveSpeedCorrection = moveBuff + 100;
        skillAttackCorrection = attactBuff + 100;
        KeepStep();
    }

    public void EndSkillBuff()
    {
        skillBuffEffect.Value?.Recycle();
        moveSpeedCorrection = skillAttackCorrection = 100;
        KeepStep();
    }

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
        anim.Node.Scale = new Vector2(SwordsmanSize);
        DGJPBuff_Speed = speedUp / 100;
        dGJPBuffEffect = PooledEffect.Show("effect_dugujiujianskill01-2", body, body.ToWorld(new Vector2(0, 10)));
        HasDGJPBuff = true;
        anim.Cover(SwordsmanDress, true);
        if (!isFlee) return;
        NoFlee();
        soldierIconType = SoldierIconType.Null;
        topIcon.Active = false;
    }

    public void EndAttackSpeedBuffAndSizeBuff()
    {
        anim.Node.Scale = Vector2.One;
        DGJPBuff_Speed = 1;
        HasDGJPBuff = false;
        dGJPBuffEffect.Value?.Recycle();
        oriSoldierID = soldierID;
        anim.Cover(SwordsmanDress, false);
    }

    // ---- gold for a death

    /// <summary>When the soldier falls it pays this percentage of an enemy's gold, once.</summary>
    public void AddGetDieGoldBuff(int goldEffectValue)
    {
        if (isGetDieGold || isDie) return;
        isGetDieGold = true;
        dieGoldEffect = PooledEffect.Show("effect_xiaobaoskill01-1", body, body.WorldPosition + WorldUnit.At(0, 0.4f));
        AddDieAction(() =>
        {
            var gold = Runner.AddGold(Node.WorldPosition, count: 4, time: 0.25f, scale: goldEffectValue);
            var at = Node.WorldPosition + WorldUnit.At(0, 0.3f);
            UIGamePanel.Instance.AddShootText(at, "+" + Tools.ToFormat(gold), size: 40, minRand: 0, maxRand: 0);
            dieGoldEffect.Value?.Recycle();
        });
    }

    // ---- a sword that strikes with the next attack

    public void AddCMJZBuff(float attackValue)
    {
        EndCMJZBuff();
        cmjzAttackValue = attackValue;
        hasCMJZBuff = true;
        canTouchOffCMJZ = true;
        if (PooledEffect.Show("effect_fengqingyangattack01-1", body, body.ToWorld(SwordRests)) is not { } sword) return;
        Aim(sword, 90);
        cmjzBuffEffect = sword;
    }

    /// <summary>The sword hovers and waits.</summary>
    public bool CanTouchOffCMJZBuff => hasCMJZBuff && canTouchOffCMJZ;

    /// <summary>The sword rises, turns and flies. From here on it strikes whatever becomes of the soldier.</summary>
    public void TouchOffCMJZBuff()
    {
        canTouchOffCMJZ = false;
        var owner = new Handle<Soldier>(this);
        var percent = (int)cmjzAttackValue;
        var target = Runner.AtEnemy(0, 1);
        Runner.LandAfter(SwordRisesFor + SwordFliesFor, () =>
        {
            CMJZHarm(target, percent);
            if (owner.TryGet(out var soldier)) soldier.hasCMJZBuff = false;
        });
        if (cmjzBuffEffect.TryGet(out var sword)) Fly(sword, body.ToWorld(SwordRises), target);
        cmjzBuffEffect = default;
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

    /// <summary>Takes the sword away, unless it flies already.</summary>
    public void EndCMJZBuff()
    {
        if (!CanTouchOffCMJZBuff) return;
        hasCMJZBuff = false;
        cmjzBuffEffect.Value?.Recycle();
    }

    // ---- a charm that makes brave

    /// <summary>A charm flies from a hero over a point above him to the soldier. Both are points of the page.</summary>
    public void AddNXJQDebuff(Vector2 oriPos, Vector2 flyPos)
    {
        EndNXJQDebuff();
        hasNXJQDebuff = true;
        nxjqTask = App.Timers.AddTimeTask(TouchOffNXJQDebuff, CharmTurns + CharmFliesFor, owner: this);
        if (PooledEffect.Show("effect_zhangsanfengattack01-1", Runner.skillEffectParent, oriPos) is not { } charm) return;
        nxjqBullet = charm;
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
        EndNXJQDebuff();
        if (isDie) return;
        PooledEffect.Show("effect_zhangsanfengattack01-2", Runner.skillEffectParent, Node.WorldPosition + WorldUnit.At(0, 0.5f));
        if (isFlee) FleeToValour();
        else Valour();
    }

    public void EndNXJQDebuff()
    {
        hasNXJQDebuff = false;
        App.Timers.DeleteTimeTask(nxjqTask);
        nxjqBullet.Value?.Recycle();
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
}
