namespace Shanmen.Game;

/// <summary>Who pays, as reports name it. It also decides what boxes yield and whether stones must fit the stock.</summary>
public sealed record GoodsSource(
    GetDiamondMethod Ingots = GetDiamondMethod.Shop,
    GetGoldPos Gold = GetGoldPos.测试,
    GetEquipWall Gear = GetEquipWall.商城,
    GetExpBookType Books = GetExpBookType.商城,
    GetForgeStoneType Stones = GetForgeStoneType.Shop,
    BoxSourceType Boxes = BoxSourceType.Shop)
{
    public static GoodsSource Store => new();
    /// <summary>Gift packs, and the dungeon's chests.</summary>
    public static GoodsSource Pack => new(Gold: GetGoldPos.礼包, Books: GetExpBookType.礼包);
    public static GoodsSource Recharge => new(Gold: GetGoldPos.首充);
    public static GoodsSource SignIn => new(GetDiamondMethod.SignIn, Gear: GetEquipWall.签到, Boxes: BoxSourceType.Other);
    public static GoodsSource MapStage => new(GetDiamondMethod.Map, GetGoldPos.江湖地图, GetEquipWall.地图, Boxes: BoxSourceType.Map);
    public static GoodsSource TimedStage => MapStage with { Boxes = BoxSourceType.Other };
    public static GoodsSource DailyTask => new(GetDiamondMethod.JiangHuAchi, Gear: GetEquipWall.每日悬赏);
    /// <summary>The bonus for five tasks a day, and its chests.</summary>
    public static GoodsSource DailyBonus => new(GetDiamondMethod.DayReward, Boxes: BoxSourceType.Other);
    public static GoodsSource Achievement => new(GetDiamondMethod.JiangHuAchi, Gear: GetEquipWall.成就);
    /// <summary>Challenges, rank awards and the prestige store.</summary>
    public static GoodsSource Arena => new(Books: GetExpBookType.竞技场, Stones: GetForgeStoneType.Arena);
    public static GoodsSource ArenaSeason => Arena with { Boxes = BoxSourceType.Arena };
}

/// <summary>Where a box came from. One of the map yields the lowest quality; only one of the store can be sure of the highest.</summary>
public enum BoxSourceType
{
    Shop,
    Map,
    Other,
    Shouchong,
    Arena,
}
