/*
 * Checks the forge's tutorial, which leads a new player from two ores through making, merging and
 * burning a stone to starting the machines and leaving for the battle. FirstVisit opens a forge
 * where only this tutorial is still unlearned, and a Pupil then follows it to a given step or to
 * its end. In between, the tests disturb it with kills, wrong drags, pop-ups, level-ups or missing
 * ore and gear. Whatever happens, it must reach its end without losing the player's stones or
 * paying him twice.
 */
using static Shanmen.Game.Tests.ForgeGame;
using Steps = Shanmen.Game.Tutorial.UnlockForgeGuide.Steps;

namespace Shanmen.Game.Tests;

public sealed class ForgeTutorialTests : TestsOnDisk
{
    const GuideType Guide = GuideType.UnlockForgeGuide;

    static int WorkedPieces => Player.DayReward_UpSoilderWeapon + Player.DayReward_UpSoilderBody;

    /// <summary>
    /// Prepare marks every tutorial as learned, so this one is taken out again afterwards; in the
    /// opposite order it would not start.
    /// </summary>
    TestGame FirstVisit(int ore)
    {
        var game = new TestGame(folder, player: player =>
        {
            Prepare(player);
            player.GuideTypes.Remove(Guide);
            player.ForgeStoneCount = ore;
            player.TrainBuff.buff_HYJJ = "50";
        });
        UIManager.Instance.HideAllPopUp();
        game.Tap("UIMainPanel/forge");
        return game;
    }

    /// <summary>
    /// Two ores make two stones of level 1, these make one of level 2, and the stove burns it,
    /// hence the empty stands, one merge and one worked piece. Repeating a step after a kill must
    /// not raise these counts or the ingots.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.9)]
    public void ItSurvivesAKillInEveryStep(double after)
    {
        using var game = FirstVisit(ore: 2);
        var ingots = GameData.Diamond;
        var steps = new Pupil(game).LearnBetweenKills<Steps>(after);
        // Killed at once, each step is seen in order. With a delay a step may already have passed
        // before the kill, so just the outcome is compared.
        if (after == 0) Assert.Equal(Enum.GetValues<Steps>(), steps);
        Assert.Equal([0, 0, 0, 0], Levels);
        Assert.Equal((1, 1, 2), (Player.DayReward_ComStone, WorkedPieces, Player.NowMaxForgeStoneID));
        Assert.Equal((ModuleType.Battle, ingots + Stones.Row(2).Yuanbao), (UIMainPanel.Module, GameData.Diamond));
        Assert.True(ForgeAutoTime.Instance!.autoStoneTimeCountDown > 0);
    }

    /// <summary>
    /// Drags that the tutorial did not ask for must not cost a stone it still needs.
    /// </summary>
    [Fact]
    public void NoDragLeavesThePlayerWithoutHisStones()
    {
        using var game = FirstVisit(ore: 2);
        var pupil = new Pupil(game);
        pupil.FollowTo(Steps.TeachMerge);
        game.Run(1);
        // In ordinary play this drop discards the stone; during the lesson it must come back.
        game.Drop(1, Forge.createStoneBtn.Node.WorldPosition);
        game.Drop(0, Stand(0) with { Y = Stove.Y });
        game.AssertStands(1, 1, 0, 0);

        // The game ends while the two are meeting.
        game.Drag(Stand(1), Stand(0));
        // Drag does not wait for the landing, so the save catches the merge before its animation
        // is over.
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        pupil.FollowTo(Steps.TeachStove);
        game.Run(1);
        // The merged stone lies in slot 0, where the drag ended. Pulling it to another stand
        // instead of the stove must still let the lesson finish.
        game.Drop(0, Stand(1));
        pupil.Learn(Guide);
        Assert.Equal((1, 2), (WorkedPieces, Player.NowMaxForgeStoneID));
    }

    /// <summary>
    /// The lesson's reward pop-up offers the same choice as in ordinary play, and the tutorial must
    /// go on after the doubling button as well.
    /// </summary>
    [Fact]
    public void TheFirstStonesRewardCanBeDoubled()
    {
        using var game = FirstVisit(ore: 2);
        var ingots = GameData.Diamond;
        var pupil = new Pupil(game);
        pupil.FollowTo(Steps.PointAtReward);
        game.Run(1);
        game.Tap("UIGetNewStonePop/videoGetBtn");
        pupil.Learn(Guide);
        Assert.Equal(ingots + 2 * Stones.Row(2).Yuanbao, GameData.Diamond);
    }

