/*
 * Checks that the store sells once, and sells what it shows, when taps come twice or at an awkward
 * moment. Each test enters the store with a prepared player, finds tiles by their type and
 * position, taps or clicks them, and compares counters, ingots and the words on the tile. Offer
 * reduces the daily store to a single good, so tile 0 is the one under test. Functions passed as
 * player run while Enter sets up the game, which is why values they assign can be used afterwards.
 */
using static Shanmen.Game.Tests.Shopper;

namespace Shanmen.Game.Tests;

/// <summary>Taps that come twice, or before the page has learned that the time is over.</summary>
public class CarelessShopperTests
{
    static UIStorePanel Shop => UIStorePanel.Instance;

    /// <summary>What one purchase changes, whatever it brings by luck.</summary>
    static object Counts() => (Player.RechargeCount, Player.Achi_WatchVideoCount, Player.Achi_OpenAllBoxCount, Player.DayReward_BuyGoods,
        Player.GetHaoJieJumpTime, Player.XiaKeTaskCount, Player.NewLibaoGetTime.Count, Player.YuekaVIPIsGet);

    /// <summary>
    /// Without a name the whole tile is returned, otherwise the node of that name inside it. The
    /// tiles are looked up at each call, so the tab that holds them must be showing.
    /// </summary>
    static Node Part<T>(int index, string? name = null) where T : Component =>
        name is null ? Tiles<T>()[index].Node : Tiles<T>()[index].Node.Seek(name)!;

    [Fact]
    public void ADoubleTapBuysOnce()
    {
        using var game = Enter();
        (StoreTab Tab, Func<Node> Button)[] offers =
        [
            (StoreTab.Goods, () => Shop.heroDraws.getHaojieBtn.Node),
            (StoreTab.Goods, () => Part<IngotSection>(0, "freeTile")),
            (StoreTab.Goods, () => Part<IngotTile>(0)),
            (StoreTab.Goods, () => Part<StoreBoxItem>(0, "VideoBtn")),
            (StoreTab.Goods, () => Part<StoreBoxItem>(1, "DimondBtn")),
            (StoreTab.Goods, () => Part<DailyGoodTile>(5)),
            (StoreTab.MonthCard, () => Part<MonthCardOffer>(0, "yuekaBuyBtn")),
            (StoreTab.MonthCard, () => Part<SupplyTile>(0)),
            (StoreTab.Packs, () => Part<UIXaiKeLiBaoItem>(0, "rmbBuy")),
            (StoreTab.Packs, () => Part<UILiBaoItem>(0, "buy")),
        ];
        // The buttons are functions because their tiles are found only after the tab has been
        // switched. Pop-ups left by one purchase are closed at the end of each round, or they
        // would cover the next offer.
        foreach (var (tab, button) in offers)
        {
            game.Tap($"{Panel}/toggle{(int)tab}");
            Tiles<ScrollView>().FirstOrDefault()?.ScrollTo(button());
            // The point is fixed before the first tap, so the second one lands on the same spot
            // even if a pop-up has opened there or the tile has changed.
            var place = GuideView.MiddleOf(button());
            var before = Counts();
            game.Tap(place);
            var once = Counts();
            // Counts leaves the ingots out, so they are noted separately, after the first purchase
            // has paid or brought some.
            var ingots = GameData.Diamond;
            game.Tap(place);
            // Without this a button that does nothing would pass the test as well.
            Assert.NotEqual(before, once);
            Assert.Equal((once, ingots), (Counts(), GameData.Diamond));
            while (UIManager.Instance.IsAnyPopUpOpen) UIManager.Instance.HideAllPopUp();
        }
    }

