using System.Numerics;
using Xunit;

namespace Shanmen.Engine.Tests;

public sealed class DragTests : IDisposable
{
    readonly App app = new(new Content(""));
    readonly List<string> notices = [];
    readonly Node area;

    public DragTests()
    {
        area = app.Scene.Root.Add("area");
        area.Size = new(400);
        area.Add<TouchArea>();
    }

    public void Dispose() => app.Dispose();

    void Pointer(PointerPhase phase, float x)
    {
        app.Input.Send(phase, new Vector2(x, 0));
        app.Step(1 / 60.0);
    }

    [Theory]
    [InlineData("nothing", "began 0, moved 50, moved 60, dropped 60")]
    [InlineData("another window", "began 0, moved 50, cancelled")]
    [InlineData("minimised", "began 0, moved 50, cancelled, saved")]
    [InlineData("hidden", "began 0, moved 50, cancelled")]
    public void ADragEndsExactlyOnce(string interruption, string expected)
    {
        var stone = area.Add<Draggable>();
        stone.Began += at => notices.Add($"began {at.X}");
        stone.Moved += at => notices.Add($"moved {at.X}");
        stone.Dropped += at => notices.Add($"dropped {at.X}");
        stone.Cancelled += () => notices.Add("cancelled");
        app.FocusLost += () => notices.Add("saved");

        Pointer(PointerPhase.Down, 0);
        Pointer(PointerPhase.Move, 50);
        if (interruption == "another window") Pointer(PointerPhase.Cancel, 50);
        if (interruption == "minimised") app.LoseFocus();
        area.Active = interruption != "hidden";
        app.Step(0.1);
        area.Active = true;
        Pointer(PointerPhase.Move, 60);
        Pointer(PointerPhase.Up, 60);
        Assert.Equal(expected, string.Join(", ", notices));
    }

    [Theory]
    [InlineData(120, "", 30)]
    [InlineData(121, "-1", 151)]
    [InlineData(-121, "1", -91)]
    public void ASwipeStepsOnceOrSlidesBack(float way, string steps, float followerEndsAt)
    {
        var swipe = area.Add<Swipe>();
        swipe.Follower = area.Add("hero");
        swipe.Follower.X = 30;
        swipe.Swiped += step => notices.Add($"{step}");

        Pointer(PointerPhase.Down, 0);
        Pointer(PointerPhase.Move, way);
        Assert.Equal(30 + way, swipe.Follower.X);
        Pointer(PointerPhase.Move, -way);
        Pointer(PointerPhase.Up, -way);
        app.Step(0.3);
        Assert.Equal((steps, followerEndsAt), (string.Join(", ", notices), swipe.Follower.X));
    }
}
