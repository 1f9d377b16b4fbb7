using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>What soldiers' weapons, head gear and skins are worth.</summary>
public sealed partial class StaticData
{
    readonly record struct WeaponValues(int Attack, int Prestige, float Speed, float Critical);

    readonly record struct HeadValues(int Hp, int Prestige, int Defense, int Courage);

    static WeaponValues ValuesAt(SoldierArms row, int level) => new(
        Attack: row.Attack + (level - 1) * row.Attack_up,
        Prestige: row.Prestige + (level - 1) * row.Prestige_up,
        Speed: AsWritten(row.Speed),
        Critical: AsWritten(row.Critical + row.Critical_up * (level - 1)));

    static HeadValues ValuesAt(SoldierHelmet row, int level) => new(
        Hp: row.Hp + (level - 1) * row.Attack_up,
        Prestige: row.Prestige + (level - 1) * row.Prestige_up,
        row.Defense,
        row.Courage);

    /// <summary>The attributes of a weapon's row at a level.</summary>
    public static List<SoldierEquipBuffInfo> GetSoliderArmsBuffList(int id, int level)
    {
        if (level < 1) TellLevel("当前带入武器等级计算的", id, level);
        if (GetInfo<SoldierArms>(id) is not { } row) return [];
        var values = ValuesAt(row, level);
        return
        [
            new(SoldierEquipType.gongjili, WholeText(values.Attack)),
            new(SoldierEquipType.menpaiweiwang, WholeText(values.Prestige)),
            new(SoldierEquipType.gongjisudu, NumberText(values.Speed)),
            new(SoldierEquipType.zhiminyiji, NumberText(values.Critical)),
        ];
    }

    /// <summary>The attributes of a head piece's row at a level.</summary>
    public static List<SoldierEquipBuffInfo> GetSoliderHemetBuffList(int id, int level)
    {
        if (level < 1) TellLevel("当前带入行装等级计算的", id, level);
        if (GetInfo<SoldierHelmet>(id) is not { } row) return [];
        var values = ValuesAt(row, level);
        return
        [
            new(SoldierEquipType.tili, WholeText(values.Hp)),
            new(SoldierEquipType.menpaiweiwang, WholeText(values.Prestige)),
            new(SoldierEquipType.fangyuli, WholeText(values.Defense)),
            new(SoldierEquipType.yongqi, WholeText(values.Courage)),
        ];
    }

    static string WholeText(int value) => value.ToString(CultureInfo.InvariantCulture);

    static void TellLevel(string what, int id, int level)
    {
        App.Current.Log.Error($"{what}等级：{level - 1}");
        App.Current.Log.Error($"{what}ID：{id}");
    }

    /// <summary>Adds up again what the skills of all owned gear give, worn or not; needed when a piece is gained or gets a star.</summary>
    public static void SESkillBuffRefresh()
    {
        Kept.Gear = new();
        var player = GameData.PlayerInfo;
        foreach (var kind in player.SoldierList.Keys)
        {
            foreach (var (key, piece) in player.soldierWeaponList)
                if (piece.soldierID == kind) AddStarSkills<SoldierArms>(key, piece);
            foreach (var (key, piece) in player.soldierHeadList)
                if (piece.soldierID == kind) AddStarSkills<SoldierHelmet>(key, piece);
        }
    }

    /// <summary>A piece has the skill of its quality and those of all below it.</summary>
    static void AddStarSkills<TRow>(int key, SoldierEquipInfo piece) where TRow : GearRow
    {
        for (var i = 0; i < piece.quality; i++)
        {
            if (GetInfo<TRow>(key + i) is not { } row) continue;
            var skill = new SoldierSkillData
            {
                id = row.BuffType, parameter1 = row.Skill_1, parameter2 = row.Skill_2, parameter3 = row.Skill_3,
            };
            EquipAddBuff(row.BuffObject, row.BuffType, piece.soldierID, skill);
        }
    }

    /// <summary>Adds one skill of a piece of gear.</summary>
    public static void EquipAddBuff(int target, int buffType, int soldierId, SoldierSkillData baseInfo)
    {
        var all = sESkillAllBuffData;
        if (target == (int)EquipAddTarget.Self) all.eachBuff.TryAdd(soldierId, new());
        if (GetSEBuffData(target, soldierId) is not { } buff) return;
        switch (buffType)
        {
            case (int)EquipAddType.Attack: buff.attack += PercentToString(baseInfo.parameter1); break;
            case (int)EquipAddType.Critical: buff.critical += Tools.ToFloat(baseInfo.parameter1); break;
            case (int)EquipAddType.CriticalDamage: buff.criticalDamage += Tools.ToFloat(baseInfo.parameter1); break;
            case (int)EquipAddType.XLSpeed: buff.XLSpeed += Tools.ToFloat(baseInfo.parameter1); break;
            case (int)EquipAddType.GoldGet: buff.goldGet += Tools.ToFloat(baseInfo.parameter1); break;
            case (int)EquipAddType.Prestige: buff.prestige += Tools.ToFloat(baseInfo.parameter1); break;
            case (int)EquipAddType.Hp: buff.hp += PercentToString(baseInfo.parameter1); break;
            case (int)EquipAddType.MoveSpeed: buff.moveSpeed += Tools.ToFloat(baseInfo.parameter1); break;
            case (int)EquipAddType.DownHurt: buff.downHurt += Tools.ToFloat(baseInfo.parameter1); break;
            // The two that strengthen a whole group, whatever target the row names.
            case (int)EquipAddType.AllRemote: AddAttackAndHp(all.YCDZBuff); break;
            case (int)EquipAddType.AllMelee: AddAttackAndHp(all.JZDZBuff); break;
            default:
                if (Enum.IsDefined((SoldierSkillType)buffType)) buff.SESkillDate.Add(baseInfo);
                break;
        }

        void AddAttackAndHp(SEBuffData group)
        {
            group.attack += PercentToString(baseInfo.parameter1);
            group.hp += PercentToString(baseInfo.parameter2);
        }
    }

