/*
 * Plays the tutorials in whole simulated games and checks what was taught, what is on screen and
 * what a tap may change. Each test builds its own TestGame, with an untouched player or with one
 * whom Missed has prepared, and where a lesson has to be played a Pupil follows it until a
 * condition holds or its seconds run out. Player and Now read GameData's static state, so they
 * describe the game built last and need one to exist. Conditions handed to Follow often assert
 * too, which checks a rule throughout the wait and not just at its end.
 */
using System.Numerics;
using Steps = Shanmen.Game.Tutorial.StartGameGuide.Steps;

namespace Shanmen.Game.Tests;

public sealed class TutorialTests : TestsOnDisk
{
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>
    /// Guide and step belong together, since each guide numbers its own steps: a bare index would
    /// confuse a step of StartGameGuide with one of NewSoldierGuide.
    /// </summary>
    static (GuideType Guide, int Step) Now => (Player.GuideState.type, Player.GuideState.actionStepIndex);

    static bool KnowsWorkshops => Player.GuideTypes.Contains(GuideType.NewSoldierGuide);

    TestGame NewPlayer() => new(folder, player: static _ => { });

    /// <summary>A player with one workshop, to whom all is open and all but these was explained.</summary>
    static void Missed(PlayerInfo player, params GuideType[] missed)
    {
        // Both levels are set together, so that he stands at his best level, the one that opens
        // TrainingSpeedUp.
        player.Level = player.MaxLevel = Features.LevelOf(FunctionType.TrainingSpeedUp);
        player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
        // What is listed here counts as taught, so just the missed guides are left to begin.
        player.GuideTypes = [.. TestGame.AllTutorials.Except(missed)];
        // This works through GameData and not through the parameter, so the given player must
        // already be the one that GameData holds.
        GameData.UpgradePlant(1);
    }

    [Fact]
    public void ANewPlayerWhoFollowsTheFingerOpensTwoWorkshops()
    {
        using var game = NewPlayer();
        new Pupil(game).Follow(() => KnowsWorkshops, 150, "The second workshop");
        Assert.Equal([1, 2], Player.SoldierList.Keys);
        // The exact list also shows that no fourth lesson slipped in on the way.
        Assert.Equal([GuideType.SpeedUpGuide, GuideType.StartGameGuide, GuideType.NewSoldierGuide], Player.GuideTypes);
        Assert.False(Guides.IsRunning || game.Shows("UIGuidePanel"));
        Assert.True(UIGamePanel.Instance.scrollRect.Vertical);
        foreach (var shown in (string[])["mission", "attackBoss", "functionNotice"]) Assert.True(game.Shows("UIGamePanel/" + shown), shown);
    }

    [Fact]
    public void NobodyIsAskedToCallABossWhoHasCome()
    {
        using var game = NewPlayer();
        new Pupil(game).FollowTo(Steps.FightOn);
        game.Run(1);
        game.Tap("UIGamePanel/autoBoss");
        new Pupil(game).Follow(() =>
        {
            // MaxLevel leaves 1 with the first victory. From then on a text may appear again, so
            // the assertion below applies to the fight alone: level 1, a boss and a tip fail,
            // level 2 passes.
            var isOver = Player.MaxLevel > 1;
            Assert.False(!isOver && LevelManager.Instance.isBoss && game.Shows("UIGuidePanel/tipText"));
            return isOver;
        }, 60, "The first victory");
        new Pupil(game).Learn(GuideType.StartGameGuide);
    }

    /// <summary>The game is killed in every step once, so many seconds after it began.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.8)]
    [InlineData(2.5)]
    public void WhoeverIsCutOffReachesTheEnd(double after)
    {
        using var game = NewPlayer();
        var pupil = new Pupil(game);
        // Steps in which the game was killed already. A restart may lead back into one of them; it
        // is then played through, and this is what lets the loop come to an end.
        var cutOff = new HashSet<(GuideType, int)>();
        var told = new List<string>();
        while (!KnowsWorkshops)
        {
            Follow(() => KnowsWorkshops || (Guides.IsRunning && !cutOff.Contains(Now)), 150);
            if (KnowsWorkshops) break;
            cutOff.Add(Now);
            // Counted from the moment the new step was seen. The guide may move on during the
            // wait, so with a longer delay the kill can hit a later step than the one noted.
            var until = game.App.Clock.Time + after;
            Follow(() => game.App.Clock.Time >= until, after + 1);
            // Saved synchronously, so that the data is written before the kill and the restart
            // goes on from this very moment.
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
        }
        // A range, because steps that pass during the delay are never noted, and how many do
        // depends on the delay.
        Assert.InRange(cutOff.Count, 12, 18);
        // The table writes a line break as a backslash and an n, the screen shows a real one.
        // Distinct drops the repetitions from polling and restarts; what is left must match the
        // table's rows in their order, with no text missing or added.
        Assert.Equal(StaticData.Rows<GuideTips>().Where(static row => row.TipsPanel == nameof(GuideType.StartGameGuide))
            .Select(static row => row.TipsText.Replace("\\n", "\n")), told.Distinct());
        Assert.Equal([1, 2], Player.SoldierList.Keys);
        Assert.False(game.Shows("UIGuidePanel"));

        // Notes the text before it asks the condition, so that one visible at the last look is
        // kept as well.
        void Follow(Func<bool> until, double atMost) => pupil.Follow(() =>
        {
            if (game.Shows("UIGuidePanel/tipText")) told.Add(game.Text("UIGuidePanel/tipText"));
            return until();
        }, atMost, $"What follows {Now}");
    }

