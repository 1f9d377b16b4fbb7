using System.Numerics;
using Xunit;

namespace Shanmen.Engine.Tests;

public class TimeTests
{
    readonly App app = new(new Content(""));

    [Fact]
    public void ATaskMayDeleteItselfAndItsNeighbourAndFail()
    {
        var runs = new List<string>();
        var (self, neighbour) = (0, 0);
        self = app.Timers.AddTimeTask(() =>
        {
            runs.Add("self");
            Assert.True(app.Timers.DeleteTimeTask(self));
            app.Timers.DeleteTimeTask(neighbour);
            app.Timers.AddTimeTask(() => runs.Add("new"), 0);
            throw new InvalidOperationException();
        }, 0.01f, 0);
        neighbour = app.Timers.AddTimeTask(() => runs.Add("neighbour"), 0.01f);
        app.Timers.AddTimeTask(() => runs.Add("last"), 0.01f);
        app.Step(0.02);
        Assert.Equal(["self", "last"], runs);
        app.Step(0.02);
        Assert.Equal(["self", "last", "new"], runs);
        Assert.Equal(0, app.Timers.Count);
    }

    [Fact]
    public void GameTimeStandsStillAndRealTimeGoesOn()
    {
        var game = 0;
        var real = 0;
        var catchingUp = 0;
        app.Timers.AddTimeTask(() => game++, 1, 3);
        app.Timers.AddTimeTask(() => real++, 1, -1, isRealtime: true);
        app.Clock.SetSpeed("server", 0);
        app.Clock.SetSpeed("slow", 0.5);
        app.Step(5.01);
        Assert.Equal((0, 5), (game, real));
        app.Clock.SetSpeed("server", 1);
        app.Step(4.01);
        Assert.Equal(2, game);
        app.Timers.AddTimeTask(() => catchingUp++, 1, 0, timeUnit: PETimeUnity.Millisecond);
        for (var i = 0; i < 10; i++) app.Step(0.05);
        Assert.Equal(10, catchingUp); // once a frame, however far behind
    }

    [Fact]
    public void TweensRepeatReturnAddUpAndBlend()
    {
        var node = app.Scene.Root.Add("node");
        node.MoveXTo(10, 1).SetEase(Ease.Linear).Repeat(2, Loop.Return);
        app.Step(1.5);
        Assert.Equal(5, node.X, 1);
        app.Step(1);
        Assert.Equal(0, node.X, 3);

        node.TurnBy(90, 1).SetEase(Ease.Linear).Endless(Loop.Add);
        app.Step(5.5);
        Assert.Equal(495, node.Rotation, 1);
        node.KillTweens();

        node.MoveBy(new Vector2(10, 0), 1).SetEase(Ease.Linear);
        node.MoveBy(new Vector2(0, 20), 0.5f).Repeat(0);
        node.MoveBy(new Vector2(5, 6), 0.5f).Delay(0.2f);
        app.Step(2);
        Assert.Equal(new Vector2(15, 6), new Vector2(MathF.Round(node.X, 3), MathF.Round(node.Y, 3)));
        Assert.Equal(0, app.Tweens.Count);
    }

    [Fact]
    public void ASequenceRunsItsEntriesInTimeAndAgain()
    {
        var node = app.Scene.Root.Add("node");
        var calls = new List<string>();
        var sequence = node.Sequence()
            .Append(node.MoveXTo(10, 0.5f))
            .Join(node.MoveYTo(4, 0.25f))
            .Call(() => calls.Add($"{node.X:0},{node.Y:0}"))
            .Wait(0.5f)
            .Append(node.MoveXTo(0, 0.5f));
        sequence.OnComplete(() => calls.Add("end"));
        app.Step(0.7);
        Assert.Equal(["10,4"], calls);
        app.Step(1);
        Assert.Equal(["10,4", "end"], calls);
        Assert.Equal(0, node.X);
        sequence.Restart();
        app.Step(2);
        Assert.Equal(4, calls.Count);
    }

    [Fact]
    public void LongAwayIsNoPlay()
    {
        double? told = null;
        app.FocusRegained += seconds => told = seconds;
        var before = app.Clock.UtcNow;
        app.LoseFocus();
        app.RegainFocus(3600);
        Assert.Equal(3600, told);
        Assert.Equal(3600, (app.Clock.UtcNow - before).TotalSeconds, 3);
        Assert.Equal(0, app.Clock.Time);
    }
}
