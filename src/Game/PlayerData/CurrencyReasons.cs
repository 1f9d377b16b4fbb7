/*
 * Names the reasons for which gold and premium currency change hands, and turns the premium ones
 * into the text that analytics get. The two premium enums carry no text themselves: each member's
 * number is an index into a table below, so enum and table must keep the same order and grow
 * together. The Text methods do the lookup and fall back to a store entry for a number outside the
 * table.
 */
using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>Where gold came from. Analytics take the names.</summary>
public enum GetGoldPos
{
    测试,
    战斗,
    离线,
    羁绊,
    礼包,
    每日宝箱,
    首充,
    月卡,
    江湖地图,
    铜钱补充,
    修练,
}

/// <summary>Where premium currency came from.</summary>
public enum GetDiamondMethod
{
    Shop,
    SignIn,
    Map,
    JiangHuAchi,
    MainMisstion,
    LevelUp,
    DaySupply,
    Recharge,
    DayReward,
    UnLockNewStone,
    LiBao,
    DayFreeDimond,
}

/// <summary>What premium currency was spent on; nothing is reported for Null.</summary>
public enum CostDiamondMethod
{
    Null,
    Shop_GoldBox,
    Shop_SilverBox,
    Shop_HeroShop,
    Shop_Coins,
    Skill,
    Forge,
    Practice,
    Fetter,
    HaoJie,
    YingXiong,
    GoldSpeedUp,
    TrainSpeedUp,
    ReGetSoliderEquip,
    XiaKeStore,
    CangbaogeOneHero,
    CangbaogeTenHero,
    CangbaogeOneEquip,
    CangbaogeTenEquip,
    ArenaChallgeCount,
    Shop_FiveHero,
    Shop_BronzeOverviewBox,
    Shop_SilverOverviewBox,
    Shop_GoldOverviewBox,
    Shop_12Coins,
    Shop_48Coins,
    Shop_HeroDraw,
    Shop_GeneralEquip,
    Shop_ExcellentEquip,
    Shop_RHeroShard,
    Ectype_Revive,
    Ectype_EctypeRandomBuff,
    Ectype_Refresh,
    Ectype_Forage,
    Ectype_TurbulentBless,
}

/// <summary>The reasons as analytics spell them. One that they don't know counts as the store's.</summary>
static class CurrencyReasons
{
    /// <summary>
    /// Indexed by GetDiamondMethod: LevelUp is 5 and gives "升级奖励". DayFreeDimond, the last at 11,
    /// repeats the text of Shop, so the two look alike in reports.
    /// </summary>
    static readonly ImmutableArray<string> sources =
    [
        "商城：一大堆元宝", "签到", "江湖地图", "江湖成就", "目标指引", "升级奖励", "商城：每日补给", "商城：充值", "每日任务", "解锁新矿石", "新手礼包",
        "商城：一大堆元宝",
    ];

    /// <summary>
    /// Indexed by CostDiamondMethod, from Null at 0 to Ectype_TurbulentBless at 34. Fetter (8) and
    /// TrainSpeedUp (12) share the text of Shop_Coins (4); dropping such a repeat would shift every
    /// later reason.
    /// </summary>
    static readonly ImmutableArray<string> purposes =
    [
        "", "商城：黄金宝箱", "商城：白银宝箱", "商城：每日商店", "商城：铜钱串", "内功抽取", "锻造合成工具升级", "潜心修炼", "商城：铜钱串", "豪杰签", "英雄签",
        "铜钱加速", "商城：铜钱串", "重新抽取强化装备", "侠客商店", "藏宝阁单抽侠客", "藏宝阁十抽侠客", "藏宝阁单抽装备", "藏宝阁十抽装备", "竞技场挑战次数",
        "商店五抽侠客", "青铜概览宝箱", "白银概览宝箱", "黄金概览宝箱", "12小时铜钱", "48小时铜钱", "商店侠客单抽", "普通装备", "精良装备", "R侠客碎片",
        "游历复活", "游历妙计全部获取", "游历妙计刷新", "游历粮草", "游历祈福",
    ];

    /// <summary>
    /// An index outside the table yields null, not an exception. The fallback calls this method
    /// again and ends there, since Shop is 0 and has an entry.
    /// </summary>
    public static string Text(this GetDiamondMethod method) => sources.ElementAtOrDefault((int)method) ?? GetDiamondMethod.Shop.Text();

    /// <summary>
    /// Null finds the empty string, which is not null, so it stays empty instead of becoming
    /// Shop_Coins.
    /// </summary>
    public static string Text(this CostDiamondMethod method) =>
        purposes.ElementAtOrDefault((int)method) ?? CostDiamondMethod.Shop_Coins.Text();
}
