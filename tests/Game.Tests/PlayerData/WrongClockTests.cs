using static Shanmen.Game.Tests.Shopper;

namespace Shanmen.Game.Tests;

/// <summary>For one start the machine's clock is wrong.</summary>
public sealed class WrongClockTests : TestsOnDisk
{
    static long Left(long end) => end - TimeUtil.GetTimeStamp();

    /// <summary>Uses what waits, lasts or belongs to a day.</summary>
    static void UseEverything()
    {
        GameData.YueKaVIP(isOpen: true);
        GameData.AddGetGoldDoubleTime(600);
        GameData.GetNewRankBuff(1, TimeUtil.Hour);
        GameData.FreeIngots.Add(IngotSection.FreeADay);
        GameData.RecordDate(BoxGetType.白银宝箱);
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_OpenBox), 3);
    }

    static void Restart(TestGame game, long secondsOff)
    {
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart(secondsOff: secondsOff);
        game.Run(1);
    }

    static long CardLeft => Left(GameData.MonthCardEnd);

    static long BuffLeft => Player.ArenaInfo.rankBuffList.TryGet(1) is { } buff ? Left(buff.getTime + buff.residueTime) : 0;

    static BoxOffer Silver => BoxOffer.All.ElementAt(1);

    /// <summary>Only what ends some hours too late stays as it is.</summary>
    [Theory]
    [InlineData(8 * TimeUtil.Hour, 8 * TimeUtil.Hour), InlineData(40 * TimeUtil.Day, 0)]
    public void WhatAClockThatWasAheadHasWrittenCountsAsNow(long ahead, long tooLate)
    {
        using var game = Enter(folder);
        Restart(game, ahead);
        UseEverything();
        Restart(game, -ahead);
        Assert.InRange(CardLeft, 1, GameData.MonthCardDays * TimeUtil.Day + tooLate);
        Assert.InRange(Left(Player.GetGoldDoubleTime), 1, GameData.LongestBoost + tooLate);
        Assert.InRange(BuffLeft, 1, TimeUtil.Hour + tooLate);
        Assert.InRange(Left(Silver.FreeAt), 1, TimeUtil.Day);
        Assert.Equal((IngotSection.FreeADay, 3), (GameData.FreeIngots.Value, Player.DayReward_OpenBox));

        game.Wait(TimeUtil.Day);
        GameData.RenewDailyTasks();
        Assert.Equal((0, 0), (GameData.FreeIngots.Value, Player.DayReward_OpenBox));
        Assert.True(Silver.IsBoxCanFreeGet);
        game.Wait((GameData.MonthCardDays - 1) * TimeUtil.Day + tooLate);
        Assert.False(GameData.HasMonthCard);
    }

    [Fact]
    public void ADateThatWasAheadCostsNoLaterDay()
    {
        using var game = Enter(folder);
        Restart(game, 30 * TimeUtil.Hour);
        Restart(game, -30 * TimeUtil.Hour);
        for (var day = 0; day < 3; day++)
        {
            GameData.FreeIngots.Add(IngotSection.FreeADay);
            Restart(game, TimeUtil.Day - TimeUtil.Minute);
            Assert.Equal(0, GameData.FreeIngots.Value);
        }
    }

    /// <summary>As on a machine with two systems. Waits may become shorter.</summary>
    [Theory]
    [InlineData(8), InlineData(20)]
    public void AClockThatIsHoursSlowForOneStartCostsNothing(int hours)
    {
        using var game = Enter(folder);
        UseEverything();
        GameData.AddSpeedUpTime(GameData.LongestBoost);
        GameData.GetNewRankBuff(2, TimeUtil.Day);
        long[] before = [CardLeft, Left(Player.SpeedUpTime), Left(Player.GetGoldDoubleTime), BuffLeft];
        Restart(game, -hours * TimeUtil.Hour);
        GameData.AddSpeedUpTime(60);
        Restart(game, hours * TimeUtil.Hour);
        long[] after = [CardLeft, Left(Player.SpeedUpTime), Left(Player.GetGoldDoubleTime), BuffLeft];
        Assert.All(before.Zip(after), static left => Assert.InRange(left.First - left.Second, 0, 10));
        Assert.Contains(2, Player.ArenaInfo.rankBuffList.Keys);
        Assert.True(Left(Silver.FreeAt) <= TimeUtil.Day);
    }

    [Theory]
    [InlineData(26 * TimeUtil.Hour), InlineData(2 * TimeUtil.Day), InlineData(2000 * TimeUtil.Day)]
    public void AClockThatIsBehindCostsNothing(long behind)
    {
        using var game = Enter(folder);
        UseEverything();
        game.Wait(100);
        var before = (CardLeft, Left(Player.GetGoldDoubleTime), BuffLeft, Left(Silver.FreeAt));
        Restart(game, -behind);
        Assert.True(GameData.HasMonthCard && GameData.IsGetGoldDouble() && BuffLeft > 0);
        // Bought by the wrong clock.
        GameData.GetNewRankBuff(2, TimeUtil.Hour);
        Restart(game, behind);
        var after = (CardLeft, Left(Player.GetGoldDoubleTime), BuffLeft, Left(Silver.FreeAt));
        Assert.InRange(before.CardLeft - after.CardLeft, 0, 10);
        Assert.InRange(before.Item2 - after.Item2, 0, 10);
        Assert.InRange(before.BuffLeft - after.BuffLeft, 0, 10);
        Assert.InRange(before.Item4 - after.Item4, 0, 10);
        Assert.Equal((IngotSection.FreeADay, 3), (GameData.FreeIngots.Value, Player.DayReward_OpenBox));
        Assert.Contains(2, Player.ArenaInfo.rankBuffList.Keys);
    }
}