    [Fact]
    public void ADoubleClickDoesNotFallThroughTheGoodsPopUpButCountsTwiceOnOneButton()
    {
        using var game = Enter();
        var pack = Tiles<IngotTile>()[0];
        game.Tap(pack);
        game.Run(0.4);
        var yes = GuideView.MiddleOf(game.Find(GoodsPop + "/yesBtn")!);
        // Scrolls the page until the tile lies at the height of the pop-up's button. When the
        // first click closes the pop-up, the second would then hit the tile beneath it. X is
        // zeroed because the page moves just vertically here.
        Shop.scroll.Content.Position += (yes - GuideView.MiddleOf(pack.Node)) with { X = 0 };
        var paid = Player.RechargeCount;
        game.Tap(yes);
        game.TapAgain();
        Assert.Equal((paid, false), (Player.RechargeCount, game.Shows(GoodsPop)));
        // A separate tap on the same spot does buy, which proves that the tile really lay under
        // the button.
        game.Tap(yes);
        Assert.Equal(2 * paid, Player.RechargeCount);
        game.TakeGoods();

        game.Tap(Shop.boxParent, "refreshBoxStoreBtn");
        game.TapAgain();
        // On a button that stays in place both clicks of the pair count, unlike the click that
        // followed a closing pop-up.
        Assert.Equal(2, Player.Box_SpeedUpCount);
    }

    [Fact]
    public void ADoubleClickSpendsIngotsOnceAndEveryFurtherClickIsMeant()
    {
        using var game = Enter();
        var ingots = GameData.Diamond;
        UIManager.Instance.ShowPopUp<UIProvisionsPop>();
        game.Run(0.5);
        game.TapAndWait("UIProvisionsPop/buy");
        game.TapAgain();
        // The purchase cost 50, and the quick second click was swallowed.
        Assert.Equal(ingots - 50, GameData.Diamond);
        game.TapAgain();
        // The next click is taken as meant and costs another 80, so 50 + 80 = 130 are gone. The
        // one after it must spend again.
        Assert.Equal(ingots - 130, GameData.Diamond);
        game.TapAgain();
        Assert.True(GameData.Diamond < ingots - 130);
    }

