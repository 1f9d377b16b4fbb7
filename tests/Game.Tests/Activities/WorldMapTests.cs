/*
 * Plays the world map from its first opening to the last reward: scrolling, the bounties on
 * bosses, the lanterns with their timed rewards, and the tutorial. Start makes a game at a given
 * level; Boss and Lantern then find the nodes of a stage, Tap scrolls to them and presses, and
 * Confirm clears away what a reward has opened. Clock time is moved with RegainFocus or Leave,
 * measured from the LimitTime in GameData. The helpers that look up nodes need the map to be open,
 * as they search below its panel.
 */
using System.Numerics;
using static Shanmen.Game.WorldMapTimeRewardIStatus;

namespace Shanmen.Game.Tests;

public sealed class WorldMapTests : TestsOnDisk
{
    const string Map = "UIWorldMapPanel", Bounty = "UIMapRewordPop";

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>Without soldiers the battle stays at its level.</summary>
    TestGame Start(int level, bool knowsMap = true)
    {
        var game = new TestGame(folder, player: player =>
        {
            player.Level = player.MaxLevel = level;
            // The map's own tutorial is left out of the finished ones when knowsMap is false, so
            // it is the one still to come.
            player.GuideTypes = [.. TestGame.AllTutorials.Where(guide => knowsMap || guide != GuideType.UnlockMapGuide)];
            player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
        });
        game.Run(1);
        return game;
    }

    static WorldStage Stage(int lv) => Tables.Of(TestGame.Content).Find<WorldStage>(lv)!;

    /// <summary>
    /// Nodes that are inactive, or lie below an inactive one, are left out, so the length tells how
    /// many are shown.
    /// </summary>
    static Node[] All<T>(TestGame game) where T : Component =>
        [.. game.Find(Map)!.All<T>().Select(part => part.Node).Where(node => node.ActiveInTree)];

    /// <summary>
    /// Relies on the shown items standing in the order of Lv without a gap: Lv 1 is at index 0. A
    /// stage that isn't shown yet throws.
    /// </summary>
    static Node Boss(TestGame game, int lv) => All<WorldMapItem>(game)[lv - 1].Seek("getRewordBtn")!;

    /// <summary>
    /// Found by the stage number written on it and not by its place, since only some stages have a
    /// timed reward. Single also fails if two lanterns bear the same number.
    /// </summary>
    static Node Lantern(TestGame game, int lv) =>
        All<WorldMapTimeRewardItem>(game).Single(lantern => lantern.Seek("LevelTF")!.Get<Label>()!.Text == $"{Stage(lv).Stage}");

    /// <summary>
    /// Scrolls first and reads WorldPosition afterwards, because scrolling moves the node. The view
    /// is the scroll area that holds it: "listScrollRect" for bosses, "strip" for lanterns.
    /// </summary>
    static void Tap(TestGame game, string view, Node inside)
    {
        game.Find($"{Map}/{view}")!.Get<ScrollView>()!.ScrollTo(inside);
        game.Tap(inside.WorldPosition);
        game.Run(0.3);
    }

    /// <summary>Closes whatever a reward has opened over the map.</summary>
    static void Confirm(TestGame game)
    {
        string[] answers =
        [
            "UIMapRewordGetPop/yesBtn", "UIHeroGetTrickPanel/sureGetBtn", "UIGetNewEquipPop/yesBtn", "UIGetNewEquipPop/skipBtn",
            "UIGetNewHeroPop/yesBtn", "UIGetNewHeroPop/exchangeYesBtn",
        ];
        // Something must have opened, or a reward that shows nothing would pass unnoticed.
        Assert.False(IsMapOnTop());
        game.RunUntil(() =>
        {
            game.Run(0.5);
            // Presses one button a round, the first in the list that is found, since closing one
            // pop-up may bring up the next.
            if (answers.Select(game.Find).FirstOrDefault(button => button is not null) is { } answer) game.Tap(GuideView.MiddleOf(answer));
            return IsMapOnTop();
        }, 2, "The end of the reward's show");

        bool IsMapOnTop() => UIManager.Instance.OpenPopUps.All(screen => screen is UIWorldMapPanel);
    }

