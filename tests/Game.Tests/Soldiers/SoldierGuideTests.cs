namespace Shanmen.Game.Tests;

public sealed class SoldierGuideTests : TestsOnDisk
{
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>A player to whom all is open and all but one thing was explained.</summary>
    TestGame Start(GuideType missed, int workshops = 3) => new(folder, player: player =>
    {
        player.Level = player.MaxLevel = 60;
        player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
        player.GuideTypes = [.. TestGame.AllTutorials.Except([missed])];
        for (var kind = 1; kind <= workshops; kind++) GameData.UpgradePlant(kind);
        player.NowShowLiBao = 0;
    });

    [Fact]
    public void TheTourOfTheSoldierScreenSurvivesAKillInEveryStep()
    {
        using var game = Start(GuideType.UnlockSoldierManageGuide);
        Assert.Equal(Enum.GetValues<UnlockSoldierManageGuide.Steps>(), new Pupil(game).LearnBetweenKills<UnlockSoldierManageGuide.Steps>());
        Assert.True(game.Shows("UIGamePanel") && UIGamePanel.Instance.scrollRect.Vertical);
        // The last tap has bought the grade that the finger pointed at.
        Assert.Equal(2, Player.SoldierList[1].Grade);
    }

    [Fact]
    public void WhoeverHoldsTheUpgradeButtonAtTheTourEndBuysOnAndOn()
    {
        using var game = Start(GuideType.UnlockSoldierManageGuide);
        GameData.AddGold(1_000_000, default, isUpdate: true);
        new Pupil(game).FollowTo(UnlockSoldierManageGuide.Steps.PointAtUpgrade);
        game.Run(1);
        var upgrade = GuideView.MiddleOf(PlantManage.Instance!.plantItemList[0].upgrade.Node);
        game.App.Input.Send(PointerPhase.Down, upgrade);
        game.Run(1);
        Assert.True(Guides.IsFinished(GuideType.UnlockSoldierManageGuide));
        Assert.InRange(Player.SoldierList[1].Grade, 5, 15);
        game.App.Input.Send(PointerPhase.Up, upgrade);
    }

    /// <summary>A save whose disciples couldn't be read has none.</summary>
    [Fact]
    public void TheTourWaitsForTheFirstWorkshop()
    {
        using var game = Start(GuideType.UnlockSoldierManageGuide, workshops: 0);
        game.Run(3);
        Assert.False(Guides.IsRunning);
        GameData.AddGold(1_000, default, isUpdate: true);
        UIManager.Instance.HideAllPopUp();
        UIGamePanel.Instance.ScrollToWorkshop(1, 0);
        game.Run(1);
        game.Tap("PlantItem/unlock");
        game.RunUntil(static () => FreeMoment.IsComing, 60, "The first disciple");
        game.Tap("UIMainPanel/battle");
        new Pupil(game).Learn(GuideType.UnlockSoldierManageGuide);
    }

    [Fact]
    public void ThePressThatEndsTheLessonOfStarsAlsoClosesThem()
    {
        using var game = Start(GuideType.EquipStarGuide);
        GameData.AddHorcrux(1000, default, isArms: true);
        game.Tap("UIMainPanel/battle");
        new Pupil(game).FollowTo(EquipStarGuide.Steps.Praise);
        game.Run(1);
        game.Tap(GuideView.MiddleOf(game.Find("UIUpStarBuffSurePop/sureBtn")!));
        game.Run(1);
        Assert.True(Guides.IsFinished(GuideType.EquipStarGuide));
        Assert.False(game.Shows("UIUpStarBuffSurePop"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverCanPayForAStarLearnsOfThemAndGetsOneFree(bool isArms)
    {
        using var game = Start(GuideType.EquipStarGuide);
        GameData.soliderEquipUpStar(GearPiece.OfKind(1, isArms).First().Key, isArms);
        var price = GearPiece.OfKind(2, isArms).First().StarPrice;
        GameData.AddHorcrux(price - 1, default, isArms);
        game.Tap("UIMainPanel/battle");
        Assert.False(Guides.IsRunning);

        GameData.AddHorcrux(1, default, isArms);
        game.Tap("UIMainPanel/battle");
        Assert.Equal(Enum.GetValues<EquipStarGuide.Steps>(), new Pupil(game).LearnBetweenKills<EquipStarGuide.Steps>());
        Assert.Equal([2, 2, 1], GearPiece.AllOwned(isArms).Select(piece => piece.Quality));
        Assert.Equal(price, GameData.GetHorcrux(isArms));
    }

    [Fact]
    public void TheStarsAreNotTaughtAgainSoonAfterTheStore()
    {
        using var game = Start(GuideType.EquipStarGuide);
        GameData.AddHorcrux(1000, default, isArms: true);
        GuideType[] later = [GuideType.UnlockTrickGuide, GuideType.UnlockForgeGuide, GuideType.UnlockMapGuide];
        var before = Player.GuideTypes.Except([GuideType.UnlockStoreGuide, .. later]);
        Player.GuideTypes = [.. before, GuideType.UnlockStoreGuide, .. later[..2]];
        game.Tap("UIMainPanel/battle");
        Assert.False(Guides.IsRunning);
        GameData.FinishGuide(later[2]);
        game.Tap("UIMainPanel/battle");
        Assert.True(Guides.Runs(GuideType.EquipStarGuide));
    }

    [Fact]
    public void WhoeverHasBoughtAStarIsNotTaughtHow()
    {
        using var game = Start(GuideType.EquipStarGuide);
        GameData.AddHorcrux(1000, default, isArms: true);
        UISoldierEquipUpStarPop.Open(GearPiece.OfKind(1, isArms: true).First());
        game.Run(1);
        game.Tap("UISoldierEquipUpStarPop/starUpBtn");
        UIManager.Instance.HideAllPopUp();
        game.Tap("UIMainPanel/battle");
        Assert.False(Guides.IsRunning);
    }
}