    /// <summary>
    /// A tutorial begins with the announcement of its feature. Whoever missed that is taught when he is back, one thing at each return.
    /// </summary>
    [Fact]
    public void WhatWasMissedIsTaughtLater()
    {
        using var game = new TestGame(player: static player => Missed(player, GuideType.NewSoldierGuide, GuideType.SpeedUpGuide));
        new Pupil(game).Learn(GuideType.NewSoldierGuide);
        // The new kind's pack has waited for the tutorial's end, and for its first disciple.
        game.RunUntil(() => game.Shows("UILiBaoShowPanel"), 90, "The pack");
        game.Run(1);
        game.Tap("UILiBaoShowPanel/cancelBtn");
        game.Run(1);
        game.RunUntil(static () => !Announcement.IsAnyOpen && !Breath.IsOn, 60, "The end of the announcements");
        // SpeedUpGuide is still untaught here, yet it must not follow by itself: the return to the
        // battle on the next line brings it.
        Assert.False(Guides.IsRunning);
        game.Tap("UIMainPanel/battle");
        new Pupil(game).Learn(GuideType.SpeedUpGuide);
        Assert.Equal([1, 2], Player.SoldierList.Keys);
        Assert.True(Player.SpeedUpTime > TimeUtil.GetTimeStamp());
    }

    /// <summary>Neither the tutorial that runs nor what comes meanwhile is disturbed.</summary>
    [Fact]
    public void WhatComesDuringATutorialWaitsForItsEnd()
    {
        using var game = new TestGame(player: static player => Missed(player, GuideType.UnlockSoldierManageGuide, GuideType.SpeedUpGuide));
        // Taken before the three disturbances: another guide's event, an advance meant for that
        // guide, and a level's gifts. None may move the running step.
        var step = Now;
        EventSystem.Broadcast(Const.Event_SpeedUpGuide, GuideType.SpeedUpGuide);
        Guides.Advance(GuideType.SpeedUpGuide);
        GameData.Lv = 2;
        Player.LvAwardsWaiting = 1;
        UILevelUpPanel.Announce();
        Assert.Equal(step, Now);
        new Pupil(game).Follow(() =>
        {
            Assert.False(game.Shows("UILevelUpPanel"));
            return Guides.IsFinished(GuideType.UnlockSoldierManageGuide);
        }, 60, "The end of the lesson");
        // The second lesson comes when he has had some time to himself, and so do the gifts.
        game.Run(Breath.Seconds - 3);
        // Three seconds before the pause is over, neither the next lesson nor the gifts may have
        // come.
        Assert.False(Guides.IsRunning || game.Shows("UILevelUpPanel"));
        new Pupil(game).Learn(GuideType.SpeedUpGuide);
        game.Tap("UISpeedUpPanel/succeedClose");
        game.RunUntil(() => game.Shows("UILevelUpPanel"), Breath.Seconds + 3, "The gifts of the level");
    }

    [Fact]
    public void ATutorialGoesOnWhenItsButtonRefusesTwice()
    {
        using var game = new TestGame(player: static player => Missed(player, GuideType.NewSoldierGuide));
        new Pupil(game).FollowTo(NewSoldierGuide.Steps.PayWorkshop);
        game.Run(1);
        // Without gold the workshop can't be paid, so the button refuses each tap. The first
        // refusal leaves the lesson running, the second ends it.
        Player.Gold = "0";
        // The list counts from 0, so this is workshop 2. The place is kept because both taps go to
        // the same point.
        var unlock = GuideView.MiddleOf(PlantManage.Instance!.plantItemList[1].unlock.Node);
        game.Tap(unlock);
        Assert.True(Guides.IsRunning);
        game.Tap(unlock);
        Assert.False(Guides.IsRunning);
    }

