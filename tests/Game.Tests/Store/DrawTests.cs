/*
 * Checks that what is drawn from hero lots and equipment boxes is given exactly once, however the
 * show ends: confirmed, skipped, cut off by a restart or put aside by a tutorial. A test starts a
 * draw through Draws, goes through its pop-ups with ConfirmHero or ConfirmGear, and compares the
 * player's data with the known lots. Restart saves and kills the game in between, and loading has
 * to give what was still outstanding. Other tests cover the look of a show, the way from a lot to
 * its hero and the odds.
 */
namespace Shanmen.Game.Tests;

public class DrawTests : TestsOnDisk
{
    const string GoodsPop = "UICongarGetPop", Chest = "UIOpenBoxPop", Gear = "UIGetNewEquipPop";
    const string Tube = "UIOpenHeroPop", Hero = "UIGetNewHeroPop";

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>One hero comes three times, another twice.</summary>
    static List<int> TenLots => [3, 4, 3, 7, 9, 10, 3, 12, 9, 1];

    /// <summary>
    /// One duplicate brings this many fragments, and HeroesGiven divides by it. A hero drawn three
    /// times is owned and holds twice this number, which gives 1 + 2 = 3. That holds as long as no
    /// fragments were spent or given otherwise.
    /// </summary>
    static int Fragments(int hero) => StaticData.GetInfo<HeroInfo>(hero)!.Patch_get;

    /// <summary>How often each hero was given, told from who is owned and from his fragments.</summary>
    static IEnumerable<int> HeroesGiven() =>
        Player.HeroListInfo.Keys.SelectMany(hero => Enumerable.Repeat(hero, 1 + Player.HeroUpStarDebris[hero] / Fragments(hero))).Order();

    /// <summary>
    /// Skips the show and confirms the result. For a duplicate the same pop-up stays open with a
    /// second page for the fragments, which needs its own button.
    /// </summary>
    static void ConfirmHero(TestGame game)
    {
        game.Tap(Tube + "/skipBtn");
        game.Tap(Hero + "/yesBtn");
        if (game.Shows(Hero)) game.Tap(Hero + "/exchangeYesBtn");
    }

    /// <summary>
    /// Works like ConfirmHero: a piece that turns into fragments leaves the result open and takes a
    /// second tap.
    /// </summary>
    static void ConfirmGear(TestGame game)
    {
        game.Tap(Chest + "/jumpBtn");
        game.Tap(Gear + "/yesBtn");
        if (game.Shows(Gear)) game.Tap(Gear + "/skipBtn");
    }

    /// <summary>
    /// The save is synchronous, so it is complete before the game is killed. The short run
    /// afterwards lets the loaded game begin what is waiting.
    /// </summary>
    static void Restart(TestGame game)
    {
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        game.Run(0.5);
    }

