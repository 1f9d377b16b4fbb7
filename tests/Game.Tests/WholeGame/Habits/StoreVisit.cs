/*
 * The visit works through the store tab by tab: first all that lies under Goods, then the supplies
 * under MonthCard, and last the free pack under Packs. Allowances set how often he uses each free
 * offer in one visit, while ingots are spent only as far as CanSpare lets him. Steps that need the
 * Goods tab must stay before OpenSupplies, which may switch away from it.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>What the store gives for videos, some of it at each visit; spare ingots go into the day's goods and into lots.</summary>
sealed class StoreVisit(Newcomer newcomer) : Visit(newcomer)
{
    const int LotsAVisit = 2;

    /// <summary>
    /// The allowances are fields because they have to last from one visit to the next.
    /// </summary>
    readonly Allowance ingots = new(newcomer.Calendar, IngotSection.FreeADay);
    readonly Allowance tickets = new(newcomer.Calendar, CoinTicket.FreeADay);
    readonly Allowance bronze = new(newcomer.Calendar, BoxOffer.FreeBronzeADay);
    readonly Allowance boxSpeedUps = new(newcomer.Calendar, BoxSection.SpeedUpsADay);
    readonly Allowance supplySpeedUps = new(newcomer.Calendar, SupplySection.SpeedUpsADay);
    readonly Allowance rolls = new(newcomer.Calendar, DailyStore.RollsADay);

    public override bool IsDue => Knows(GuideType.UnlockStoreGuide) && (UIStorePanel.RedPointOn() || WantsLot
        || GameData.BoxSpeedUps.Value < BoxSection.SpeedUpsADay);

    /// <summary>
    /// CanSpare holds back the next bond's cost too: a lot for 100 and a bond for 200 need 300
    /// ingots on top of the reserve.
    /// </summary>
    static bool WantsLot => Knows(GuideType.UnlockTrickGuide) && HeroLots.OnOffer == GetHeroType.haojie
        && CanSpare(HeroRolls.Row(GetHeroType.haojie).CostCount);

    public override void Make()
    {
        if (!OpenStore(StoreTab.Goods)) return;
        Repeat(ingots.Take(), () => Hands.Take(Store + "/freeTile"));
        Repeat(tickets.Take(), () => CoinTicket.FreeLeft > 0 && Hands.Tap(Store + "/tickets/StoreTimeTicketItem")
            && Hands.Take("UIStoreBuyItemPop/buyBtn"));
        OpenBoxes();
        BuyDailyGoods();
        // BuyDailyGoods returns true even when nothing was worth buying, so only a refresh that
        // fails ends the rolls early.
        Repeat(rolls.Take(), () => Hands.Take(Store + "/refreshXiaKeStoreBtn") && BuyDailyGoods());
        // WantsLot is asked before each lot, since the one before has cost ingots.
        Repeat(LotsAVisit, () => WantsLot && Hands.Take(Store + "/getHaojieBtn"));
        OpenSupplies();
        if (GiftPack.Of(StoreGifts.FreePack) is { IsSoldOut: false } pack && OpenStore(StoreTab.Packs))
            Hands.Take($"{Store}/pack{pack.ID}/buy");
    }

    void OpenBoxes()
    {
        Repeat(bronze.Take(), () => Hands.Take(UIStorePanel.Instance.boxParent.Bronze.VideoBtn.Node));
        // Each round takes the videos of all box tiles but the first, and then refreshes. A failed
        // refresh ends the rounds.
        Repeat(boxSpeedUps.Take(), () =>
        {
            foreach (var tile in Hands.All<StoreBoxItem>(Store).Skip(1)) Hands.Take(tile.Get<StoreBoxItem>()!.VideoBtn.Node);
            return Hands.Take(Store + "/refreshBoxStoreBtn");
        });
    }

    bool BuyDailyGoods()
    {
        // Tiles and goods are paired by position, so both must have the same order. A good that
        // costs 0 is taken without asking its worth; any other must be worth buying and leave the
        // reserve whole.
        foreach (var (tile, good) in Hands.All<DailyGoodTile>(Store).Zip(DailyStore.Goods))
            if (!good.IsBought && (good.Row.Cost == 0 || Shopping.IsWorthBuying(good.Goods) && CanSpare(good.Row.Cost))) Hands.Take(tile);
        return true;
    }

    void OpenSupplies()
    {
        static bool IsReady(SupplyBox box) => TimeUtil.SecondsUntil(box.ReadyAt) <= 0;
        var speedUps = supplySpeedUps.Take();
        // With no speed-up left and no box ready, he doesn't even open the tab.
        if (speedUps == 0 && !SupplyBox.All.Any(IsReady) || !OpenStore(StoreTab.MonthCard)) return;
        // The boxes get one look more than there are speed-ups: with 2 he opens, speeds up, opens,
        // speeds up and opens again, so the last speed-up isn't wasted.
        do
        {
            foreach (var (tile, box) in Hands.All<SupplyTile>(Store).Zip(SupplyBox.All))
                if (IsReady(box)) Hands.Take(tile);
        }
        while (speedUps-- > 0 && Hands.Take(Store + "/daySupplyVedioBtn"));
    }
}
