namespace Shanmen.Game.Tests;

public sealed class HeroTutorialTests : TestsOnDisk
{
    static PlayerInfo Player => GameData.PlayerInfo;

    static int Stars(int hero) => Player.HeroListInfo[hero].starLevel;

    [Theory]
    [InlineData(3, 4, 1)]
    [InlineData(5, 5, 2)]
    public void TheLevelCapLeadsToOneFreeStarWhereverTheGameIsKilled(int starsOfFive, int thenFive, int thenShown)
    {
        using var game = HeroGame.Open(player =>
        {
            player.GuideTypes.Remove(GuideType.HeroStarGuide);
            player.nowHeroID = [10, 0, 0];
            player.HeroListInfo[10].Grade = StaticData.GetHeroMaxLevel(10, 0) - 1;
            player.HeroListInfo[5].starLevel = starsOfFive;
        }, folder);
        var fragments = Player.HeroUpStarDebris.ToArray();
        game.Press("UIHeroPanel/heroLevelUpBtn");
        game.Press("UIHeroTrickInfoPop/useBtn");
        Assert.Equal([0, 1, 2, 3], new Pupil(game).LearnBetweenKills(GuideType.HeroStarGuide));
        Assert.Equal((thenFive, thenShown), (Stars(5), Stars(10)));
        Assert.Equal(fragments, Player.HeroUpStarDebris);
    }

    [Fact]
    public void TheFirstLookAtStarsBeginsWithTheSecondTipAndEndsOnTheHeroScreen()
    {
        using var game = HeroGame.Open(static player => player.GuideTypes.Remove(GuideType.HeroStarGuide));
        game.Press("UIHeroPanel/heroStarUpBtn");
        Assert.StartsWith("升星前后", game.Text("UIGuidePanel/tipText"));
        new Pupil(game).Learn(GuideType.HeroStarGuide);
        Assert.Equal((4, false), (Stars(5), game.Shows("UIHeroStarUpPop")));
    }
}
