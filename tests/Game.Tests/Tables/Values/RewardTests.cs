using System.Globalization;
using System.Numerics;

namespace Shanmen.Game.Tests;

public class RewardTests
{
    [Theory]
    [InlineData(0, 1, 50)]
    [InlineData(2500, 1, 62)]
    [InlineData(2500, 2, 124)]
    [InlineData(2500, 3, 186)]
    public void AKillPaysWithBonusAndBoost(int bonus, int boost, int gold) =>
        Assert.Equal(gold, KillRewards.GetEnemyGold(1, 1, bonus, boost));

    /// <summary>Where single precision ended long before.</summary>
    [Fact]
    public void HoweverHighTheLevelTheGoldIsAWholeNumber()
    {
        var gold = KillRewards.GetEnemyGold(2000, 1.3, 2500, 3);
        Assert.InRange(BigInteger.Log10(gold), 126, 127);
        Assert.Matches("^[0-9.]{5}[A-Z]{2}$", Tools.ToFormat(gold));
    }

    [Fact]
    public void GoldIsPaidInSharesWithBondAndHeroes()
    {
        using var content = new RowContent(new JiBanList { ID = 1, BuffType = 111, parameter1 = "2" });
        Assert.Equal(31, KillRewards.GoldPaid(62, 50.9f));

        StaticData.heroPuGongAndBeiDongBuff.EWaiTongQian = 10;
        content.Player.UnLockJibanList.Add(1);
        Assert.Equal(220, KillRewards.GoldPaid(100));
    }

    [Fact]
    public void BossesPayBooksByLevel()
    {
        using var content = new RowContent(new HeroExpBookOut { ID = 1, MaxLevel = 10, OutFloor = 3, OutLimit = 4 },
            new HeroExpBookOut { ID = 2, MaxLevel = 20, OutFloor = 5, OutLimit = 8 });

        Assert.Equal(3, KillRewards.GetBossDieReward(9));
        Assert.Equal([5, 6, 7], Enumerable.Range(0, 100).Select(_ => KillRewards.GetBossDieReward(10)).Distinct().Order());
        Assert.Equal(2, KillRewards.GetBossDieReward(20));
    }

    [Theory]
    [InlineData("易筋经", 9, 11, 375)]
    [InlineData("易筋经", 99, 377, 144150)]
    [InlineData("易筋经", 10, 12, 412)]
    [InlineData("铁布衫", 0, 1, 50)]
    [InlineData("飞龙探云手", 49, 208, 37950)]
    [InlineData("天山折梅手", 3, 400, 40)]
    [InlineData("化功大法", 3, 41500, 4)]
    [InlineData("左右互博术", 9, 11550, 100)]
    [InlineData("紫霞神功", 0, 600, 20)]
    public void ManualsCostAndGiveByTheirCurves(string name, int level, int cost, int total)
    {
        using var content = new RowContent(new TrainList { TrainID = 7, Initial_up = 1 }, new TrainList { TrainID = 8, Initial_up = 0.1f },
            new TrainList { TrainID = 9, Initial_up = 0.2f });

        Assert.Equal(cost, ManualValues.MedalArith(name, level));
        Assert.Equal(total, ManualValues.BuffNumArith(name, level + 1, ManualValues.Phase(level + 1)));
    }

    [Fact]
    public void TwoManualsHaveTotalsWithDecimals()
    {
        using var content = new RowContent(new TrainList { TrainID = 5, Initial_up = 0.05f });

        Assert.Equal(0.15f, ManualValues.BuffNumArithFloat("嫁衣神功", 3), 1e-6f);
        Assert.Equal(65, ManualValues.BuffNumArithFloat("北冥神功", 10));
    }

    [Theory]
    [InlineData(1, "26", 0)]
    [InlineData(50, "28210", 32)]
    [InlineData(60, "114244", 53)]
    [InlineData(99, null, 206)]
    [InlineData(100, null, 281)]
    [InlineData(300, null, 5369)]
    public void ARetreatIsWorthItsLevel(int level, string? gold, int medals)
    {
        var offer = RetreatRewards.GoldMedalNum(level);

        Assert.Equal(medals, offer.Medals);
        if (gold != null) Assert.Equal(BigInteger.Parse(gold, CultureInfo.InvariantCulture), offer.Gold);
    }

    [Fact]
    public void ManualTreasuresHeroesAndBondRaiseARetreat()
    {
        using var content = new RowContent(new TreasureInfo { ID = 5 }, new TreasureInfo { ID = 6 },
            new UpTreasureInfo { ID = "5_1", Effect = 10 }, new UpTreasureInfo { ID = "6_1", Effect = 20 },
            new JiBanList { ID = 1, BuffType = 110, parameter1 = "50%" });
        Assert.Equal((53, 10, 63), RetreatRewards.Paid(RetreatRewards.AdvancedMedals(53), advanced: true));
        Assert.Equal(63, RetreatRewards.AdvancedMedalsShown(53));

        content.Player.TrainBuff.buff_SHJD = "50";
        content.Player.TreasureData = new() { TreasureInfo = { [5] = new() { Id = 5, Level = 1 }, [6] = new() { Id = 6, Level = 1 } } };
        Assert.Equal((33852, 48), RetreatRewards.Offer(50));
        Assert.Equal(309, RetreatRewards.Offer(99).Medals);

        StaticData.heroPuGongAndBeiDongBuff.EWaiYuanQi = 10;
        content.Player.UnLockJibanList.Add(1);
        Assert.Equal(110, RetreatRewards.AdvancedMedals(100));
        Assert.Equal((110, 0, 165), RetreatRewards.Paid(100, advanced: false));
    }
}
