using Steps = Shanmen.Game.Tutorial.UnlockStoreGuide.Steps;

namespace Shanmen.Game.Tests;

public sealed class StoreGuideTests : TestsOnDisk
{
    const GuideType Guide = GuideType.UnlockStoreGuide;

    static PlayerInfo Player => GameData.PlayerInfo;

    static GearPiece Weapon => GearPiece.OfKind(1, isArms: true).First();

    /// <summary>A player who has never seen the store, and whose first weapon has so many stars.</summary>
    TestGame Start(int level, int stars = 1) => new(folder, player: player =>
    {
        player.Level = player.MaxLevel = level;
        player.FunctionTypes = [.. Features.Due(level)];
        player.GuideTypes = [.. TestGame.AllTutorials.Except([Guide])];
        GameData.UpgradePlant(1);
        Weapon.Owned!.quality = stars;
    });

    [Theory]
    [InlineData(10, 1, 3), InlineData(200, 5, 5)]
    public void BoxAndStarAreFreeAndTheMonthCardFollows(int level, int starsBefore, int starsAfter)
    {
        using var game = Start(level, starsBefore);
        new Pupil(game).Learn(Guide);
        Assert.Equal((starsAfter, 1, 0), (Weapon.Quality, Player.Achi_OpenAllBoxCount, Player.Achi_WatchVideoCount));
        // He plays for a while before he is called again; what he spends elsewhere doesn't count.
        game.Tap("UIMainPanel/shop");
        game.Run(Breath.Seconds);
        game.Tap("UIMainPanel/battle");
        game.Run(Breath.Seconds - 3);
        Assert.False(game.Shows("UIUnlockPop"));
        game.RunUntil(() => game.Shows("UIYueKaPop"), 10, "The month card");
        Assert.True(game.Shows("UIGamePanel/yueKaJumpBtn"));
        Assert.True(UIGamePanel.Instance.scrollRect.Vertical && UIStorePanel.Instance.scroll.Vertical);
    }

    [Fact]
    public void TheStarAfterTheFreeOneShowsItsPrice()
    {
        const string Price = "UISoldierEquipUpStarPop/starUpBtn/amount";
        using var game = Start(level: 10);
        var pupil = new Pupil(game);
        pupil.Follow(() => game.Shows(Price), 60, "The star");
        Assert.Equal("免费", game.Text(Price));
        pupil.Follow(() => Weapon.Quality == 3 && !game.Shows("UIUpStarBuffSurePop"), 20, "The way back");
        Assert.Equal($"{Weapon.StarPrice}", game.Text(Price));
    }

    [Fact]
    public void WhoeverStaysInTheStoreGetsHisStarWhenHeComesBack()
    {
        using var game = Start(level: 10);
        var pupil = new Pupil(game);
        pupil.FollowTo(Steps.LeaveStore);
        game.Run(1);
        game.TapAndWait(UIStorePanel.Instance.boxParent.Bronze.VideoBtn.Node);
        Assert.Equal((2, ModuleType.Shop, false), (Player.Achi_OpenAllBoxCount, UIMainPanel.Module, Guides.IsRunning));
        game.Run(5);
        UIManager.Instance.CloseOpenPopUps();
        game.Tap("UIMainPanel/battle");
        pupil.Learn(Guide);
        Assert.Equal(3, Weapon.Quality);
    }

    [Theory]
    [InlineData(0), InlineData(0.8)]
    public void AKillInEveryStepGivesOneBoxAndOneStar(double after)
    {
        using var game = Start(level: 10);
        var steps = new Pupil(game).LearnBetweenKills<Steps>(after);
        Steps[] waiting = [Steps.LeadToStore, Steps.ShowBoxes, Steps.WaitForWeapon, Steps.LeadToWorkshop, Steps.PraiseStar];
        Assert.Superset(waiting.ToHashSet(), steps.ToHashSet());
        Assert.Equal((3, 1, 0), (Weapon.Quality, Player.Achi_OpenAllBoxCount, Player.Horcrux_arms));
        game.Run(0.2);
        Assert.True(game.Shows("UIGamePanel/yueKaJumpBtn") && UIGamePanel.Instance.scrollRect.Vertical);
    }
}
