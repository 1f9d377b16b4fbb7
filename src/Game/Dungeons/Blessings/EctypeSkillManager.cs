using Shanmen.Game.Battle;
using static Shanmen.Game.EctypeSkillType;

namespace Shanmen.Game.Dungeons;

/// <summary>A blessing, and how often it was taken.</summary>
public readonly record struct EctypeSkillItem(int id, int count = 1);

/// <summary>
/// The blessings of a run at work. It is filled anew before each point, and gives their values to every soldier, enemy and hero
/// who comes onto the field from then on.
/// </summary>
public sealed class EctypeSkillManager : Component
{
    /// <summary>The blessings taken, by their keys.</summary>
    public readonly OrderedDictionary<int, EctypeSkillItem> allEctypeSkill = [];

    readonly Dictionary<EctypeSkillType, float> initBuff = [];
    readonly List<EctypeSkill> duLiJiNenggList = [];

    /// <summary>Soldiers since the point began, or since the last one who was made brave.</summary>
    int soldierCount;
    /// <summary>Fallen heroes whom the blessing that was just taken calls back.</summary>
    int heroesToRevive;

    /// <summary>The main scene's. Elsewhere there is an idle one.</summary>
    public static EctypeSkillManager Instance => App.Current.Service<EctypeSkillManager>();

    static UIEctypeBossInfo Info => UIGamePanel.Instance.uiEctypeBossInfo;

    IEnumerable<EctypeBuff> Taken => allEctypeSkill.Keys.Select(static id => StaticData.GetInfo<EctypeBuff>(id)!);

    protected override void Wake() => App.SetService(this);

    protected override void Destroyed() => App.SetService<EctypeSkillManager>(null);

    public bool HasTheSkill(int id) => allEctypeSkill.ContainsKey(id);

    public float GetBuffValue(EctypeSkillType kind) => initBuff.GetValueOrDefault(kind);

    int Whole(EctypeSkillType kind) => (int)GetBuffValue(kind);

    // ---- Taking them

    /// <summary>Begins again with the blessings that the record keeps for the run.</summary>
    public void InitEctypeSkill()
    {
        EndEctype();
        foreach (var (id, count) in DungeonRun.Record.EctypeNowBlessList)
            for (var i = 0; i < count; i++) AddSkill(id);
        // A revival among the saved blessings has had its effect at an earlier point.
        heroesToRevive = 0;
    }

    public void EndEctype()
    {
        foreach (var skill in duLiJiNenggList) skill.Node.Destroy();
        duLiJiNenggList.Clear();
        allEctypeSkill.Clear();
        initBuff.Clear();
        soldierCount = heroesToRevive = 0;
    }

    public void AddSkill(int skillID)
    {
        if (StaticData.GetInfo<EctypeBuff>(skillID) is not { } row) return;
        if (!allEctypeSkill.TryAdd(skillID, new(skillID)) && row.CanAdd == 1)
            allEctypeSkill[skillID] = new(skillID, allEctypeSkill[skillID].count + 1);
        for (var i = 0; i < row.Type.Length; i++) AddBuff(row, (EctypeSkillType)row.Type[i], i == 0 ? row.Parameter1 : row.Parameter2);
        if (skillID == (int)EctypeSkillID.TiaoXi) EventSystem.Broadcast(Const.Event_JibanNeiLihuifuChange);
        if (skillID == (int)EctypeSkillID.YingHunBuMie) heroesToRevive += Tools.ToInt(row.Parameter1);
    }

    void AddBuff(EctypeBuff row, EctypeSkillType kind, string parameter)
    {
        if (kind != DuLiJiNeng) initBuff[kind] = Math.Min(GetBuffValue(kind) + Tools.ToFloat(parameter), CapOf(kind));
        else if (!duLiJiNenggList.Exists(skill => skill.SkillID == row.ID)) duLiJiNenggList.Add(EctypeSkill.Attach(row, Node));
    }

    static bool IsCapped(EctypeSkillType kind) => kind is >= Super_HP and <= Super_BaoJiShangHai;

    /// <summary>The last row that names a capped kind first says how far it goes.</summary>
    static float CapOf(EctypeSkillType kind) =>
        IsCapped(kind) ? StaticData.Rows<EctypeBuff>().Last(row => row.Type[0] == (int)kind).AddMaxNum : float.MaxValue;

    /// <summary>For developers: up to three different blessings that would still add something, each as likely as its weight.</summary>
    public int[] RandomSkill()
    {
        var candidates = StaticData.Rows<EctypeBuff>().Where(HasRoom).ToList();
        var drawn = new int[BlessingOffers.Offers];
        for (var i = 0; i < drawn.Length && candidates.Pick(static row => row.GetRandom) is { } picked; i++)
        {
            drawn[i] = picked.ID;
            candidates.Remove(picked);
        }
        return drawn;

        bool HasRoom(EctypeBuff row)
        {
            var kind = (EctypeSkillType)row.Type[0];
            return IsCapped(kind) ? GetBuffValue(kind) < CapOf(kind) : !HasTheSkill(row.ID);
        }
    }