    /// <summary>
    /// The number is how many lots are confirmed one by one. The text names the pop-up on which the
    /// rest is skipped, and null means that the restart cuts the chain off there. With 10 confirmed
    /// nothing is left to skip.
    /// </summary>
    [Theory]
    [InlineData(0, Tube), InlineData(3, Hero), InlineData(9, Tube), InlineData(10, null)]
    [InlineData(0, null), InlineData(3, null), InlineData(9, null)]
    public void TenLotsGiveEachHeroOnceWhereverTheyAreSkippedOrCutOff(int confirmed, string? skipsAllOn)
    {
        using var game = new TestGame(folder);
        Draws.Heroes(TenLots);
        for (var i = 0; i < confirmed; i++) ConfirmHero(game);
        // A hero is given when his show opens, not when it is confirmed. After 3 confirmations the
        // first four lots 3, 4, 3 and 7 are there, in order 3, 3, 4, 7. After 10, Take simply ends
        // with the list.
        Assert.Equal(TenLots.Take(confirmed + 1).Order(), HeroesGiven());
        // The chain stands at the tube, so one more skip is needed to reach the result page and
        // its button.
        if (skipsAllOn == Hero) game.Tap(Tube + "/skipBtn");
        if (skipsAllOn is not null)
        {
            game.Tap(skipsAllOn + "/allSkipBtn");
            Assert.Equal(TenLots.Order(), HeroesGiven());
            var names = game.Find("UITenHeroOpenPop/popListParent")!.Children.Select(tile => tile.Seek("nameText")!.Get<Label>()!.Text);
            // The summary lists the lots in the order they were drawn, duplicates included, so
            // neither side is sorted here.
            Assert.Equal(TenLots.Select(hero => StaticData.GetInfo<HeroInfo>(hero)!.Name), names);
            game.Tap("UITenHeroOpenPop/closeBtn");
        }
        // Pop-ups remain open just where the chain was neither skipped nor confirmed to its end.
        Assert.Equal(skipsAllOn is null && confirmed < TenLots.Count, DrawPop.IsAnyOpen);

        Restart(game);
        // Lots that were cut off are given on loading, and those already given are not repeated.
        // The emptied list keeps a later start from giving them again.
        Assert.Equal(TenLots.Order(), HeroesGiven());
        Assert.Empty(Player.NormalGetHeroTenList);
    }