    /// <summary>
    /// A map shows five stages beyond the hero's, up to the fifteenth: 1 + 5 = 6, 6 + 5 = 11, 7 + 5
    /// = 12, but 15 stays 15. Levels 120 and 121 stand on either side of the border between stages
    /// 6 and 7.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 6)]
    [InlineData(120, 6, 11)]
    [InlineData(121, 7, 12)]
    [InlineData(301, 15, 15)]
    public void TheMapOpensAtTheHeroAndScrollsFromEndToEndWithoutAGap(int level, int stage, int shown)
    {
        using var game = Start(level);
        game.Tap("UIGamePanel/mapBtn");
        var hero = game.Find(Map + "/hero")!.WorldPosition;
        var boss = Boss(game, stage).WorldPosition;
        // Bosses alternate between the sides, odd stages at 213 and even ones at -213, and the
        // hero stands level with his own.
        Assert.Equal((shown, stage % 2 == 1 ? 213 : -213, hero.Y), (All<WorldMapItem>(game).Length, boss.X, boss.Y));
        Assert.InRange(hero.Y, -250, 350);

        var view = game.Find(Map + "/listScrollRect")!;
        var tiles = game.Find(Map + "/maps")!.Children.Where(tile => tile.Active).ToArray();
        // Seven drags one way must reach the end at position 0, then seven the other way the end
        // at 1.
        foreach (var (way, end) in new[] { (600, 0), (-600, 1) })
        {
            for (var drag = 0; drag < 7; drag++)
            {
                game.Drag(new(0, -way / 2), new(0, way / 2));
                // Probes a vertical line through the view every 16 units after each drag; a point
                // that no background tile covers is a gap.
                for (var y = 1; y < view.Size.Y; y += 16)
                    Assert.Contains(tiles, tile => tile.Contains(view.ToWorld(view.Corner + new Vector2(375, y))));
            }
            Assert.Equal(end, view.Get<ScrollView>()!.VerticalPosition, 0.001);
        }
    }

    [Fact]
    public void OnAFirstVisitAtTheEndEveryRewardWaitsAndIsPaidOnce()
    {
        using var game = Start(level: 301);
        Assert.True(game.Shows("UIGamePanel/mapBtn/RedPoint"));
        game.Tap("UIGamePanel/mapBtn");
        var (stages, ingots) = (StaticData.Rows<WorldStage>(), GameData.Diamond);
        foreach (var stage in stages)
        {
            Tap(game, "listScrollRect", Boss(game, stage.Lv));
            game.Tap(Bounty + "/getRewordBtn");
            Confirm(game);
            // One more portrait turns grey with each claim, so the count equals Lv as long as the
            // rows come in that order. The tap that follows must not open the bounty again.
            Assert.Equal(stage.Lv, All<WorldMapItem>(game).Count(item => item.Seek("portrait")!.Grey));
            Tap(game, "listScrollRect", Boss(game, stage.Lv));
            Assert.False(game.Shows(Bounty));
        }
        // The lanterns are looked up lazily, each in its own round. The arrow brings the next one
        // into view, and it is expected to be gone once all have been claimed.
        foreach (var lantern in stages.Where(stage => stage.HasTimeReward()).Select(stage => Lantern(game, stage.Lv)))
        {
            game.Tap(Map + "/ArrowL");
            game.Run(0.5);
            game.Tap(lantern.WorldPosition);
            Confirm(game);
            // A second press must pay nothing; the sum of ingots below would show it.
            game.Tap(lantern.WorldPosition);
        }
        // Adds up what the tables promise by kind. Ingots are compared by amount, hero draws by
        // how many goods grant one.
        var promised = stages.SelectMany(stage => new[] { stage.ToGoods(), stage.ToTimedGoods() }).ToLookup(goods => goods.Kind);
        Assert.Equal(ingots + promised[GoodsKind.Ingots].Sum(goods => (int)goods.Count), GameData.Diamond);
        Assert.Equal(promised[GoodsKind.HeroDraw].Count(), Player.Achi_OpenHero);
        Assert.False(game.Shows(Map + "/ArrowL"));
        game.Tap(Map + "/closeBtn");
        Assert.False(game.Shows("UIGamePanel/mapBtn/RedPoint"));
    }

    [Fact]
    public void ABountyLeftOnTheMapIsNotAnnouncedAgainEachTimeTheLastBossFalls()
    {
        using var game = Start(level: 301);
        game.MeetBoss();
        FightGame.Kill();
        // The gifts of a new player level may come, too.
        for (var second = 0; second < 6; second++)
        {
            game.Run(1);
            Assert.False(game.Shows(Bounty));
            // Closed after the check, so that a gift doesn't lie over a bounty in the next second.
            UIManager.Instance.CloseOpenPopUps();
        }
    }

    [Fact]
    public void ALockedBountyCanBeSeenButNotClaimed()
    {
        // He stands at the boss's own level and hasn't beaten it, which is the last moment at
        // which the bounty is still locked.
        using var game = Start(Stage(2).Stage);
        game.Tap("UIGamePanel/mapBtn");
        Tap(game, "listScrollRect", Boss(game, 2));
        game.Tap(Bounty + "/getRewordBtn");
        Assert.Equal(("待缉拿", false), (game.Text(Bounty + "/getRewordBtn"), game.Shows(Bounty + "/goToMapBtn")));
        Assert.Empty(Player.WorldMapReceived);
    }

