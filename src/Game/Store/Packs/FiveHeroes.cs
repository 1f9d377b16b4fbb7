using static Shanmen.Game.Rarities;

namespace Shanmen.Game.Store;

/// <summary>
/// The pack of five lots, of which one is at least SR. Each period features an SSR hero whom the player lacks, and so many lots
/// within the period bring him.
/// </summary>
public static class FiveHeroes
{
    const int Lots = 5, OfferRow = 1, OddsRow = 4;

    static PlayerInfo Player => GameData.PlayerInfo;

    public static ShopXaiKeLiBao Row => StaticData.GetInfo<ShopXaiKeLiBao>(OfferRow)!;

    /// <summary>The midnight with which the period ends.</summary>
    public static long End => TimeUtil.MidnightAfter(Player.XiaKeLimitTime, Row.Day);

    public static bool AreIngotBuysUsedUp => Player.XiaKeIngotTakeCount >= Row.IngotCount;

    public static void UpdateDay()
    {
        if (Player.XiaKeLimitHeroID == 0 || TimeUtil.GetTimeStamp() > End) GameData.RefreshXiaKeID(RandHero());
    }

    static int RandHero()
    {
        var best = StaticData.Rows<HeroInfo>().Where(hero => hero.Rarity == SSR).Select(hero => hero.ID).ToList();
        // The first payment brings that one anyway.
        var lacking = best.FindAll(hero => hero != ShouChongAwardInfo.HeroID && !Player.HeroListInfo.ContainsKey(hero));
        if (lacking.Count == 0) App.Current.Log.Info("没有新的SSR英雄，全部随机");
        return (lacking.Count > 0 ? lacking : best).PickAny();
    }

    public static void RMBBuy(Action bought) => Payments.Pay(Row.PayID, Row.Cost, Row.Name, () =>
    {
        GetHero(isIngot: false);
        bought();
    });

    public static void IngotBuy()
    {
        if (AreIngotBuysUsedUp) UIStoreTipsPop.Say("已参与此活动");
        else if (GameData.UseDiamond(Row.IngotCost, CostDiamondMethod.Shop_FiveHero))
        {
            GameData.AddXiaKeIngotTakeCount();
            GetHero(isIngot: true);
        }
    }

    public static void GetHero(bool isIngot)
    {
        GameData.AddXiaKeTaskCount(Lots);
        UpdateDay();
        GameData.NowMissionCountAdd(NowMissionType.XiaKeQian, Lots);
        GameData.AddOpenHeroCount(Lots);
        var heroes = HeroTenGetRandom(highest: isIngot ? SR : SSR);
        if (Player.XiaKeTaskCount == Row.SSRCount) heroes[App.Current.Random.Next(Lots)] = Player.XiaKeLimitHeroID;
        // The pavilion's count towards a sure SSR hero starts over.
        GameData.AddGetHeroTenCount(isNormal: true, isReset: true);
        var names = string.Join(",", heroes.Select(hero => StaticData.GetInfo<HeroInfo>(hero)!.Name));
        ADManager.UMSengEvent("shop_gift_ssr", (isIngot ? $"{Row.IngotCost}元宝抽:" : $"{Row.Cost}元抽:") + names);
        Draws.Heroes(heroes);
    }

    internal static List<int> HeroTenGetRandom(int highest)
    {
        var odds = StaticData.GetInfo<ShopList_Hero>(OddsRow)!;
        var rarities = Enumerable.Range(0, Lots).Select(_ => Math.Min(highest, HeroRolls.Rarity(odds, Luck.Roll()))).ToList();
        if (rarities.Max() < SR) rarities[^1] = SR;
        return rarities.ConvertAll(HeroRolls.Pick);
    }
}