    [Theory]
    [InlineData(3, Gear, false), InlineData(9, Chest, true), InlineData(3, null, true), InlineData(10, null, false)]
    public void TenBoxesGiveEachPieceOnceWhereverTheyAreSkippedOrCutOff(int confirmed, string? skipsAllOn, bool isLimit)
    {
        using var game = new TestGame(folder);
        GameData.UpgradePlant(1);
        // With all owned at its best, each box is worth just its fragments.
        foreach (var piece in GearPiece.AllRows(isArms: true).Concat(GearPiece.AllRows(isArms: false)).Where(piece => piece.Quality == 5))
            Goods.GiveGear(piece);
        GameData.RefreshLimit();
        Draws.TenBoxes(isLimit);
        // The two lists belong together by position: one holds the row of a piece, the other its
        // kind, where 0 means arms.
        var (rows, kinds) = isLimit
            ? (Player.LimitGetEquipTenList, Player.LimitGetEquipTenListAOH)
            : (Player.NormalGetEquipTenList, Player.NormalGetEquipTenListAOH);
        // Worked out at once with ToList, because the player's lists may change while the boxes
        // are opened.
        var worth = rows.Zip(kinds, (row, kind) => GearPiece.OfRow(row, isArms: kind == 0).Fragments).ToList();
        Assert.Equal(10, worth.Count);

        for (var i = 0; i < confirmed; i++) ConfirmGear(game);
        // As with the heroes, the box now on show has already been given, hence one more than was
        // confirmed. Arms and helmets have separate counters, so the two are summed.
        Assert.Equal(worth.Take(confirmed + 1).Sum(), Player.Horcrux_arms + Player.Horcrux_hemet);
        if (skipsAllOn == Gear) game.Tap(Chest + "/jumpBtn");
        if (skipsAllOn is not null)
        {
            game.Tap(skipsAllOn + "/jumpAllBtn");
            game.Tap("UITenEquipOpenPop/closeBtn");
            Assert.Equal(worth.Sum(), Player.Horcrux_arms + Player.Horcrux_hemet);
            // Closing a result that isn't open must not open another box.
            UIManager.Instance.GetBase<UIGetNewEquipPop>()!.Hide();
            Assert.False(DrawPop.IsAnyOpen);
        }
        Restart(game);
        Assert.Equal(worth.Sum(), Player.Horcrux_arms + Player.Horcrux_hemet);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void AllBoxesOfAListOpenOneAfterAnotherAlsoOverARestart(bool restarts)
    {
        using var game = new TestGame(folder);
        var ingots = GameData.Diamond;
        Draws.Give([Goods.Boxes(BoxGetType.青铜宝箱, 3), new(GoodsKind.Ingots, 20), Goods.Boxes(BoxGetType.黄金宝箱)], GoodsSource.Store);
        game.Run(0.5);
        Assert.Equal(("青铜装备箱", "3"), (game.Text(GoodsPop + "/nameText"), game.Text(GoodsPop + "/countText")));
        game.Tap(GoodsPop + "/yesBtn");

        var chests = new List<string>();
        // Opens chests until none is showing, and notes the animation of each to tell its kind.
        while (game.Find(Chest + "/openBoxEffect") is { } chest)
        {
            chests.Add(chest.Get<Effect>()!.Play);
            // In the restarting case the second chest is noted but not confirmed. It must not come
            // again, so the list below still has four entries.
            if (!restarts || chests.Count != 2)
            {
                ConfirmGear(game);
                continue;
            }
            Restart(game);
            game.Tap(GoodsPop + "/closeBtn");
        }
        // Three boxes of the first kind and then the other one: the ingots between them in the
        // list do not break the chain.
        Assert.Equal(["effect_baoxiang_1", "effect_baoxiang_1", "effect_baoxiang_1", "effect_baoxiang_3"], chests);
        Assert.Equal(ingots + 20, GameData.Diamond);
        Assert.Empty(Player.WaitingDraws);
        game.Tap("UIMainPanel/battle");
    }

    [Theory]
    [InlineData(6, "已拥有", 3), InlineData(7, "已拥有", 3), InlineData(8, "已拥有", 3), InlineData(9, "新品质", 4)]
    public void AnOwnedPieceKeepsItsLevelAndTakesABetterQualityOrFragments(int row, string title, int quality)
    {
        using var game = new TestGame();
        GameData.GetNewSoliderWeaponEq(StaticData.GetInfo<SoldierArms>(8)!, 3);
        var owned = Player.soldierWeaponList[6];
        // Gives exactly the experience that the next level needs, so the owned piece stands at
        // level 2 before the box is opened.
        GameData.SoliderEquipLevelUp(6, owned.nextExp, true);
        UIOpenBoxPop.Open(OpenedBox.Give(BoxGetType.白银宝箱, GearPiece.OfRow(row, isArms: true), isLimit: false));
        game.Tap(Chest + "/jumpBtn");
        Assert.Equal((title, "Lv.2"), (game.Text(Gear + "/ShowTitle"), game.Text(Gear + "/levelText")));
        game.Tap(Gear + "/yesBtn");
        // The owned piece has quality 3. Rows 6 to 8 don't improve on it and become fragments,
        // while row 9 raises it to 4 and brings none.
        var fragments = quality == 3 ? StaticData.GetInfo<SoldierArms>(row)!.Patch_get : 0;
        Assert.Equal((quality, 2, fragments), (owned.quality, owned.level, Player.Horcrux_arms));
        // A better quality closes the pop-up after one tap, so null is expected on both sides.
        // Otherwise the second page shows the fragments.
        Assert.Equal(fragments > 0 ? $"X{fragments}" : null, game.Shows(Gear) ? game.Text(Gear + "/addHorCount") : null);
    }

    /// <summary>The announcement of the heroes waits for his return to the battle.</summary>
    [Fact]
    public void WhoeverIsInTheStoreWhenTheHeroesOpenDrawsOneAtOnce()
    {
        using var game = Shopper.Enter(player: static player =>
        {
            player.Level = player.MaxLevel = FightGame.OpensAt(FunctionType.Hero) - 1;
            player.FunctionTypes = [.. Features.Due(player.MaxLevel)];
        });
        var draw = UIStorePanel.Instance.heroDraws.getHaojieBtn;
        Assert.False(draw.Interactable);
        GameData.PassLevel();
        // Gives the open page time to notice that the feature has been unlocked, since nothing
        // reopens it.
        game.Run(1.1);
        game.Tap(draw);
        Assert.True(game.Shows(Tube));
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(HeroInfo.MostStars)]
    public void ALotLeadsToItsHero(int stars)
    {
        var isOwned = stars > 0;
        using var game = Shopper.Enter(player: static player =>
        {
            player.GetHeroCount = HeroRolls.Row(GetHeroType.haojie).Minimum;
            player.nowHeroID = [player.nowHeroID[0], 0, 0];
        });
        var rarest = StaticData.Rows<HeroInfo>().Where(hero => hero.Rarity == Rarities.SSR && hero.ID != Player.nowHeroID[0]);
        // The SSR heroes other than the one set above are brought into the same state, so the case
        // holds whichever of them is drawn. With 0 stars they are just removed.
        foreach (var hero in rarest)
        {
            Player.HeroListInfo.Remove(hero.ID);
            if (!isOwned) continue;
            GameData.UnlockNewHero(hero.ID);
            Player.HeroListInfo[hero.ID].starLevel = stars;
        }
        game.Tap(UIStorePanel.Instance.heroDraws.getHaojieBtn);
        game.Tap(Tube + "/skipBtn");
        game.Run(1.5);
        // Read now, because the pop-up is left before the hero's page is compared with it.
        var name = game.Text(Hero + "/heroName");
        // Fragments of a duplicate are seen before he can be left.
        Assert.Equal(!isOwned, game.Shows(Hero + "/upHeroBtn"));
        if (isOwned) game.TapAndWait(Hero + "/yesBtn");
        // A new hero has his button on the first page, a duplicate on the page after the
        // confirmation. With the most stars there is nothing to raise, so no button shows and the
        // test ends.
        var way = Hero + (isOwned ? "/exchangeStarBtn" : "/upHeroBtn");
        Assert.Equal(stars < HeroInfo.MostStars, game.Shows(way));
        if (!game.Shows(way)) return;
        game.TapAndWait(way);
        // The way leads out of the draw to the heroes' page; the pop-up for raising stars opens
        // just for a hero who was already owned.
        Assert.Equal((false, ModuleType.Hero, isOwned), (DrawPop.IsAnyOpen, UIManager.Instance.Module, game.Shows("UIHeroUpStarPop")));
        Assert.Contains(game.Find("UIHeroPanel")!.All<Label>(), label => label.Running && label.Text == name);
    }

    [Fact]
    public void AShowEndsByItselfAndADuplicateFliesToItsCounter()
    {
        using var game = new TestGame();
        Player.SoldierList[1] = new() { ID = 1, Grade = 30 };
        GameData.UnlockNewHero(4);
        GameData.AddHeroUpStarDebris(4, 7);
        Draws.Hero(GetHeroType.haojie, 4);
        Assert.False(game.Shows(Tube + "/allSkipBtn"));
        // Nothing is tapped, so the show has to reach its result by itself.
        game.RunUntil(() => game.Shows(Hero), atMost: 3);
        game.Run(3);
        Assert.Equal("已拥有", game.Text(Hero + "/title"));
        Assert.NotEqual("0", game.Text(Hero + "/powerNum/number"));

        game.Tap(Hero + "/yesBtn");
        game.Run(2);
        // The counter ends at the 7 fragments from before plus those of the duplicate.
        Assert.Equal(("侠客炼化", $"{7 + Fragments(4)}"), (game.Text(Hero + "/title"), game.Text(Hero + "/debrisCount")));
        game.Tap(Hero + "/exchangeYesBtn");
        Assert.Equal((7 + Fragments(4), 1), (Player.HeroUpStarDebris[4], Player.Achi_OpenHero));
        Assert.False(DrawPop.IsAnyOpen);
    }

    [Fact]
    public void LeavingOutWhatAShowCoversChangesNoPixel()
    {
        using var game = new TestGame();
        Draws.Box(BoxGetType.青铜宝箱);
        UIStoreTipsPop.Say("在最上面");
        game.Run(0.3);
        using var quick = game.Picture(0.5f);
        // Without a cover both pictures would be drawn alike, and the comparison would prove
        // nothing.
        Assert.NotNull(game.App.Scene.Cover);
        // No game time passes between the two pictures, so a difference can come just from what
        // the cover leaves out.
        game.App.Scene.Cover = null;
        using var whole = game.Picture(0.5f);
        Assert.True(quick.Bytes.AsSpan().SequenceEqual(whole.Bytes));
    }

    [Fact]
    public void AQueuedPopUpWaitsUntilTheChainIsOver()
    {
        using var game = new TestGame();
        Draws.Heroes([3, 4]);
        UIUnlockSkillPop.Announce(StaticData.Rows<SoldierSkillInfo>()[0]);
        // The first confirmation leads to the second hero, and the announced skill must not slip
        // in between.
        ConfirmHero(game);
        Assert.False(game.Shows("UIUnlockSkillPop"));
        ConfirmHero(game);
        game.RunUntil(() => game.Shows("UIUnlockSkillPop"), 2, "The skill");
    }

    [Fact]
    public void ATutorialPutsTheChainAsideUntilItIsOver()
    {
        using var game = new TestGame();
        Draws.Heroes([3, 4]);
        // The guide has to be unknown before Init, or the broadcast would not start it.
        Player.GuideTypes.Remove(GuideType.SpeedUpGuide);
        GameData.UnlockFunction(FunctionType.TrainingSpeedUp);
        GuideManager.Init();
        EventSystem.Broadcast(Const.Event_SpeedUpGuide, GuideType.SpeedUpGuide);
        game.Run(4);
        Assert.True(Guides.IsRunning);
        Assert.False(DrawPop.IsAnyOpen);

        GuideManager.FinishGuide(GuideType.SpeedUpGuide);
        // Once the guide is over the chain comes back by itself, and both heroes still have to be
        // confirmed. Neither may be lost or given twice.
        game.Run(0.5);
        ConfirmHero(game);
        ConfirmHero(game);
        Assert.Equal([3, 4], HeroesGiven());
    }

    [Fact]
    public void TheTicketsOfTheDayComeWithTheirPop()
    {
        using var game = new TestGame(folder);
        GameData.JoinGuanYingQuanVIP();
        Restart(game);
        Assert.Equal(("观影券", "5"), (game.Text(GoodsPop + "/loneName"), game.Text(GoodsPop + "/loneCount")));
        Restart(game);
        // The second start on the same day neither adds another 5 tickets nor shows the pop-up
        // again.
        Assert.Equal((5, false), (Player.GuanYingQuanCount, game.Shows(GoodsPop)));
    }

    [Fact]
    public void TheOddsThatAreShownAreThoseThatAreRolled()
    {
        const int Lots = 4000;
        using var game = new TestGame();
        Draws.OpenExplain();
        foreach (var type in Enum.GetValues<GetHeroType>())
        {
            // The labels run from the rarest down, so they are reversed to make the position equal
            // to the rarity that indexes the counts.
            var shown = game.Find($"UIHeroDrawTipsPop/{type}")!.All<Label>().Where(label => label.Node.Id == "chances")
                .Select(label => int.Parse(label.Text.TrimEnd('%'))).Reverse().ToList();
            var rolled = new int[4];
            for (var i = 0; i < Lots; i++)
            {
                // Reset before each roll, so that the number of earlier draws can't shift the
                // odds.
                Player.GetHeroCount = 0;
                rolled[StaticData.GetInfo<HeroInfo>(HeroRolls.GetRandomEquip(type))!.Rarity]++;
            }
            // A shown chance of 10 allows 280 to 520 of the 4000 lots. The standard deviation is
            // below 0.8 points, so 3 points leave ample room for chance.
            for (var rarity = 0; rarity < rolled.Length; rarity++) Assert.InRange(rolled[rarity] * 100.0 / Lots - shown[rarity], -3, 3);
        }
    }
}
