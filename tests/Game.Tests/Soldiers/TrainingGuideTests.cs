/*
 * Plays the tutorials of training and of the treasures in a simulated game and checks what they
 * give and what they cost. A test first builds a player with Reach, who stands at the level of a
 * feature without having it yet and lacks the named guides. It then hands the game to a Pupil, who
 * follows the tutorial up to a step, learns it to its end, or learns it while the game is killed
 * between steps. Pointer input is sent directly where a button must be held.
 */
using static Shanmen.Game.Tests.TrainingGame;

namespace Shanmen.Game.Tests;

public sealed class TrainingGuideTests : TestsOnDisk
{
    /// <summary>A player who has just reached the level of a feature, and knows all else.</summary>
    TestGame Reach(FunctionType feature, params GuideType[] unknown) => new(folder, player: player =>
    {
        Prepare(player);
        player.Level = player.MaxLevel = FightGame.OpensAt(feature);
        // What is due at this level is granted except the tested feature, so its unlocking still
        // lies ahead when the game starts.
        player.FunctionTypes = [.. Features.Due(player.Level).Except([feature])];
        // GuideTypes holds the guides that are already known, so taking one out lets its tutorial
        // run.
        player.GuideTypes.RemoveAll(unknown.Contains);
    });

    TestGame ReachTraining() => Reach(FunctionType.Drill, GuideType.UnlockTrainGuide, GuideType.UnlockTreasureGuide);

    [Theory]
    [InlineData(0)]
    [InlineData(0.3)]
    public void TheFirstCultivationIsFreeAndPaidOnceWhateverStepIsKilled(double after)
    {
        using var game = ReachTraining();
        var ingots = GameData.Diamond;
        var medals = RetreatRewards.Offer(Player.Level).Medals;
        var killedIn = new Pupil(game).LearnBetweenKills<UnlockTrainGuide.Steps>(after);
        // A kill is expected in each step but WaitForNewManuals, so the test also fails if a step
        // is passed over.
        Assert.Equal(Enum.GetValues<UnlockTrainGuide.Steps>().Except([UnlockTrainGuide.Steps.WaitForNewManuals]), killedIn);
        // One medal of the retreat's offer is gone and the ingots are untouched. A payment
        // repeated after a kill would leave medals - 2.
        Assert.Equal((ingots, 2, medals - 1, 1), (GameData.Diamond, Player.QXXiuLianCount, GameData.Medal, Manual.Of(3).Level));
        Assert.True(game.Shows("UIGamePanel") && game.Shows("UICurrencyPnael/addMedalBtn"));

        // The treasures' free levels would lift the retreat above the level that he has only just reached.
        game.TapAndWait("UIMainPanel/drill");
        Assert.False(Guides.IsRunning);
    }

    [Fact]
    public void WhoeverHasMedalsLeftCanSpendThemBeforeHeIsLedOn()
    {
        using var game = ReachTraining();
        var pupil = new Pupil(game);
        pupil.FollowTo(UnlockTrainGuide.Steps.CloseManual);
        game.Run(1);
        game.Tap("UIUpTrainPop/levelUpBtn");
        Assert.Equal(2, Manual.Of(3).Level);
        pupil.Learn(GuideType.UnlockTrainGuide, 30);
    }

    [Fact]
    public void WhoHoldsTheButtonInTheTutorialCanCloseWhatHeHasOpened()
    {
        using var game = ReachTraining();
        var pupil = new Pupil(game);
        pupil.FollowTo(UnlockTrainGuide.Steps.RaiseManual);
        game.Run(1);
        var button = GuideView.MiddleOf(game.Find("UIUpTrainPop/levelUpBtn")!);
        // Down and Up are sent separately with game time between them, which makes this a hold and
        // not a tap.
        game.App.Input.Send(PointerPhase.Down, button);
        game.Run(2);
        game.App.Input.Send(PointerPhase.Up, button);
        pupil.Learn(GuideType.UnlockTrainGuide, 30);
        Assert.True(Manual.Of(2).IsOpen && game.Shows("UIGamePanel") && !game.Shows("UIGetNewMijiPop"));
    }

    [Fact]
    public void TheTreasuresAreExplainedAfterTheirAnnouncementAndGiveFourLevels()
    {
        using var game = Reach(FunctionType.Things, GuideType.UnlockTreasureGuide);
        game.Run(1);
        Assert.True(game.Shows("UIUnlockPop") && game.Shows("UITrainPanel") && !Guides.IsRunning);
        game.RunUntil(() => Guides.IsRunning, 3, "The tutorial");
        var killedIn = new Pupil(game).LearnBetweenKills<UnlockTreasureGuide.Steps>(after: 1.3);
        Assert.Equal(Enum.GetValues<UnlockTreasureGuide.Steps>()[1..], killedIn);
        // Four free levels on top of level 1 make 5, so a kill has neither lost nor repeated one.
        Assert.Equal(5, TreasureCtro.Of(TreasureType.TuLongDao).Level);
    }

    [Fact]
    public void HeldTheTreasuresButtonGivesTheFreeLevelsAndNoMore()
    {
        using var game = Reach(FunctionType.Things, GuideType.UnlockTreasureGuide);
        var pupil = new Pupil(game);
        pupil.Follow(() => game.Shows("UITreasureUpPop/FreeBtn"), 60, "The free levels");
        game.Run(1);
        game.App.Input.Send(PointerPhase.Down, GuideView.MiddleOf(game.Find("UITreasureUpPop/FreeBtn")!));
        game.Run(3);
        // The button is still down here, so it is the limit that ends the free levels and not the
        // release.
        Assert.Equal(UITreasureUpPop.LastFreeLevel, TreasureCtro.Of(TreasureType.TuLongDao).Level);
        pupil.Learn(GuideType.UnlockTreasureGuide, 30);
    }
}