    /// <summary>
    /// Takes heroes out of the fallen. That is saved with the blessing itself when the point ends, so a restart in between
    /// calls nobody back twice.
    /// </summary>
    public void RandomReviveHero(List<int> fallen)
    {
        for (; heroesToRevive > 0 && fallen.Count > 0; heroesToRevive--)
        {
            var id = fallen.PickAny();
            fallen.Remove(id);
            UIStoreTipsPop.Say(StaticData.GetInfo<HeroInfo>(id)!.Name + "重新站了起来");
        }
        heroesToRevive = 0;
    }

    // ---- On the field

    public void AddSoldierBuffData(SoldierGradeInfo data, OccupationInfo kind)
    {
        var percent = 100 + EctypeBattleManager.SoldierPower + Whole(Super_AttackValue) + Whole(AttackValue) + Whole(MasteryOf(kind));
        data.attack = data.attack * percent / 100;
        data.hp = data.hp * (100 + Whole(Super_HP)) / 100;
        data.critical += GetBuffValue(Super_BaoJiLv) / 100;
        data.damage += GetBuffValue(Super_BaoJiShangHai) / 100;
        data.downHurt += GetBuffValue(JianShang);
    }

    static EctypeSkillType MasteryOf(OccupationInfo kind) =>
        kind.AttackType == (int)SoldierAttackType.Melee ? JinZhanJingTong : YuanZhanJingTong;

    public void AddSoldierSkill(Soldier soldier, OccupationInfo kind)
    {
        soldierCount++;
        foreach (var row in Taken)
        {
            AddSoldierSkill(soldier, row);
            if (row.Type.Any(type => Strengthens((EctypeSkillType)type, kind))) Info.ShowAtWork(row.ID, soldier);
        }
        soldier.AddEctypeAttackSpeed(Whole(Super_AttackSpeed));
        soldier.AddEctypeHungerReduceBuff(Whole(TiLiShuaiJian));
        soldier.AddEctypeMoveSpeedBuff(Whole(MoveSpeed));
    }

    static bool Strengthens(EctypeSkillType type, OccupationInfo kind) =>
        type == MasteryOf(kind) || IsCapped(type) || type is AttackValue or MoveSpeed or TiLiShuaiJian or JianShang;

    void AddSoldierSkill(Soldier soldier, EctypeBuff row)
    {
        var first = Tools.ToFloat(row.Parameter1);
        var second = Tools.ToFloat(row.Parameter2);
        switch ((EctypeSkillID)row.ID)
        {
            case EctypeSkillID.JinZhongZhao: soldier.SetShield(1); break;
            case EctypeSkillID.LianJi: soldier.AddEctypeLianJi(first); break;
            case EctypeSkillID.MengShi: soldier.AddEctypeMengShi(first / 100, second / 100); break;
            case EctypeSkillID.LingRuo: soldier.AddEctypeLingRuo(first / 100, second / 100); break;
            case EctypeSkillID.JingJi: soldier.AddEctypeJingJI(first); break;
            case EctypeSkillID.YongQi when soldierCount >= (int)first:
                soldierCount = 0;
                if (soldier.isFlee) soldier.FleeToValour();
                else soldier.Valour();
                Info.ShowAtWork(row.ID, soldier);
                break;
        }
    }

    public void AddEnemySkillData(Enemy enemy)
    {
        foreach (var row in Taken.Where(static row => (EctypeSkillID)row.ID is EctypeSkillID.FuDiChouXin or EctypeSkillID.ZhouXuan))
        {
            var value = Tools.ToInt(row.Parameter1);
            Info.ShowAtWork(row.ID, enemy);
            if (row.ID == (int)EctypeSkillID.ZhouXuan) LevelManager.Instance.AddMaxBossTime(value);
            else enemy.Hit(enemy.MaxHp * value / 100);
        }
    }

    public void AddHeroSkillData(Hero hero)
    {
        hero.AddEctypeAttackBuff(Whole(XiaKeAttack));
        hero.AddEctypeAttackSpeedBuff(Whole(XiaKeAttackSpeed));
    }

    /// <summary>The fight begins or goes on.</summary>
    public void UseActiveSkill()
    {
        foreach (var skill in duLiJiNenggList) skill.UsedEctypeSkill();
        if (LevelManager.Instance.heros.Values.FirstOrDefault() is not { } hero) return;
        foreach (var row in Taken.Where(static row => (EctypeSkillType)row.Type[0] is XiaKeAttack or XiaKeAttackSpeed or NeiLiHuiFu))
            Info.ShowAtWork(row.ID, hero);
    }

    public void EndLevel()
    {
        foreach (var skill in duLiJiNenggList) skill.EndSkill();
    }

    /// <summary>Lets the player see that a blessing has just done something for a soldier.</summary>
    public void ShowAtWork(EctypeSkillID id, Soldier soldier)
    {
        if (HasTheSkill((int)id)) Info.ShowAtWork((int)id, soldier);
    }
}