    /// <summary>The bonuses of those whom an <see cref="EquipAddTarget"/> names.</summary>
    public static SEBuffData? GetSEBuffData(int target, int id) => (EquipAddTarget)target switch
    {
        EquipAddTarget.Self => sESkillAllBuffData.eachBuff.GetValueOrDefault(id),
        EquipAddTarget.Soldier_Melee => sESkillAllBuffData.JZDZBuff,
        EquipAddTarget.Soldier_Remote => sESkillAllBuffData.YCDZBuff,
        EquipAddTarget.Soldier_All => sESkillAllBuffData.AllBuff,
        _ => null,
    };

    /// <summary>Ranks an owned weapon or head piece among others.</summary>
    public static BigInteger GetSoliderEquipScore(int eqID, int level, bool isArms)
    {
        var player = GameData.PlayerInfo;
        if (!(isArms ? player.soldierWeaponList : player.soldierHeadList).TryGetValue(eqID, out var piece)) return 0;
        var row = eqID + piece.quality - 1;
        if (isArms)
        {
            if (GetInfo<SoldierArms>(row) is not { } arms) return 0;
            var weapon = ValuesAt(arms, level);
            var perSecond = weapon.Speed > 0 ? weapon.Attack / weapon.Speed : 0;
            return Score(1.2, weapon.Prestige * 3000f + (weapon.Critical * 1500 + perSecond * 2000));
        }
        if (GetInfo<SoldierHelmet>(row) is not { } helmet) return 0;
        var head = ValuesAt(helmet, level);
        return Score(1.8, head.Prestige * 3000f + (head.Defense * 650f + head.Hp * 250f + head.Courage * 450f));

        BigInteger Score(double perStar, float sum) => Tools.ToBigNum((perStar * (piece.quality - 1) + 1) * sum / 100);
    }

    /// <summary>The weapon that the kind wears.</summary>
    public static SoldierEquipInfo? GetSoldierWeaponEquipInfo(int soldierID) =>
        Worn(GameData.PlayerInfo.soldierWeaponList.Values, piece => piece.isUsed && piece.soldierID == soldierID, "武器装备");

    /// <summary>The head piece that the kind wears.</summary>
    public static SoldierEquipInfo? GetSoldierHeadEquipInfo(int soldierID) =>
        Worn(GameData.PlayerInfo.soldierHeadList.Values, piece => piece.isUsed && piece.soldierID == soldierID, "头部装备");

    /// <summary>The skin that the kind wears.</summary>
    public static SoldierSkinInfo? GetSoldierBodyEquipInfo(int soldierID) =>
        Worn(GameData.PlayerInfo.soldierBodyList.Values, skin => skin.isUsed && skin.soldierID == soldierID, "皮肤");

    static T? Worn<T>(IEnumerable<T> pieces, Func<T, bool> isWorn, string what) where T : class
    {
        var found = pieces.FirstOrDefault(isWorn);
        // A kind whose first weapon came out of a box wears nothing of its own; it shows as it was drawn.
        if (found == null) App.Current.Log.Info($"没有找到这个弟子现在使用的{what}");
        return found;
    }

    // ---- Nothing in the game calls these.

    /// <summary>Every owned weapon of the kind, worn or not.</summary>
    public static List<SoldierEquipInfo> GetSoldierWeaponEquipInfoList(int soldierID) =>
        [.. GameData.PlayerInfo.soldierWeaponList.Values.Where(piece => piece.soldierID == soldierID)];

    /// <summary>Every owned head piece of the kind, worn or not.</summary>
    public static List<SoldierEquipInfo> GetSoldierHeadEquipInfoList(int soldierID) =>
        [.. GameData.PlayerInfo.soldierHeadList.Values.Where(piece => piece.soldierID == soldierID)];
}

/// <summary>What a skill of soldier gear raises. Other skills are a <see cref="SoldierSkillType"/>.</summary>
public enum EquipAddType
{
    Null,
    Attack,
    Critical,
    CriticalDamage,
    /// <summary>Attack speed.</summary>
    XLSpeed,
    GoldGet,
    Prestige,
    Hp,
    MoveSpeed,
    DownHurt = 101,
    /// <summary>Attack and hit points of all ranged soldiers.</summary>
    AllRemote = 110,
    /// <summary>Attack and hit points of all close fighters.</summary>
    AllMelee,
}

/// <summary>Skills that a soldier takes into battle.</summary>
public enum SoldierSkillType
{
    ContinuousAttack = 100,
    StealCoin = 103,
    RecoverMagicPower,
    ViolentAttack = 106,
    Shield,
    HalfResurgence,
    Resurgence,
}