    [Fact]
    public void ATapJustAfterMidnightBuysWhatTheTileStillShows()
    {
        using var game = Enter();
        var good = DailyStore.Goods.First(good => good.Goods.Kind == GoodsKind.Ingots);
        var tile = Tiles<DailyGoodTile>()[good.Slot];
        // Moves the time to midnight as if the app had been away until then, while the tile still
        // shows yesterday's good.
        game.App.RegainFocus(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()));
        // From code, so that no frame passes before it.
        tile.Click();
        game.Run(1.1);
        // The old good is paid out, but its slot in the new day's store must not be marked as
        // bought, so the tile stays usable.
        Assert.Equal((Ingots + good.Row.GetCount, false), (GameData.Diamond, DailyStore.IsBought(good.Slot)));
        Assert.True(tile.Interactable);
    }

    [Fact]
    public void ALimitedBoxBoughtAsItsPeriodEndsIsPaidAndOpenedOnce()
    {
        using var game = Enter();
        var box = BoxOffer.All.First(box => box.IsLimited);
        var tile = Tiles<StoreBoxItem>()[3];
        // The period ends while the tile still offers its box. The click comes from code here too,
        // before a frame can refresh the tile.
        game.App.RegainFocus(TimeUtil.SecondsUntil(box.PeriodEnd));
        tile.Node.Seek("DimondBtn")!.Get<Button>()!.Click();
        game.Run(1.1);
        // The price is taken once and one box is opened, yet the purchase does not use up the box
        // in the period that has just begun.
        Assert.Equal((Ingots - box.Row.CostCount, 1, false), (GameData.Diamond, Player.Achi_OpenAllBoxCount, box.IsSoldOut));
    }

    [Fact]
    public void ALateFirstVisitBeginsAllClocksThenWhicheverPageShows()
    {
        using var game = Enter(player: static player => player.Level = player.MaxLevel = 200);
        Assert.InRange(TimeUtil.GetTimeStamp() - Player.FirstOpenShop, 0, 5);
        // Just the first supply box is ready on the first visit; the other two are already
        // counting down.
        Assert.Equal([false, true, true], SupplyBox.All.Select(box => TimeUtil.SecondsUntil(box.ReadyAt) > 0));
        var refreshing = Player.NewLibaoAreadyUnlock.Select(id => GiftPack.Of(id)!).Where(pack => pack.Refreshes).ToList();
        // Assert.All passes on an empty list, so the list is checked first.
        Assert.NotEmpty(refreshing);
        Assert.All(refreshing, pack => Assert.True(pack.IsCounting));
    }

    /// <summary>The daily store has nothing but the last of the goods with this kind of picture.</summary>
    static ShopList_XiaKeStore Offer(PlayerInfo player, DailyGoodPicture picture)
    {
        // The list is set after the reset, which would otherwise decide what is on offer. The row
        // is returned so that callers can read its count.
        var good = StaticData.Rows<ShopList_XiaKeStore>().Last(row => row.IconNeedChange == (int)picture);
        GameData.ReSetXiaKeStore();
        player.XiaKeStoreListID = [good.ShopListID];
        return good;
    }

    /// <summary>
    /// With 4 stones of level 12 left, one is used and the batch joins the other 3 at level 12.
    /// Stones of level 3 are below the fifth level, so the 29 that remain and the batch become
    /// level 5. With a single stone left the forge uses it up, and the batch starts afresh at level
    /// 5.
    /// </summary>
    [Theory]
    [InlineData(12, 4, 12), InlineData(3, 30, 5), InlineData(12, 1, 5)]
    public void ABatchOfStonesIsOfTheFifthLevelOrThatOfTheRunningOneAndSaysSo(int running, int left, int level)
    {
        var bought = 0;
        using var game = Enter(player: player =>
        {
            bought = Offer(player, DailyGoodPicture.Stone).GetCount;
            GameData.ChangeCanCreateStoneID(running, left);
        });
        var tile = Tiles<DailyGoodTile>()[0];
        // The forge's machine works meanwhile.
        GameData.UseNowCanCreateStone();
        game.Run(0.1);
        // Read after a short run, so the tile has had time to notice the stone that the forge
        // used.
        var shown = tile.Words("goodsTile");
        var count = Player.NowCanCreateStoneCount + bought;
        game.Tap(tile);
        Assert.Contains($"{level}阶", shown);
        Assert.Equal(shown, tile.Words("goodsTile"));
        // The remaining stones are kept and the batch is added to them. The forge's maximum is set
        // to the same sum.
        Assert.Equal((level, count, count), (Player.NowCanCreateStoneID, Player.NowCanCreateStoneCount, Player.ForgeMaxStoneCount));
    }

    [Theory]
    [InlineData(DailyGoodPicture.Stone, FunctionType.Forge, "尚未解锁锻造!")]
    [InlineData(DailyGoodPicture.Hero, FunctionType.Hero, "尚未解锁侠客!")]
    public void NobodyIsSoldWhatHeCannotUseYet(DailyGoodPicture picture, FunctionType feature, string toast)
    {
        using var game = Enter(player: player =>
        {
            Offer(player, picture);
            GameData.XiaKeStoreRandomHero1(0, Draws.TutorialHero);
            // One level below the feature, with the features due by then, the good is on display
            // but still locked.
            player.Level = player.MaxLevel = Features.LevelOf(feature) - 1;
            player.FunctionTypes = [.. Features.Due(player.MaxLevel)];
            // Each pack counts as unlocked, so a pack with stones can't be missing below merely
            // because its own condition wasn't met.
            player.NewLibaoAreadyUnlock = [.. StaticData.Rows<ShopList_Libao>().Select(static row => row.ShopListID)];
        });
        var tile = Tiles<DailyGoodTile>()[0];
        Assert.Contains(Features.LockText(feature), tile.Words("goodsTile"));
        game.Tap(tile);
        // The tap brings a message and nothing else: ingots and stones are as before.
        Assert.Equal((toast, Ingots, 0), (game.Toast, GameData.Diamond, Player.NowCanCreateStoneCount));
        Assert.DoesNotContain(GiftPack.SwichLibaoLockOrNo(),
            static pack => pack.GetLiBaoGoodsData()!.Items.Any(static item => item.Goods.Kind == GoodsKind.StoneBatch));
    }

    [Fact]
    public void GearThatThePlayerHasSaysWhatItTurnsInto()
    {
        const int Kind = 5, SoldierPack = 3;
        var piece = default(GearPiece);
        using var game = Enter(player: player =>
        {
            // The piece is taken from an offer of the pack itself, so that the daily store and the
            // pack can both show the same one.
            var offer = StaticData.Rows<ShopLibaoGoods>().First(static row => row.LiBao == SoldierPack && row.ConditionNum[0] == Kind);
            piece = GearPiece.OfRow(offer.GoodsParamater[0], isArms: true);
            // The player owns the piece before either offer is set up, so both have to name its
            // fragments and not the piece.
            Goods.GiveGear(piece);
            Offer(player, DailyGoodPicture.Gear);
            GameData.XiaKeStoreRandomEquipType2(0, isHead: false);
            GameData.XiaKeStoreRandomEquip2(0, piece.RowID);
            GameData.RefreshLibaoInfo(SoldierPack, Kind, offer.ID);
        });
        var tile = Tiles<DailyGoodTile>()[0];
        var words = $"已有，炼成{piece.Fragments}碎片";
        Assert.Contains(words, tile.Words("goodsTile"));
        var before = Player.Horcrux_arms;
        game.Tap(tile);
        game.TakeGoods();
        Assert.Equal(piece.Fragments, Player.Horcrux_arms - before);

        game.Tap(Panel + "/toggle3");
        Assert.Contains(Tiles<PackItemSlot>(), slot => slot.Words("goodName") == words);
    }

    [Fact]
    public void GearThatABoxHasJustBroughtIsNoLongerOfferedAsNew()
    {
        // The first game finds out which piece the box brings, and the second offers that very
        // piece in the daily store. The test relies on both games drawing the same one.
        var drawn = OpenBox(offered: null).Drawn;
        Assert.StartsWith("已有", OpenBox(drawn).Detail);

        static (GearPiece Drawn, string Detail) OpenBox(GearPiece? offered)
        {
            using var game = Enter(player: player =>
            {
                Offer(player, DailyGoodPicture.Gear);
                // Without an offered piece this is false, and the row below falls back to 1.
                GameData.XiaKeStoreRandomEquipType2(0, isHead: offered is { IsArms: false });
                GameData.XiaKeStoreRandomEquip2(0, offered?.RowID ?? 1);
            });
            // Copied before the purchase, so that the new piece can be told from the old ones.
            // Single fails if the box brought no new piece or several.
            var owned = GearPiece.AllOwned().ToList();
            game.Tap(Tiles<StoreBoxItem>()[2], "DimondBtn");
            game.TakeGear();
            return (GearPiece.AllOwned().Except(owned).Single(), Tiles<DailyGoodTile>()[0].Words("goodsTile"));
        }
    }

    [Fact]
    public void ABoughtPackStillNamesItsGear()
    {
        using var game = Enter();
        game.Tap(Panel + "/toggle3");
        var pack = Tiles<UILiBaoItem>().First(static tile => tile.Words("packName").EndsWith("出师礼"));
        // Noted before buying, since owning the gear must not turn its name into fragments on a
        // pack that is already sold.
        var goods = pack.Words("goods");
        game.Tap(pack, "buy");
        game.TakeGoods();
        Assert.True(pack.Node.Seek("mask")!.Active);
        Assert.Equal(goods, pack.Words("goods"));
    }

    [Fact]
    public void FragmentsThatNobodyNeedsSaySo()
    {
        using var game = Enter(player: static player =>
        {
            Offer(player, DailyGoodPicture.Hero);
            var hero = player.HeroListInfo.First();
            GameData.XiaKeStoreRandomHero1(0, hero.Key);
            // The hero on offer is owned and has the most stars, so further fragments have no use
            // and the tile must say so.
            hero.Value.starLevel = HeroInfo.MostStars;
        });
        Assert.Contains("已满星", Tiles<DailyGoodTile>()[0].Words("goodsTile"));
    }
}
