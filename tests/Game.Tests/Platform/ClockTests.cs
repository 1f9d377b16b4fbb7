namespace Shanmen.Game.Tests;

public class ClockTests
{
    /// <summary>However the clock is lost, and whenever: all stands still, and goes on where it stood.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheGameStandsWhileItsClockIsLost(bool silent)
    {
        using var game = new TestGame();
        var clock = game.App.Clock;
        var random = new Random(3);
        var ticks = 0;
        var found = 0;
        var began = clock.Time;
        game.App.Timers.AddTimeTask(() => ticks++, 0.1f, 0);
        EventSystem.Register(Const.Event_NetSucceed, _ => found++);
        for (var loss = 1; loss <= 6; loss++)
        {
            game.Run(random.NextDouble() * 12);
            if (silent) game.Network.Silent = true; else game.Network.Refuses = true;
            // Five seconds to the next question, ten until it is given up.
            game.RunUntil(() => game.Shows("UINetHintPop"), silent ? 15.1 : 5.1);

            var time = clock.Time;
            var stamp = TimeUtil.GetTimeStamp();
            var texts = new HashSet<string>();
            for (var i = 0; i < 50; i++)
            {
                texts.Add(game.Text("UINetHintPop/hint"));
                game.Run(0.5);
            }
            Assert.Equal((time, stamp), (clock.Time, TimeUtil.GetTimeStamp()));
            Assert.Equal(4, texts.Count);

            game.Network.Silent = game.Network.Refuses = false;
            if (loss % 2 == 0) game.Tap("UINetHintPop/shi");
            game.RunUntil(() => !game.Shows("UINetHintPop"), loss % 2 == 0 ? 0.1 : 5.1);
            Assert.Equal(loss, found);
            Assert.InRange(clock.Time - time, 0, 0.1);
            Assert.InRange(clock.UtcNow.ToUnixTimeSeconds() - TimeUtil.GetTimeStamp(), 0, 1);
        }
        Assert.InRange(ticks - (clock.Time - began) * 10, -2, 1);
        game.ClaimLostClock();
    }

    [Fact]
    public void AReturnIsToldWhenTheTimeIsRight()
    {
        using var game = TestGame.Quiet();
        var left = TimeUtil.GetTimeStamp();
        var heard = new List<(double Away, long Passed)>();
        game.App.FocusRegained += away => heard.Add((away, TimeUtil.GetTimeStamp() - left));
        game.App.LoseFocus();
        game.App.RegainFocus(3600);
        game.Run(0.1);
        Assert.Equal([(3600, 3600)], heard);

        game.Network.Refuses = true;
        game.App.RegainFocus(100);
        game.Run(3);
        Assert.Single(heard);
        game.Network.Refuses = false;
        game.Run(5);
        Assert.Equal(100, heard[1].Away);
        Assert.InRange(heard[1].Passed, 3700, 3710);
        game.ClaimLostClock();
    }

    [Theory]
    [InlineData(3600)]
    [InlineData(-8 * 3600)]
    public void AfterAJumpTheMachinesClockIsBelievedUntilAnyAnswerComes(int jump)
    {
        using var game = TestGame.Quiet();
        var left = TimeUtil.GetTimeStamp();
        var isTold = false;
        game.App.FocusRegained += _ => isTold = true;
        // The first question goes out on a line that the sleep has cut.
        game.Network.Silent = true;
        game.App.RegainFocus(jump);
        game.Run(1);
        Assert.Equal((jump, false), (TimeUtil.GetTimeStamp() - left, isTold));
        game.Network.Silent = false;
        game.Run(5);
        Assert.True(isTold);
        Assert.InRange(TimeUtil.GetTimeStamp() - left, jump + 5, jump + 7);
        game.Run(10);
        game.ClaimLostClock();
    }

    [Fact]
    public void AnAnswerThatWasUnderWayBeforeASleepDoesNotTellTheTimeAfterIt()
    {
        using var game = TestGame.Quiet();
        var line = new TaskCompletionSource();
        game.Network.Delay = line.Task;
        game.Run(6);
        game.Network.Silent = true;
        game.App.RegainFocus(TimeUtil.Hour);
        var back = TimeUtil.GetTimeStamp();
        line.SetResult();
        game.Run(1);
        Assert.InRange(TimeUtil.GetTimeStamp() - back, 0, 2);
    }

    [Theory]
    [InlineData(93784, false, TimeSeparator.Chinese, "1天02时03分04秒")]
    [InlineData(93784, true, TimeSeparator.English, "1d02h")]
    [InlineData(93784, true, TimeSeparator.Colon, "1:02")]
    [InlineData(86400, false, TimeSeparator.Chinese, "1天00时00分00秒")]
    [InlineData(7384, true, TimeSeparator.Chinese, "2时03分")]
    [InlineData(7384, false, TimeSeparator.Colon, "2:03:04")]
    [InlineData(60, true, TimeSeparator.Colon, "1:00")]
    [InlineData(59, true, TimeSeparator.English, "59s")]
    [InlineData(0, false, TimeSeparator.Colon, "0")]
    public void DurationsAreWritten(long seconds, bool cut, TimeSeparator separator, string text) =>
        Assert.Equal(text, TimeUtil.GetSecondToFormat(seconds, cut, separator));
}