    /// <summary>
    /// Levels are added until the first stand has moved. The drag shown by the guide must then
    /// start at the stone's new place, not at the one it had when the step began.
    /// </summary>
    [Fact]
    public void TheFingerFollowsTheStandsWhenFurtherOnesMoveThem()
    {
        using var game = FirstVisit(ore: 2);
        var pupil = new Pupil(game);
        pupil.FollowTo(Steps.TeachStove);
        game.Run(1);
        var place = Stand(0);
        while (Stand(0) == place) GameData.AddExp(StaticData.GetInfo<WorldLvInfo>(GameData.Lv)!.Exp);
        var stone = Forge.grid.itemList.MaxBy(static stand => stand.Level)!;
        Assert.Equal(GuideView.MiddleOf(stone.Node), UIManager.Instance.GetBase<UIGuidePanel>()!.Drag?.From);
        pupil.Learn(Guide);
        Assert.Equal(1, WorkedPieces);
    }

    /// <summary>The light of both drags also falls on a button of the machines.</summary>
    [Theory]
    [InlineData(Steps.TeachMerge)]
    [InlineData(Steps.TeachStove)]
    public void InADragOnlyTheStonesCanBeTouchedAndAPopUpInFrontCanBeClosed(Steps step)
    {
        using var game = FirstVisit(ore: 2);
        var pupil = new Pupil(game);
        pupil.FollowTo(step);
        game.Run(1);
        // While a drag is taught, no button of the forge may take a tap, even one that the light
        // falls on.
        foreach (var button in Forge.Node.All<Button>().ToArray()) Assert.False(game.CanTap(button.Node), $"{button.Node}");

        // A pop-up in front must still be closable, or the player would be stuck behind it.
        UIManager.Instance.ShowPopUp<UIComToolPop>();
        game.Run(1);
        game.Tap("UIComToolPop/closeBtn");
        pupil.Learn(Guide);
    }

    /// <summary>
    /// An unlock announced before the tutorial has ended must be held back until then and shown
    /// afterwards, not dropped.
    /// </summary>
    [Fact]
    public void WhatIsAnnouncedMeanwhileWaitsForTheEnd()
    {
        using var game = FirstVisit(ore: 2);
        UIMainPanel.Instance.UnLockMenu(UnlockType.HeroPos2);
        // The condition is also the check: each time it is asked, it fails the test if the
        // announcement shows while a tutorial runs.
        new Pupil(game).Follow(() =>
        {
            Assert.False(game.Shows("UIUnlockPop") && Guides.IsRunning);
            return Guides.IsFinished(Guide);
        }, 60, "The end of the tutorial");
        game.RunUntil(() => game.Shows("UIUnlockPop"), 40, "The announcement");
    }

    /// <summary>
    /// All owned gear is raised to its limit, so the stove has nothing to work on. The lesson skips
    /// the burning, and the level 2 stone stays on its stand.
    /// </summary>
    [Fact]
    public void WithoutGearThatCanGrowItGoesOnToTheMachines()
    {
        using var game = FirstVisit(ore: 2);
        foreach (var piece in GearPiece.AllOwned(isArms: true).Concat(GearPiece.AllOwned(isArms: false)).ToArray())
            GameData.SoliderEquipLevelUp(piece.Key, int.MaxValue, piece.IsArms);
        new Pupil(game).Learn(Guide);
        Assert.Equal((0, 2), (WorkedPieces, Levels.Max()));
    }

    /// <summary>
    /// In these two steps a tap on the cart ends the tutorial and also counts as a normal tap: one
    /// ore is spent and the player stays in the forge.
    /// </summary>
    [Theory]
    [InlineData(Steps.StartMachines), InlineData(Steps.LeaveForge)]
    public void AtItsEndWhoeverWouldRatherForgeOnDoes(Steps step)
    {
        using var game = FirstVisit(ore: 9);
        new Pupil(game).FollowTo(step);
        game.Run(1);
        var ore = Player.ForgeStoneCount;
        game.Tap(Forge.createStoneBtn.Node.WorldPosition);
        Assert.True(Guides.IsFinished(Guide));
        Assert.Equal((ModuleType.Forge, ore - 1), (UIMainPanel.Module, Player.ForgeStoneCount));
    }

    /// <summary>
    /// A restart in mid-lesson leads straight back into the forge without a tap on its menu button,
    /// and the music must be right on that way too.
    /// </summary>
    [Fact]
    public void TakenUpAgainItHasTheForgesMusic()
    {
        using var game = FirstVisit(ore: 2);
        game.Run(1);
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        game.Run(2);
        Assert.Equal((ModuleType.Forge, "home"), (UIMainPanel.Module, AudioManager.Instance.nowBGM));
    }

    /// <summary>
    /// One ore gives a single stone, which is burned without a merge, so the worked pieces equal
    /// the ore in both cases.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ItEndsWithTooLittleOre(int ore)
    {
        using var game = FirstVisit(ore);
        new Pupil(game).Learn(Guide);
        Assert.Equal(ore, WorkedPieces);
        Assert.False(game.Shows("UIMainPanel/forge/RedPoint"));
    }
}
