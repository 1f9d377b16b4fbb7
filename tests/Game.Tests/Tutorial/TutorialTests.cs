using System.Numerics;

namespace Shanmen.Game.Tests;

public sealed class TutorialTests : TestsOnDisk
{
    static PlayerInfo Player => GameData.PlayerInfo;

    static (GuideType Guide, int Step) Now => (Player.GuideState.type, Player.GuideState.actionStepIndex);

    static bool KnowsWorkshops => Player.GuideTypes.Contains(GuideType.NewSoldierGuide);

    TestGame NewPlayer() => new(folder, player: static _ => { });

    [Fact]
    public void ANewPlayerWhoFollowsTheFingerOpensTwoWorkshops()
    {
        using var game = NewPlayer();
        new Pupil(game).Follow(() => KnowsWorkshops, 150, "The second workshop");
        Assert.Equal([1, 2], Player.SoldierList.Keys);
        Assert.Equal([GuideType.SpeedUpGuide, GuideType.StartGameGuide, GuideType.NewSoldierGuide], Player.GuideTypes);
        Assert.False(GuideManager.isDoing || game.Shows("UIGuidePanel"));
        Assert.True(UIGamePanel.Instance.scrollRect.Vertical);
        foreach (var shown in (string[])["mission", "attackBoss", "functionNotice"]) Assert.True(game.Shows("UIGamePanel/" + shown), shown);
        Assert.Empty(game.Errors);
    }

    /// <summary>The game is killed in every step once, so many seconds after it began.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.8)]
    [InlineData(2.5)]
    public void WhoeverIsCutOffReachesTheEnd(double after)
    {
        using var game = NewPlayer();
        var (pupil, cutOff, told) = (new Pupil(game), new HashSet<(GuideType, int)>(), new List<string>());
        while (!KnowsWorkshops)
        {
            Follow(() => KnowsWorkshops || (GuideManager.isDoing && !cutOff.Contains(Now)), 150);
            if (KnowsWorkshops) break;
            cutOff.Add(Now);
            var until = game.App.Clock.Time + after;
            Follow(() => game.App.Clock.Time >= until, after + 1);
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
        }
        Assert.InRange(cutOff.Count, 12, 18);
        Assert.Equal(StaticData.Rows<GuideTips>().Where(static row => row.TipsPanel == nameof(GuideType.StartGameGuide)).Select(static row => row.TipsText.Replace("\\n", "\n")), told.Distinct());
        Assert.Equal([1, 2], Player.SoldierList.Keys);
        Assert.False(game.Shows("UIGuidePanel"));
        Assert.Empty(game.Errors);

        void Follow(Func<bool> until, double atMost) => pupil.Follow(() =>
        {
            if (game.Shows("UIGuidePanel/tipText")) told.Add(game.Text("UIGuidePanel/tipText"));
            return until();
        }, atMost, $"What follows {Now}");
    }

    /// <summary>A tutorial begins with the announcement of its feature. Whoever missed that is taught when he is back, one thing after the other.</summary>
    [Fact]
    public void WhatWasMissedIsTaughtLater()
    {
        using var game = new TestGame(player: static player =>
        {
            (player.Level, player.MaxLevel, player.GuideTypes) = (23, 23, [GuideType.StartGameGuide]);
            player.FunctionTypes = [.. UIFunctionNotice.Due(23)];
            GameData.UpgradePlant(1);
        });
        new Pupil(game).Follow(static () => Player.GuideTypes.Count == 3, 30, "The end of both tutorials");
        Assert.Equal([1, 2], Player.SoldierList.Keys);
        Assert.True(Player.SpeedUpTime > TimeUtil.GetTimeStamp());
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(0, "clickHarmBtn")]
    [InlineData(6, "ChallengeBtn")]
    [InlineData(9, "unlock")]
    public void OnlyTheHighlightedControlCanBeTapped(int step, string control)
    {
        using var game = NewPlayer();
        new Pupil(game).Follow(() => Now.Step == step && game.Shows("UIGuidePanel/guideView"), 60, "The highlight");
        game.RunUntil(() => LevelManager.Instance.enemy is not null, 10, "An enemy");
        var (highlighted, before, random) = (game.Find("UIGamePanel/" + control)!, Page(), new Random(step));
        for (var taps = 0; taps < 200;)
        {
            var at = (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * SceneTree.PageSize;
            if (highlighted.Contains(at)) continue;
            game.Tap(at);
            taps++;
        }
        Assert.Equal(before, Page());
        game.Tap("UIGamePanel/" + control);
        Assert.NotEqual(before, Page());

        // All that a tap could change while no soldier fights.
        static string Page() => string.Join(' ', Now, Player.Gold, Player.Wave, Player.Level, LevelManager.Instance.enemy?.HP, UIGamePanel.Instance.isBoss,
            UIGamePanel.Instance.scrollRect.Offset, UIMainPanel.Module, string.Join(',', UIManager.Instance.AllUIs.Values.Where(static screen => screen.Active)));
    }
}
