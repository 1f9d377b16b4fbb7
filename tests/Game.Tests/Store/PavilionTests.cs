using static Shanmen.Game.Tests.Shopper;

namespace Shanmen.Game.Tests;

public class PavilionTests : TestsOnDisk
{
    const string Hall = "UICangBaoGePop", Heroes = Hall + "/heroDraws", Gear = Hall + "/gearDraws";

    TestGame Visit(bool isLimit = false, int ingots = Ingots)
    {
        var game = Enter(folder, player: _ => GameData.Diamond = ingots);
        game.Tap("UIMainPanel/battle");
        game.Tap("UIGamePanel/CangBaoGeBtn");
        if (isLimit) game.Tap(Hall + "/toggleLimit");
        return game;
    }

    static void TakeHero(TestGame game)
    {
        game.Tap("UIOpenHeroPop/skipBtn");
        game.Tap("UIGetNewHeroPop/yesBtn");
        if (game.Shows("UIGetNewHeroPop")) game.Tap("UIGetNewHeroPop/exchangeYesBtn");
    }

    static void SkipAllHeroes(TestGame game)
    {
        game.Tap("UIOpenHeroPop/allSkipBtn");
        game.Run(0.4);
        game.Tap("UITenHeroOpenPop/closeBtn");
    }

    /// <summary>The first lot of a hero brings him, each further one his fragments.</summary>
    static int LotsOf(HeroInfo hero) =>
        (Player.HeroListInfo.ContainsKey(hero.ID) ? 1 : 0) + Player.HeroUpStarDebris.GetValueOrDefault(hero.ID) / hero.Patch_get;

    [Theory]
    [InlineData(Heroes), InlineData(Gear)]
    public void OneDrawADayIsFreeAndOnlyInTheNormalPool(string draws)
    {
        using var game = Visit();
        void Draw(string price)
        {
            var ingots = GameData.Diamond;
            Assert.Equal(price, game.Text(draws + "/once/amount"));
            game.Tap(draws + "/once");
            Assert.Equal(price == "免费" ? 0 : 300, ingots - GameData.Diamond);
            if (draws == Heroes) TakeHero(game);
            else game.TakeGear();
        }

        game.Tap(Hall + "/toggleLimit");
        Draw("300");
        game.Tap(Hall + "/toggleNormal");
        Draw("免费");
        Draw("300");
        game.Wait(TimeUtil.Day - 10);
        game.RunUntil(() => game.Text(draws + "/countDown") == "0秒后免费", 10);
        Assert.Equal("300", game.Text(draws + "/once/amount"));
        game.Run(1);
        Draw("免费");
        if (draws == Gear) Assert.Equal(4, Player.Achi_OpenAllBoxCount);
    }

    [Theory]
    [InlineData(false, false), InlineData(true, true)]
    public void TenHeroesArePaidAndGivenOnceWhenSkippedOrCutOffAtTheFourth(bool isLimit, bool isCutOff)
    {
        using var game = Visit(isLimit);
        var before = StaticData.Rows<HeroInfo>().ToDictionary(hero => hero.ID, LotsOf);
        game.Tap(Heroes + "/ten");
        var drawn = Player.NormalGetHeroTenList.Order().ToList();
        Assert.Equal((10, 10), (drawn.Count, Player.Achi_OpenHero));
        for (var i = 0; i < 3; i++) TakeHero(game);
        if (isCutOff)
        {
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
            game.Run(0.5);
        }
        else SkipAllHeroes(game);
        Assert.Equal(drawn, StaticData.Rows<HeroInfo>().SelectMany(hero => Enumerable.Repeat(hero.ID, LotsOf(hero) - before[hero.ID])));
        Assert.Equal(Ingots - 2700, GameData.Diamond);
    }

    [Fact]
    public void TheFirstHitsOfTheLimitedPoolAreWhoStandsOnStage()
    {
        using var game = Visit(isLimit: true, ingots: 100_000);
        var hits = new List<HeroInfo>();
        while (hits.Count == 0)
        {
            game.Tap(Heroes + "/ten");
            hits.AddRange(Player.NormalGetHeroTenList.Select(id => StaticData.GetInfo<HeroInfo>(id)!)
                .Where(hero => hero.Rarity == Rarities.SSR));
            SkipAllHeroes(game);
        }
        Assert.Equal(game.Text(Hall + "/limitNameOutSide"), hits[0].Name);

        var pieces = new List<GearPiece>();
        while (!pieces.Exists(piece => piece.Quality == 4))
        {
            game.Tap(Gear + "/ten");
            pieces.AddRange(Player.LimitGetEquipTenList.Zip(Player.LimitGetEquipTenListAOH, (id, kind) => GearPiece.OfRow(id, kind == 0)));
            game.Tap("UIOpenBoxPop/jumpAllBtn");
            game.Run(0.4);
            game.Tap("UITenEquipOpenPop/closeBtn");
        }
        Assert.Contains(pieces.Find(piece => piece.Quality == 4)!.SoldierID, (int[])[Player.LimitSoldier1, Player.LimitSoldier2]);
        Assert.Equal((pieces.Count, pieces.Count), (Player.DayReward_OpenBox, Player.Achi_OpenAllBoxCount));
        Assert.All(pieces, piece => Assert.True(piece.Owned?.quality >= piece.Quality));
    }

    [Fact]
    public void TheSureSSRComesWithTheLotAfterTheCountAndAPavilionLotCounts()
    {
        using var game = Visit();
        Player.GetHeroCount = HeroRolls.Row(GetHeroType.haojie).Minimum;
        var best = StaticData.Rows<HeroInfo>().Where(hero => hero.Rarity == Rarities.SSR).ToList();
        var before = best.Sum(LotsOf);
        game.Tap(Heroes + "/once");
        Assert.Equal((before + 1, 0), (best.Sum(LotsOf), Player.GetHeroCount));
    }

    [Fact]
    public void TheStageChangesEveryTwoDaysAndClosingLeadsBackToTheBattle()
    {
        using var game = Visit(isLimit: true);
        game.Wait(Pavilion.SecondsOfLimit - 5);
        var chosenAt = Player.LastLimitTime;
        game.RunUntil(() => game.Text(Hall + "/lastDayText") == "剩余:0秒", 5);
        Assert.Equal(chosenAt, Player.LastLimitTime);
        game.Run(1);
        Assert.Equal("剩余:2天00时00分00秒", game.Text(Hall + "/lastDayText"));

        game.Tap(Hall + "/previewPool");
        Assert.Equal(StaticData.GetInfo<HeroInfo>(Player.LimitHero)!.Name, game.Text("UIHeroPoolPop/limitNameInList"));
        game.Run(0.3);
        game.Tap("UIHeroPoolPop/closeBtn");
        game.Tap(Hall + "/closeBtn");
        Assert.True(game.Shows("UIGamePanel/CangBaoGeBtn") && UIMainPanel.IsBattleFree);
    }

    [Fact]
    public void TooFewIngotsDrawNothing()
    {
        using var game = Visit(isLimit: true, ingots: 299);
        foreach (var button in (string[])[Heroes + "/once", Heroes + "/ten", Gear + "/once", Gear + "/ten"])
        {
            game.Tap(button);
            Assert.False(DrawPop.IsAnyOpen);
            game.Run(0.3);
            game.Tap("UIYuanbaoGetPop/closeBtn");
        }
        Assert.Equal((299, 0, 0), (GameData.Diamond, Player.Achi_OpenHero, Player.Achi_OpenAllBoxCount));
    }
}
