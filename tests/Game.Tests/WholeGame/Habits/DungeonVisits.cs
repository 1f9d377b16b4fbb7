/*
 * Plays the dungeons and spends what they give. DungeonVisit sets out, or takes up a run that is
 * still on, repeats GoOn until the run and its last point are over, then rests and collects the
 * prizes. SkinShopVisit enters by the same door but stays away while a run is on; it buys treasure
 * fragments first and skins after them. Its IsDue also decides whether Make looks at the
 * fragments, so it has to be asked before each Make.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>Runs through the highest dungeon whose card admits his level, as far as the rations reach, and their prizes.</summary>
sealed class DungeonVisit(Newcomer newcomer) : Visit(newcomer)
{
    const string Gate = nameof(UIEctypePanel), Shrine = nameof(UIEctypeBlessPop), Chests = nameof(UIEctypeRewordPop);

    /// <summary>Seconds that no run takes.</summary>
    const double Endless = 3600;

    /// <summary>
    /// The played time before which he begins no new run; one that is on goes on regardless.
    /// </summary>
    double rested;

    static bool HasRations => DungeonRun.Record.EctypeRice >= GameData.RiceOfARun || TimeUtil.IsNewDay(DungeonRun.Record.EctypeRiceTime);

    public override bool IsDue => Has(FunctionType.Risk)
        && (DungeonRun.IsOn || HasRations && Calendar.Played >= rested && Player.Level == Player.MaxLevel);

    public override void Make()
    {
        Hands.Take("UIMainPanel/rish");
        if (!DungeonRun.IsOn) SetOut();
        // GoOn is the loop's step and the body just a watchdog, so a run that hangs fails with its
        // report after 3600 played seconds.
        for (var began = Calendar.Played; DungeonRun.IsOn || Travels.Point.IsAtPoint; GoOn())
            Assert.True(Calendar.Played < began + Endless, $"The run doesn't get past {DungeonRun.Report}.");
        rested = Calendar.Played + Journeys.Rest;
        Hands.Settle();
        TakePrizes();
    }

    void SetOut()
    {
        const double Clouds = 3.5;
        // The index of the last card that admits him, given cards in rising order: with floors 10,
        // 20 and 30, level 25 admits two and gives 1. If none admits him it is -1, which the clamp
        // below turns into 0.
        var admitted = StaticData.Rows<EctypeGradeInfo>().Count(static card => card.FloorLevel <= Player.MaxLevel) - 1;
        if (!Hands.Tap(Gate + "/goBtn")) return;
        var level = Math.Clamp(admitted, 0, DungeonRun.GetNowMaxLevel());
        Hands.Tap(Hands.All<Button>(nameof(UIEctypeGradeSelectPop), "EnterBtn")[level], Clouds);
        Hands.Take("UITurbulentBlessPop/againPray");
    }

    void GoOn()
    {
        // The blessing's pop-up is spared, since a card has to be chosen in it below.
        Hands.Settle(stayIn: Shrine);
        if (Travels.Point.isBattle && Newcomer.Fighting.FireStunt()) return;
        // The first tap that succeeds ends the chain: choose a blessing, else raise the heroes,
        // else start the fight. The door is tried last, and only when the gate is hidden and he is
        // at no point.
        if (!Travels.Point.isBattle)
            _ = Hands.Tap(Shrine + "/card1", Shrine + "/selectBtn") || Hands.Tap("uiEctypeHeroUp/oneKeyUp", "uiEctypeHeroUp/battleBtn")
                || Hands.Tap(Gate + "/fightBtn") || !Game.Shows(Gate) && !Travels.Point.IsAtPoint && Hands.Tap("UIMainPanel/rish");
        Hands.Wait();
    }

    void TakePrizes()
    {
        Hands.Take(Gate + "/GetHeroBtn");
        if (Game.Shows(Gate + "/levelMainRewordRedPoint"))
            foreach (var chest in Hands.All<DungeonPrize>(Gate + "/levelChests")) Hands.Take(chest);
        TakeAll(Gate + "/rewardRedPoint", Gate + "/PointRewardBtn", nameof(UIEctypePointRewordPop), "CanGetBtn");
        TakeAll(Gate + "/dayRewordRedPoint", Gate + "/dayRewordBtn", Chests, "chest");
    }

    void TakeAll(string redPoint, string door, string pop, string buttons)
    {
        if (!Game.Shows(redPoint) || !Hands.Tap(door)) return;
        // Grey buttons are passed over.
        foreach (var prize in Hands.All<Button>(pop, buttons).Where(static prize => !prize.Grey)) Hands.Take(prize, pop);
        Hands.Settle();
    }
}

/// <summary>Skins, and fragments that a treasure lacks, for what the dungeons have given.</summary>
sealed class SkinShopVisit(Newcomer newcomer) : Visit(newcomer)
{
    const string Shop = nameof(UISkinShopPop);
    const int MostSkins = 8;

    /// <summary>
    /// One look at the day's offers, and one more for each refresh.
    /// </summary>
    readonly Allowance offers = new(newcomer.Calendar, 1 + TreasureCtro.RefreshesADay);
    bool looksAtOffers;

    /// <summary>
    /// Asking has an effect: it draws on the allowance and leaves the answer for Make. When a skin
    /// alone makes the visit due, looksAtOffers is false and the fragments are left out.
    /// </summary>
    public override bool IsDue => Knows(GuideType.UnlockRishGuide) && !DungeonRun.IsOn
        && ((looksAtOffers = Knows(GuideType.UnlockTreasureGuide) && offers.Take() > 0) || Armoury.NextSkin is not null);

    public override void Make()
    {
        Hands.Take("UIMainPanel/rish");
        if (!Hands.Tap("UIEctypePanel/storeBtn")) return;
        if (looksAtOffers) BuyFragments();
        Repeat(MostSkins, () => Armoury.NextSkin is { } offer
            && Hands.Tap(TileOf(offer).Seek("buy"))
            && Hands.Take("UISkinShopSurePop/buy", Shop));
    }

    /// <summary>
    /// DZ_id counts from 1, the shelves from 0. Within a shelf the tile is known by its label
    /// alone, and First throws if no name matches.
    /// </summary>
    Node TileOf(ShopSkin offer) => Hands.All<SkinShelf>(Shop)[offer.DZ_id - 1].Get<SkinShelf>()!.Offers
        .First(tile => tile.Node.Seek("name")!.Get<Label>()!.Text == offer.GoodsName).Node;

    void BuyFragments()
    {
        // Tiles and offers are paired by position, so both must stand in the same order.
        foreach (var (tile, offer) in Hands.All<UITreasureStoreItem>(Shop).Zip(TreasureCtro.TreasureData.TreasureStoreItemDatas!))
            if (!offer.IsBuy && Altar.IsWanted(offer) && Hands.Tap(tile.Seek("BuyBtn"))) Hands.Take("DebirsBuySurePop/BuyBtn", Shop);
        // Refreshed only after buying, for it replaces the offers; the new ones wait for another
        // visit.
        if (TreasureCtro.CanRefreshStore()) Hands.Take(Shop + "/RefreshBtn", Shop);
    }
}
