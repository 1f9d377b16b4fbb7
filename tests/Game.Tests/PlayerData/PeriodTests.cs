namespace Shanmen.Game.Tests;

/// <summary>What renews, what is guaranteed, and what can be taken once.</summary>
public class PeriodTests
{
    static readonly EctypeMatchLevel normal = new() { ID = 2, IncludePoint = [1, 2, 3, 4, 5] };

    [Fact]
    public void BoughtForgeStonesGoBeyondTheLimitAndNoneGetLost()
    {
        using var content = new RowContent(new WorldLvInfo { Lv = 1, Exp = 5, Mineral_max = 100 },
            new WorldLvInfo { Lv = 2, Mineral_max = 120, Mineral_gift = 4, Mineral_w = 6 });
        GameData.SetForgeMaxStoneCount(100);
        Gain(98, GetForgeStoneType.Boss, 98);
        Gain(5, GetForgeStoneType.Boss, 100);
        Gain(5, GetForgeStoneType.Shop, 105);
        Gain(1, GetForgeStoneType.Boss, 105);

        // A bought batch of five shows its own limit; the stock is as large as ever.
        GameData.ChangeCanCreateStoneID(3, 5);
        GameData.SetForgeMaxStoneCount(5);
        GameData.UseForgeStone(15);
        Gain(3, GetForgeStoneType.Boss, 93);
        for (var i = 0; i < 5; i++) GameData.UseNowCanCreateStone();
        Assert.Equal(100, content.Player.ForgeMaxStoneCount);

        GameData.AddExp(5);
        Assert.Equal((97, 120, 6, 6),
            (content.Player.ForgeStoneCount, content.Player.ForgeMaxStoneCount, content.Player.ForgePlantCount,
                content.Player.ForgePlantList.Count));

        void Gain(int count, GetForgeStoneType source, int left)
        {
            GameData.AddForgeStoneCount(count, source);
            Assert.Equal(left, content.Player.ForgeStoneCount);
        }
    }

    [Fact]
    public void ADungeonRunEndsWithItsLastPoint()
    {
        using var content = new RowContent(normal);
        var dungeons = content.Player.EctypeData;
        GameData.ChangeEctypeState((int)EctypeLevel.Normal);
        for (var point = 1; point <= 4; point++) GameData.ChangeEctypePoint(EctypeLevel.Normal, point);
        GameData.FixedOldPlayerBugs();
        Assert.Equal((1, 4, false), (dungeons.EctypeDoingLevel, dungeons.EctypeMaxPoint[EctypeLevel.Normal], dungeons.FinishEctype[1]));

        GameData.RefreshEctypeData(EctypeLevel.Normal);
        GameData.ChangeEctypeState((int)EctypeLevel.Normal);
        GameData.ChangeEctypePoint(EctypeLevel.Normal, 1);
        Assert.Equal(4, dungeons.EctypeMaxPoint[EctypeLevel.Normal]);
        GameData.ChangeEctypePoint(EctypeLevel.Normal, 5);
        Assert.Equal((-1, 0, 5, true),
            (dungeons.EctypeDoingLevel, dungeons.EctypeFinlshPoint[EctypeLevel.Normal], dungeons.EctypeMaxPoint[EctypeLevel.Normal],
                dungeons.FinishEctype[1]));

        // As an early version could leave it.
        dungeons.EctypeDoingLevel = 1;
        dungeons.EctypeFinlshPoint[EctypeLevel.Normal] = 5;
        GameData.FixedOldPlayerBugs();
        Assert.Equal(-1, dungeons.EctypeDoingLevel);
    }

    [Fact]
    public void APointRewardIsPaidOnceADay()
    {
        using var content = new RowContent(normal);
        var reward = new EctypePointNumReward { Grade = 2, Stage = 1, RewardType = 3, RewardNum = 50 };
        Assert.False(GameData.GetEctypePointReward(reward));
        for (var day = 1; day <= 2; day++)
        {
            GameData.ChangeEctypePoint(EctypeLevel.Normal, 1);
            Assert.True(GameData.GetEctypePointReward(reward));
            Assert.False(GameData.GetEctypePointReward(reward));
            Assert.Equal(50 * day, content.Player.EctypeData.EctypeGoodsCount.JuanZhou);
            GameData.ResetEctypeOccupyRecord();
        }
    }

    [Fact]
    public void ALimitedPoolFeaturesTheBestHeroesAndTwoKinds()
    {
        using var content = new RowContent(new HeroInfo { ID = 1, Rarity = 2 }, new HeroInfo { ID = 2, Rarity = 3 },
            new HeroInfo { ID = 3, Rarity = 3 });
        var player = content.Player;
        foreach (var (key, kind) in new[] { (1, 2), (6, 2), (11, 2), (16, 5) })
            player.soldierWeaponList.Add(key, new() { soldierID = kind });
        var heroes = new HashSet<int>();
        for (var i = 0; i < 50; i++)
        {
            GameData.RefreshLimit();
            heroes.Add(player.LimitHero);
            Assert.Equal([2, 5], new[] { player.LimitSoldier1, player.LimitSoldier2 }.Order());
        }
        Assert.Equal([2, 3], heroes.Order());

        player.soldierWeaponList.Remove(16);
        player.LimitSoldier2 = 0;
        GameData.RefreshLimit();
        Assert.Equal((2, 2), (player.LimitSoldier1, player.LimitSoldier2));
    }

    /// <summary>Each kind of draw comes nearer to its guarantee alone; a success sets back its own count and the common one.</summary>
    [Fact]
    public void DrawsCountUpToTheirGuarantee()
    {
        using var content = new RowContent();
        for (var i = 0; i < 3; i++) GameData.RecordGetHeroCount(GetHeroType.yingxiong);
        GameData.RecordGetHeroCount(GetHeroType.haojie);
        Expect(1, 3, 4);
        GameData.RecordGetHeroCount(GetHeroType.yingxiong, bingo: true);
        Expect(1, 0, 0);

        void Expect(int haojie, int yingxiong, int both) =>
            Assert.Equal((haojie, yingxiong, both),
                (content.Player.GetHeroHaoJieCount, content.Player.GetHeroYingXiongCount, content.Player.GetHeroCount));
    }

    /// <summary>A buff that is bought again after it ran out lasts its whole time.</summary>
    [Fact]
    public void ABuffIsProlongedOnlyWhileItHolds()
    {
        using var content = new RowContent();
        var buffs = content.Player.ArenaInfo.rankBuffList;
        GameData.GetNewRankBuff(1, 60);
        GameData.GetNewRankBuff(1, 60);
        Assert.Equal(120, Left());
        content.App.RegainFocus(500);
        GameData.GetNewRankBuff(1, 60);
        Assert.Equal(60, Left());

        long Left() => buffs[1].getTime + buffs[1].residueTime - TimeUtil.GetTimeStamp();
    }
}
