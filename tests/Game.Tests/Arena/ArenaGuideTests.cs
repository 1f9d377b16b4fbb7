/*
 * Follows the tutorial that leads a player into the arena, and breaks it off in different ways: by
 * a kill, a new login, the end of a season, a lost server or a closed window. Start makes a player
 * who lacks name, tutorial and arena, and a Pupil then does what the tutorial asks, up to a
 * condition, up to a step or to its end. Where a test kills the game itself, it saves
 * synchronously just before, so that the restart finds the state the test has reached.
 */
using static Shanmen.Game.Tests.ArenaGame;

namespace Shanmen.Game.Tests;

public sealed class ArenaGuideTests : TestsOnDisk
{
    const GuideType Guide = GuideType.UnlockArenaGuide;

    /// <summary>A nameless player to whom the arena is announced next.</summary>
    TestGame Start() => new(folder, player: player =>
    {
        // Contender comes first, because it gives the player a name that is then taken away again.
        Contender(player);
        player.Name = "";
        player.GuideTypes.Remove(Guide);
        player.FunctionTypes.Remove(FunctionType.Arena);
    });

    [Fact]
    public void TheFirstDuelIsPaidButChangesNoRank()
    {
        using var game = Start();
        new Pupil(game).Learn(Guide);
        game.TapAndWait("UIArenaResult/sureBtn");
        // One of five challenges is spent and the prestige paid, yet the rank is still 100.
        Assert.Equal((4, 20, 100), (Standing.ChallengesNum, Standing.rankPrestige, Rank));
        Assert.NotEqual("来打我啊", game.Text(Page + "/arenaInfoItems/name"));
    }

    [Fact]
    public void ItGoesOnAfterALoginFromTheQuestionOfTheName()
    {
        using var game = Start();
        var pupil = new Pupil(game);
        pupil.Follow(() => game.Shows("UIArenaNamePop"), 30, "The question");
        game.Run(1);
        // This button leads back to the loading scene, so the tutorial has to pick up its thread
        // after a new login.
        game.Tap("UIArenaNamePop/weixin");
        game.Run(0.2);
        Assert.Equal(GameStart.Loading, SceneManager.Instance.CurrentName);
        game.RunUntil(() => game.Shows("UIMainPanel"), 5);
        pupil.Learn(Guide);
    }

    [Fact]
    public void AMissedOneBringsTheArenasButtonIntoView()
    {
        // Late in the game the column is short and stands high.
        using var game = new TestGame(player: player =>
        {
            Contender(player);
            player.MaxLevel = 120;
            // With all features due at this level already opened, no announcement comes before the
            // tutorial.
            player.FunctionTypes = [.. Features.Due(player.MaxLevel)];
            player.signInDay = 7;
        });
        game.Run(1.1);
        UIManager.Instance.HideAllPopUp();
        UIGamePanel.Instance.ScrollToWorkshop(3, 0);
        game.Run(0.1);
        // Removed while the game runs, so the tutorial counts as missed; going back to the battle
        // is what starts it. The column was scrolled elsewhere before.
        GameData.PlayerInfo.GuideTypes.Remove(Guide);
        game.Tap("UIMainPanel/battle");
        Assert.True(Guides.Runs(Guide));
        new Pupil(game).Follow(() => game.Shows(Page), 5, "The arena");
    }

    [Fact]
    public void ItSurvivesAKillInEveryStepUpToTheDuel()
    {
        using var game = Start();
        // A kill comes in each of the first four steps. That 20 prestige and 4 challenges result
        // shows that the duel was still paid just once.
        Assert.Equal(Enum.GetValues<UnlockArenaGuide.Steps>()[..4], new Pupil(game).LearnBetweenKills<UnlockArenaGuide.Steps>());
        Assert.Equal((4, 20), (Standing.ChallengesNum, Standing.rankPrestige));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASeasonThatEndsMeanwhileIsSettledAfterTheDuel(bool isKilled)
    {
        using var game = Start();
        var pupil = new Pupil(game);
        pupil.FollowTo(UnlockArenaGuide.Steps.PointAtRival);
        GameData.SaveDataImmediate(isAsync: false);
        // Four days outlast the season. They pass either between kill and restart or while the
        // game is merely in the background.
        if (isKilled) game.KillAndRestart(secondsOff: 4 * TimeUtil.Day);
        else game.App.RegainFocus(4 * TimeUtil.Day);
        game.Run(1);
        pupil.Learn(Guide);
        game.TapAndWait("UIArenaResult/sureBtn");
        game.TapAndWait("UIDanPanel/confirm");
        Assert.Equal(100, Rank);
    }

    [Theory]
    [InlineData(UnlockArenaGuide.Steps.TellOfPrestige)]
    [InlineData(UnlockArenaGuide.Steps.TellOfRewards)]
    public void AKillAtTheResultEndsIt(UnlockArenaGuide.Steps step)
    {
        using var game = Start();
        new Pupil(game).FollowTo(step, atMost: 120);
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        // The duel is over by these steps, so the restart doesn't repeat the explanation but
        // counts the tutorial as finished and frees the battle.
        Assert.True(Guides.IsFinished(Guide) && UIMainPanel.IsBattleFree);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItLetsGoOfAPlayerWhoCannotOrWillNotEnterAndComesAgain(bool isServerAway)
    {
        using var game = Start();
        var pupil = new Pupil(game);
        pupil.Follow(() => game.Shows("UIArenaNamePop"), 30, "The question");
        game.Run(1);
        if (isServerAway)
        {
            game.Tap("UIArenaNamePop/confirm");
            // The server fails only after the name is taken and the step that waits for the group
            // has passed, so the restart meets a tutorial that needs a group it can't get.
            game.RunUntil(() => GuideManager.Step > (int)UnlockArenaGuide.Steps.WaitForGroup);
            game.Network.Refuses = true;
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
            game.Network.Refuses = false;
            game.Run(5);
            Assert.False(Guides.IsRunning || game.Shows(Page + "/load"));
            foreach (var error in (string[])["get_team", "获取组队信息失败"]) game.ClaimError(error);
            game.ClaimLostClock();
        }
        game.TapAndWait(isServerAway ? Page + "/close" : "UIArenaNamePop/closeBtn");
        game.TapAndWait("UIMainPanel/battle");
        // Let go of, but not finished: that is what allows it to come again.
        Assert.True(UIMainPanel.IsBattleFree && !Guides.IsFinished(Guide));

        // It comes again on entering the arena, or at the next start if only the name was refused.
        if (isServerAway) game.EnterArena();
        else
        {
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
        }
        Assert.True(Guides.Runs(Guide));
        pupil.Learn(Guide);
    }
}
