namespace Shanmen.Game.Tests;

public class RollTests
{
    static PlayerInfo Player => GameData.PlayerInfo;

    static int RarityOf(int hero) => StaticData.GetInfo<HeroInfo>(hero)!.Rarity;

    [Theory]
    [InlineData(0, 1, 0), InlineData(49, 1, 0), InlineData(50, 1, 1), InlineData(51, 2, 1), InlineData(80, 2, 1), InlineData(81, 3, 2)]
    [InlineData(96, 4, 3), InlineData(100, 4, 3)]
    public void ARollFallsIntoItsShare(int roll, int quality, int rarity)
    {
        Assert.Equal(quality, GearRolls.Quality(new() { Pr_1 = 50, Pr_2 = 30, Pr_3 = 15, Pr_4 = 5 }, roll));
        Assert.Equal(rarity, HeroRolls.Rarity(new() { Pr_1 = 50, Pr_2 = 30, Pr_3 = 15, Pr_4 = 5 }, roll));
    }

    [Fact]
    public void TheFiftiethBoxIsTheBestOnlyInTheStore()
    {
        using var game = TestGame.Quiet();
        GameData.UpgradePlant(1);
        Player.HJBoxCount = 49;
        Assert.Equal((1, 50), (GearRolls.GetRandomEquip(BoxGetType.黄金宝箱, BoxSourceType.Map).Quality, Player.HJBoxCount));
        Player.HJBoxCount = 49;
        var sure = GearRolls.GetRandomEquip(BoxGetType.黄金宝箱, BoxSourceType.Shop);
        Assert.Equal((GearRolls.Row(BoxGetType.黄金宝箱).High, 0), (Qualities.Word(sure.Quality), Player.HJBoxCount));
    }

    [Fact]
    public void ABoxHoldsGearOfKindsThatHaveAWeaponOrOfItsFeaturedKind()
    {
        using var game = TestGame.Quiet();
        Assert.NotEqual(0, GearRolls.GetRandomEquip(BoxGetType.青铜宝箱, BoxSourceType.Shop).Key);
        GameData.UpgradePlant(1);
        GameData.UpgradePlant(2);
        Player.BoxLimitSoldiers = [1, 6, 1];
        IEnumerable<int> Kinds(BoxGetType type) =>
            Enumerable.Range(0, 40).Select(_ => GearRolls.GetRandomEquip(type, BoxSourceType.Shop).Row.SoldierID).Distinct().Order();
        Assert.Equal([1, 2], Kinds(BoxGetType.白银宝箱));
        Assert.Equal([6], Kinds(BoxGetType.白银限定宝箱));
    }

    [Fact]
    public void TheLotAfterTheMinimumIsSureWhateverCameBefore()
    {
        using var game = TestGame.Quiet();
        var minimum = HeroRolls.Row(GetHeroType.yingxiong).Minimum;
        var lucky = 0;
        for (var round = 0; round < 10; round++)
        {
            lucky += Enumerable.Range(0, minimum).Count(_ => RarityOf(HeroRolls.GetRandomEquip(GetHeroType.yingxiong)) == Rarities.SSR);
            Assert.Equal(minimum, Player.GetHeroCount);
            Assert.Equal((Rarities.SSR, 0), (RarityOf(HeroRolls.GetRandomEquip(GetHeroType.yingxiong)), Player.GetHeroCount));
        }
        Assert.NotEqual(0, lucky);
    }

    [Fact]
    public void TheFirstHitsOfTheLimitedPoolAreWhatItFeatures()
    {
        for (var seed = 1; seed <= 8; seed++)
        {
            using var game = new TestGame(seed: seed, scene: "QuietScene");
            for (var kind = 1; kind <= 6; kind++) GameData.UpgradePlant(kind);
            GameData.RefreshLimit();
            var heroes = Enumerable.Range(0, 9).SelectMany(_ => HeroRolls.HeroTenGetRandom(isLimit: true));
            Assert.Equal(Player.LimitHero, heroes.First(hero => RarityOf(hero) == Rarities.SSR));
            var pieces = Enumerable.Range(0, 9).SelectMany(_ => GearRolls.EquipTenGetRandom(isLimit: true));
            Assert.Contains(pieces.First(piece => piece.Quality == 4).Row.SoldierID, new[] { Player.LimitSoldier1, Player.LimitSoldier2 });
        }
    }
}