    /// <param name="isBreathing">Something else was explained just before, so the map itself is still to open.</param>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void TheFirstBossOfTheMapOpensItAndLeavesBothRewardsThere(bool isBreathing)
    {
        using var game = FightGame.Start(level: Stage(1).Stage);
        // The tutorial is taken from the record after the start, so GuideManager has to be
        // initialised again to take notice of it.
        Player.GuideTypes.Remove(GuideType.UnlockMapGuide);
        GuideManager.Init();
        game.MeetBoss();
        if (isBreathing) Breath.Begin();
        FightGame.Kill();
        game.Run(3);
        game.Tap(Bounty + "/goToMapBtn");
        new Pupil(game).Learn(GuideType.UnlockMapGuide);
        // The tutorial only points at the rewards: both the bounty and the lantern must still be
        // there to claim.
        Assert.True(Boss(game, 1).Seek("redPoint")!.ActiveInTree && Lantern(game, 1).Seek("CanGetMask")!.Active);
        game.Tap(Map + "/closeBtn");
        // He has just been there, so its button needs no announcement.
        game.Run(Breath.Seconds + 3);
        Assert.True(game.Shows("UIGamePanel/mapBtn"));
        Assert.False(game.Shows("UIUnlockPop") || game.Shows(Bounty));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.8)]
    public void TheTutorialSurvivesAKill(double after)
    {
        using var game = Start(level: 25, knowsMap: false);
        game.Tap("UIGamePanel/mapBtn");
        Assert.True(game.Shows(Map));
        // The game is killed the given number of seconds into a step. Single demands that exactly
        // one step was gone through that way.
        Assert.Single(new Pupil(game).LearnBetweenKills<UnlockMapGuide.Steps>(after));
    }

    /// <summary>
    /// The map's clock has run since he first saw it; also while the battle waits for the map's tutorial or for a slow server.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(true, 4)]
    [InlineData(false, 0)]
    public void AStageReachedInAnAbsenceWasReachedInTime(bool knowsMap, int secondsWithoutAnswer)
    {
        using var game = Start(Stage(4).Stage, knowsMap);
        game.PaysTimeAway = true;
        // A soldier of this grade lets the battle pass the stage during the absence.
        Player.SoldierList[1] = new() { ID = 1, Grade = 900 };
        game.TapAndWait("UIGamePanel/mapBtn");
        game.Tolerate("timestamp.action", "获取时间失败");
        game.Network.Silent = secondsWithoutAnswer > 0;
        // He returns a minute after the limit, so the reward can be had only if the time at which
        // the stage was reached counts, and not the time of the return.
        game.Leave(TimeUtil.SecondsUntil(GameData.WorldMapTimeRewardData.LimitTime) + 60);
        game.Run(secondsWithoutAnswer);
        game.Network.Silent = false;
        game.Run(5);
        if (!knowsMap) new Pupil(game).Learn(GuideType.UnlockMapGuide);
        game.Run(1.1);
        Assert.Equal(CanGet, GameData.TimeRewardStatus(Stage(4)));
    }

    [Theory]
    [InlineData(-10, true, CanGet)]
    [InlineData(2, true, OverTime)]
    [InlineData(2, false, OverTime)]
    public void ATimedRewardIsEarnedOnlyInTime(int secondsLate, bool isMapOpen, WorldMapTimeRewardIStatus status)
    {
        using var game = Start(Stage(4).Stage);
        game.Tap("UIGamePanel/mapBtn");
        if (!isMapOpen) game.Tap(Map + "/closeBtn");
        // Ten seconds before the limit or two after it. In the first case 1.1 seconds then pass,
        // so the clock reads 8 or 9.
        game.App.RegainFocus(TimeUtil.SecondsUntil(GameData.WorldMapTimeRewardData.LimitTime) + secondsLate);
        game.Run(1.1);
        if (secondsLate < 0) Assert.Matches("^[89]$", game.Text(Map + "/TimeTF"));
        GameData.PassLevel();
        if (!isMapOpen)
        {
            // With the map closed, the way to it leads through the bounty that opens when the
            // level is passed.
            game.Run(0.3);
            game.Tap(Bounty + "/goToMapBtn");
        }
        Assert.True(Lantern(game, 4).Seek(status == CanGet ? "light" : "OverTimeMask")!.ActiveInTree);
        Assert.True(Lantern(game, 5).Seek("CurrTarMask")!.Active);
        // LimitTme is in minutes. The next stage starts with its full limit, late or not, of which
        // at most one second may have gone by.
        Assert.InRange(60 * Stage(5).LimitTme - TimeUtil.SecondsUntil(GameData.WorldMapTimeRewardData.LimitTime), 0, 1);

        var ingots = GameData.Diamond;
        // The press is made in either case, and adds ingots only when the reward was earned in
        // time.
        Tap(game, "strip", Lantern(game, 4));
        Assert.Equal(ingots + (status == CanGet ? Stage(4).TimeRewardCount : 0), GameData.Diamond);
    }
}
