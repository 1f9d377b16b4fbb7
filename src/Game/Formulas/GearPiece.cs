using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// A soldier's weapon or head gear at one quality and level, owned or not: one view of both tables and both lists of the record.
/// What it was or will be is <c>piece with { Quality = piece.Quality + 1 }</c>.
/// </summary>
public readonly record struct GearPiece
{
    /// <summary>The first of its five rows, under which the record keeps it.</summary>
    public int Key { get; private init; }

    public bool IsArms { get; private init; }
    public int Quality { get; init; }
    public int Level { get; init; }

    /// <summary>The piece as the player has it now; one that isn't owned as it begins.</summary>
    public static GearPiece Of(int key, bool isArms)
    {
        var owned = Records(isArms).TryGet(key);
        return new() { Key = key, IsArms = isArms, Quality = owned?.quality ?? 1, Level = owned?.level ?? 1 };
    }

    /// <summary>The piece at the quality of one of its rows, and at the level that the player has brought it to.</summary>
    public static GearPiece OfRow(int rowID, bool isArms)
    {
        var key = GameData.GearKey(rowID);
        return Of(key, isArms) with { Quality = rowID - key + 1 };
    }

    /// <summary>Every piece at every quality, in the order of the table.</summary>
    public static IEnumerable<GearPiece> AllRows(bool isArms) =>
        from id in isArms ? StaticData.Rows<SoldierArms>().Select(row => row.ID) : StaticData.Rows<SoldierHelmet>().Select(row => row.ID)
        select OfRow(id, isArms);

    /// <summary>All that a kind of soldier can wear, owned or not, in the order of the table.</summary>
    public static IEnumerable<GearPiece> OfKind(int soldierID, bool isArms) =>
        AllRows(isArms).Where(piece => piece.Quality == 1 && piece.SoldierID == soldierID).Select(piece => Of(piece.Key, isArms));

    /// <summary>All that the player owns, in the order in which it came.</summary>
    public static IEnumerable<GearPiece> AllOwned(bool isArms) => Records(isArms).Keys.Select(key => Of(key, isArms));

    /// <summary>The same, weapons first.</summary>
    public static IEnumerable<GearPiece> AllOwned() => AllOwned(isArms: true).Concat(AllOwned(isArms: false));

    /// <summary>What several weapons, or several head pieces, give together.</summary>
    public static GearValue[] Totals(IEnumerable<GearPiece> pieces) =>
    [
        .. from value in pieces.SelectMany(piece => piece.Values)
           group value.Number by value.Type into same
           select new GearValue(same.Key, Together(same.Key, same)),
    ];

    /// <summary>Percentages add up; a soldier strikes as fast as with one weapon, and is as brave as his best head gear makes him.</summary>
    static float Together(SoldierEquipType type, IEnumerable<float> numbers) => type switch
    {
        SoldierEquipType.gongjisudu => numbers.Last(),
        SoldierEquipType.yongqi => numbers.Max(),
        _ => numbers.Sum(),
    };

    static OrderedDictionary<int, SoldierEquipInfo> Records(bool isArms) =>
        isArms ? GameData.PlayerInfo.soldierWeaponList : GameData.PlayerInfo.soldierHeadList;

    /// <summary>The row of its quality.</summary>
    public GearRow Row => (IsArms ? (GearRow?)StaticData.GetInfo<SoldierArms>(RowID) : StaticData.GetInfo<SoldierHelmet>(RowID))
        ?? throw new KeyNotFoundException($"There is no {(IsArms ? nameof(SoldierArms) : nameof(SoldierHelmet))} {RowID}.");

    public int RowID => Key + Quality - 1;
    public string Name => Row.Name;
    public string Icon => "SoldierPanel_new/" + Row.Icon;
    public int SoldierID => Row.SoldierID;

    /// <summary>What a duplicate is worth.</summary>
    public int Fragments => Row.Patch_get;

    public Goods Goods => new(IsArms ? GoodsKind.Weapon : GoodsKind.HeadGear, 1, RowID);

    /// <summary>What the record holds of it; null while it isn't owned.</summary>
    public SoldierEquipInfo? Owned => Records(IsArms).TryGet(Key);

    public bool IsOwned => Owned is not null;

    /// <summary>The player has it as good or better, so another one turns into fragments.</summary>
    public bool IsDuplicate => Owned?.quality >= Quality;

    public bool IsWorn => Owned is { isUsed: true };

    /// <summary>The player hasn't looked at it since it came or got better. Before the store opens he could do nothing with it.</summary>
    public bool IsNew => Features.IsOpen(FunctionType.Shop)
        && (IsArms ? GameData.PlayerInfo.NewWeaponShowRedPoint : GameData.PlayerInfo.NewHeadShowRedPoint).Contains(Key);

    /// <summary>Takes its red point away.</summary>
    public void MarkSeen()
    {
        if (!IsNew) return;
        if (IsArms) GameData.ShowOverWeaponRedPoint(Key);
        else GameData.ShowOverHeadRedPoint(Key);
    }

    public bool HasAllStars => Quality >= Qualities.Highest;

    /// <summary>Fragments for the next star.</summary>
    public int StarPrice => Row.Patch_use;

    public bool CanPayStar => GameData.GetHorcrux(IsArms) >= StarPrice;

    public int HighestLevel => GameData.HighestGearLevel(Quality);

    /// <summary>A stone can still make it stronger.</summary>
    public bool CanGrow => IsOwned && Level < HighestLevel;

    /// <summary>Of the owned piece, whatever quality this view has; 0 while it isn't owned.</summary>
    public BigInteger Score => StaticData.GetSoliderEquipScore(Key, Level, IsArms);

    /// <summary>The skill that this quality adds; the first quality has none.</summary>
    public string SkillText => string.Format(CultureInfo.InvariantCulture, Row.Skill, Row.Skill_1, Row.Skill_2, Row.Skill_3);

    /// <summary>Its four values at this quality and level.</summary>
    public GearValue[] Values =>
    [
        .. from buff in IsArms ? StaticData.GetSoliderArmsBuffList(RowID, Level) : StaticData.GetSoliderHemetBuffList(RowID, Level)
           select new GearValue(buff.type, Tools.ToFloat(buff.num)),
    ];

    public override string ToString() => $"{(IsArms ? "weapon" : "head gear")} {Key}, quality {Quality}, level {Level}";
}

/// <summary>One value of soldier gear, as screens name and write it.</summary>
public readonly record struct GearValue(SoldierEquipType Type, float Number)
{
    public string Title => Look.Title;
    public string Icon => "SoldierPanel_new/Dizi_Icon_" + Look.Icon;

    /// <summary>What stands behind the number: attack speed is seconds, all else percent.</summary>
    public string Unit => Type == SoldierEquipType.gongjisudu ? "" : "%";

    public string Text => StaticData.NumberText(Number) + Unit;

    (string Title, string Icon) Look => Type switch
    {
        SoldierEquipType.gongjili => ("攻击力", "Attack"),
        SoldierEquipType.menpaiweiwang => ("门派威望", "Prestige"),
        SoldierEquipType.gongjisudu => ("攻击速度", "BattleTime"),
        SoldierEquipType.zhiminyiji => ("致命一击", "Force"),
        SoldierEquipType.tili => ("体力", "Power"),
        SoldierEquipType.fangyuli => ("防御力", "Defense"),
        _ => ("勇气", "Valor"),
    };
}