    [Fact]
    public void WhoeverIsLeftWithNothingToTapIsLetGo()
    {
        using var game = NewPlayer();
        game.Run(3);
        // Takes away the control that the lesson waits for, so that no tap could bring it further.
        UIGamePanel.Instance.clickHarmBtn.Active = false;
        game.RunUntil(static () => !Guides.IsRunning, 20, "The end of the lesson");
        game.ClaimError("nothing to do");
    }

    [Fact]
    public void TheTapThatEndsTheEldersWordsCountsOnTheButtonHeNames()
    {
        using var game = new TestGame(player: static player => Missed(player, GuideType.SpeedUpGuide));
        game.RunUntil(() => game.Shows("UIGuidePanel/goOn") && !game.Shows("UIGuidePanel/shade"), 10, "The elder's words");
        // One tap at the button's place has to do both: end the words and press what lies beneath.
        // The single second allowed next leaves no room for another.
        game.Tap(UIGamePanel.Instance.gameSkillPanel.speedUpBtn.Node.WorldPosition);
        game.RunUntil(() => game.Shows("UISpeedUpPanel"), 1, "What the button opens");
    }

    [Fact]
    public void APopUpOverTheHighlightedControlCanBeClosed()
    {
        using var game = new TestGame(player: static player => Missed(player, GuideType.SpeedUpGuide));
        new Pupil(game).Follow(() => game.Shows("UIGuidePanel/guideView"), 10, "The highlight");
        UIManager.Instance.ShowPopUp<UISetPanel>();
        game.Run(1);
        game.Tap("UISetPanel/closeBtn");
        new Pupil(game).Learn(GuideType.SpeedUpGuide, atMost: 10);
    }

    [Fact]
    public void TheFingerDoesNotPointIntoAPopUpOverItsControl()
    {
        using var game = NewPlayer();
        // Waits for a step that points without blocking the rest; setBtn could not be tapped under
        // a highlight.
        new Pupil(game).Follow(() => game.Shows("UIGuidePanel/pointer") && game.CanTap(game.Find("setBtn")), 60, "A finger alone");
        game.TapAndWait("setBtn");
        Assert.False(game.Shows("UIGuidePanel/pointer"));
        game.TapAndWait("UISetPanel/closeBtn");
        Assert.True(game.Shows("UIGuidePanel/pointer"));
    }

    [Fact]
    public void AHighlightThatReplacesAnotherLeavesNoShade()
    {
        using var game = new TestGame(player: static player => Missed(player, GuideType.SpeedUpGuide));
        var overlay = UIManager.Instance.GetBase<UIGuidePanel>()!;
        overlay.ShowGuideView(UIGamePanel.Instance.mission.Node);
        // The second highlight comes only 0.2 s after the first, and the two seconds after it give
        // both time to finish.
        game.Run(0.2);
        overlay.ShowGuideView(UIGamePanel.Instance.gameSkillPanel.speedUpBtn.Node);
        game.Run(2);
        Assert.False(game.Shows("UIGuidePanel/shade"));
    }

    [Theory]
    [InlineData(Steps.TapTheEnemy, "clickHarmBtn")]
    [InlineData(Steps.CallBoss, "ChallengeBtn")]
    [InlineData(Steps.OpenWorkshop, "unlock")]
    public void OnlyTheHighlightedControlCanBeTapped(Steps step, string control)
    {
        using var game = NewPlayer();
        new Pupil(game).Follow(() => Now.Step == (int)step && game.Shows("UIGuidePanel/guideView"), 60, "The highlight");
        // The snapshot holds the enemy's HP, so an enemy who arrived after it would look like the
        // effect of a tap.
        game.RunUntil(() => LevelManager.Instance.enemy is not null, 10, "An enemy");
        var highlighted = game.Find("UIGamePanel/" + control)!;
        var before = Page();
        // Seeded with the step, so each case taps the same places in every run.
        var random = new Random((int)step);
        for (var taps = 0; taps < 200;)
        {
            // The page's middle is the origin: 0.75 and 0.25 become 0.25 and -0.25 of the page's
            // size.
            var at = (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * SceneTree.PageSize;
            // A place on the control itself isn't counted, so 200 taps really fall beside it.
            if (highlighted.Contains(at)) continue;
            game.Tap(at);
            taps++;
        }
        Assert.Equal(before, Page());
        game.Tap("UIGamePanel/" + control);
        // The counter-check: a tap on the control does change the snapshot, so the equality above
        // wasn't due to a dead page.
        Assert.NotEqual(before, Page());

        // All that a tap could change while no soldier fights.
        static string Page() =>
            string.Join(' ', Now, Player.Gold, Player.Wave, Player.Level, LevelManager.Instance.enemy?.HP, UIGamePanel.Instance.isBoss,
                UIGamePanel.Instance.scrollRect.Offset, UIMainPanel.Module,
                string.Join(',', UIManager.Instance.AllUIs.Values.Where(static screen => screen.Active)));
    }
}
