namespace Shanmen.Game.Arena;

/// <summary>How long the buffs of the prestige store hold, and how they are written.</summary>
public static class RankBuffs
{
    /// <summary>When the last of the player's buffs ends; 0 without any.</summary>
    public static long LastEnd => GameData.PlayerInfo.ArenaInfo.rankBuffList.Values.Select(End).DefaultIfEmpty().Max();

    public static long End(RankStoreBuffData buff) => buff.getTime + buff.residueTime;

    public static long ChangeToSecond(RankStoreList row) => (long)row.Parameter1 * Unit(row).Seconds;

    public static (int Seconds, string Word) Unit(RankStoreList row) => row.TimeType switch
    {
        1 => (TimeUtil.Minute, "分钟"),
        2 => (TimeUtil.Hour, "小时"),
        3 => (TimeUtil.Day, "天"),
        _ => (0, ""),
    };

    /// <summary>A buff as goods, counted by its time.</summary>
    public static StoreOneGoods Line(RankStoreList row) =>
        new(row.icon, row.Parameter1, row.BuffName, AtlasType.ColiseumPanel) { Unit = Unit(row).Word, Quality = 3 };

    public static string Icon(RankStoreList row) => $"{AtlasType.ColiseumPanel}/{row.icon}";

    public static string Bonus(RankStoreList row) => $"+<size=40>{row.Parameter3}</size>%";

    public static string Raised(RankStoreList row) => row.BuffType == RankStoreList.RaisesAttack ? "弟子攻击" : "弟子体力";
}
