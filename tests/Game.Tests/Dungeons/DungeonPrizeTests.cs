using static Shanmen.Game.Tests.Travels;

namespace Shanmen.Game.Tests;

public class DungeonPrizeTests
{
    static int Tokens => Progress.EctypeGoodsCount.XiaKeLing;

    static int TokensIn(IEnumerable<Goods> goods) =>
        goods.Where(good => good is { Kind: GoodsKind.DungeonGoods, Parameter: (int)EctypeGoodsType.XiaKeLing })
            .Sum(good => (int)good.Count);

    static void ClearEasy(PlayerInfo _)
    {
        DungeonRun.RefreshRice();
        GameData.ChangeEctypePoint(EctypeLevel.Easy, DungeonRun.PlacesOf(0).Count);
    }

    [Fact]
    public void RationsGrowDearerWithinADayAndComeAnewAtMidnight()
    {
        using var game = AtTheGate(_ =>
        {
            DungeonRun.RefreshRice();
            Progress.EctypeRice = 9;
        });
        game.SetOut(0);
        Assert.False(DungeonRun.IsOn);
        foreach (var price in (int[])[50, 80, 100, 100]) Assert.Equal(price, Buy());
        Assert.Equal(89, Progress.EctypeRice);
        game.App.RegainFocus(TimeUtil.Day);
        game.Run(1.5);
        Assert.Equal("109", game.Text("UIEctypePanel/riceCountText"));
        Assert.Equal(50, Buy());

        int Buy()
        {
            var before = GameData.Diamond;
            game.TapWhenShown("UIProvisionsPop/buy");
            return before - GameData.Diamond;
        }
    }

    [Theory]
    [InlineData("", "UIEctypePanel/levelChests/DungeonPrize", "已领取", false)]
    [InlineData("dayRewordBtn", "UIEctypeRewordPop/chest", "今日已经领取完了", true)]
    [InlineData("", "dayBar/DungeonPrize", "已领取", true)]
    public void APrizeIsPaidOnceAndTheDailyOnesAgainTheNextDay(string opener, string prize, string refusal, bool isDaily)
    {
        using var game = AtTheGate(ClearEasy);
        var worth = TokensIn(opener != "" ? Prizes.DayChest(0).ToGoods()
            : isDaily ? [StaticData.Rows<EctypePointNumReward>()[0].ToGoods()] : Prizes.LevelChest(0, 0).ToGoods());
        if (opener != "") game.Tap("UIEctypePanel/" + opener);
        game.TapWhenShown(prize);
        game.TapWhenShown("UICongarGetPop/yesBtn");
        game.TapWhenShown(prize);
        Assert.Equal((worth, refusal), (Tokens, game.Toast));

        game.App.RegainFocus(TimeUtil.Day);
        game.Run(2);
        Assert.Equal(0, Progress.OccupyNum);
        Progress.OccupyNum = 1;
        game.Tap(prize);
        Assert.Equal(isDaily ? 2 * worth : worth, Tokens);
    }

    /// <summary>Not where the bar ends: rewards that were left behind lie further back.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void TheDayBarShowsTheNextRewardToTake(int taken)
    {
        using var game = AtTheGate(_ =>
        {
            DungeonRun.RefreshRice();
            Progress.OccupyNum = 16;
            foreach (var row in StaticData.Rows<EctypePointNumReward>().Take(taken)) Prizes.GetOccupyReward(row);
        });
        Assert.True(game.CanTap(game.Find("UIEctypePanel")!.Seek("rewardParent")!.Children[taken]));
    }

    /// <summary>The last point is won, and midnight finds the player on one of the pages that follow.</summary>
    [Theory]
    [InlineData("UIEctypePointResultPop", true)]
    [InlineData("UIEctypeResultPop", true)]
    [InlineData("UIEctypePointFinlshPop", true)]
    [InlineData("UIEctypePanel", false)]
    public void RewardsForWonPointsLapseAtMidnightUnlessWhatEndsTheRunHidesThem(string page, bool arePaid)
    {
        using var game = AtTheGate(static _ =>
        {
            AtSecondPoint(EctypeLevel.Easy, [5]);
            GameData.ChangeEctypePoint(EctypeLevel.Easy, DungeonRun.PlacesOf(0).Count - 1);
            GameData.SaveNewUnlockEctype(EctypeLevel.Easy);
        });
        game.EnterPoint();
        game.WinWaves();
        foreach (var (shown, button) in ((string, string)[])
            [("UIEctypePointResultPop", "winBtn"), ("UIEctypeResultPop", "winBtn"), ("UIEctypePointFinlshPop", "yesBtn")])
        {
            game.RunUntil(() => game.Shows(shown), 5, shown);
            if (shown == page) break;
            game.TapWhenShown($"{shown}/{button}");
        }
        var due = TokensIn(StaticData.Rows<EctypePointNumReward>().Where(static row => Prizes.StateOf(row) == PrizeState.Due)
            .Select(static row => row.ToGoods()));
        var before = Tokens;
        game.App.RegainFocus(TimeUtil.Day);
        game.Run(1);
        Assert.Equal((before + (arePaid ? due : 0), 0), (Tokens, Progress.OccupyNum));
        Assert.NotEqual(0, due);
    }

    [Fact]
    public void AWonHeroJoinsWithAllThatWasShownAndTheNextOneWaits()
    {
        using var game = AtTheGate(ClearEasy);
        var won = StaticData.Rows<EctypeHeroReward>()[0];
        var next = StaticData.Rows<EctypeHeroReward>()[1];
        game.Tap("UIEctypePanel/GetHeroBtn");
        Assert.Contains(won.HeroID, GameData.PlayerInfo.HeroListInfo.Keys);
        Assert.Equal(TokensIn(won.Reward.Zip(won.RewardNum, Rewards.OfDungeon)), Tokens);
        game.TapWhenShown("UIOpenHeroPop/skipBtn");
        game.TapWhenShown("UIGetNewHeroPop/yesBtn");
        Assert.Contains(DungeonRun.GetEctypeLevelStr(next.Grade - 1), game.Text("UIEctypePanel/ConditionTF"));
        Assert.False(game.Shows("UIEctypePanel/GetHeroBtn"));
    }

    [Fact]
    public void EachPrayerBringsAnotherFortuneAndNoneCountsWhileTheLightRises()
    {
        using var game = AtTheGate(static _ => GameData.YueKaVIP(isOpen: true));
        game.SetOut(0);
        game.RunUntil(() => game.Shows("UITurbulentBlessPop"), 3);
        var ingots = GameData.Diamond;
        for (var prayers = 1; prayers <= 8; prayers++)
        {
            var before = Progress.BlessType;
            game.Tap("UITurbulentBlessPop/ingotAgainPray");
            game.Tap("UITurbulentBlessPop/ingotAgainPray");
            game.Tap("UITurbulentBlessPop/againPray");
            game.Run(1.3);
            Assert.NotEqual(before, Progress.BlessType);
            Assert.Equal((prayers, ingots - 20 * prayers), (Progress.BlessCount, GameData.Diamond));
        }
    }
}
