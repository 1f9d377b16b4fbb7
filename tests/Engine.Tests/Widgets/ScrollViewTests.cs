using System.Numerics;
using Xunit;

namespace Shanmen.Engine.Tests;

public sealed class ScrollViewTests : IDisposable
{
    readonly App app = new(new Content(""));
    readonly ScrollView view;
    readonly List<Vector2> notices = [];

    public ScrollViewTests()
    {
        view = Make(app.Scene.Root, new(300, 400), new(300, 1400));
        view.Changed += notices.Add;
        Run(0.1);
    }

    static ScrollView Make(Node parent, Vector2 size, Vector2 content)
    {
        var node = parent.Add("view");
        node.Size = size;
        var inner = node.Add("content");
        inner.AnchorMin = new(0, 1);
        inner.AnchorMax = new(0, 1);
        inner.Pivot = new(0, 1);
        inner.Size = content;
        return node.Add<ScrollView>();
    }

    void Run(double seconds)
    {
        for (var left = seconds; left > 1e-6; left -= 1 / 60.0) app.Step(1 / 60.0);
    }

    void Drag(Vector2 from, Vector2 way, int steps, bool release = true)
    {
        app.Input.Send(PointerPhase.Down, from);
        for (var i = 1; i <= steps; i++)
        {
            app.Input.Send(PointerPhase.Move, from + way * i / steps);
            app.Step(1 / 60.0);
        }
        if (release) app.Input.Send(PointerPhase.Up, from + way);
        app.Step(1 / 60.0);
    }

    [Theory]
    [InlineData(ScrollEnds.Elastic, 7, 550)]
    [InlineData(ScrollEnds.Elastic, 13, 1000)]
    [InlineData(ScrollEnds.Open, 13, 1150)]
    public void AnEntryComesToTheMiddleAsFarAsTheEndsAllow(ScrollEnds ends, int entry, float offset)
    {
        view.Ends = ends;
        view.Content.Add(new Stack { Direction = Direction.Down, Spacing = default, Hug = true });
        for (var i = 0; i < 14; i++) view.Content.Add("entry").Size = new(300, 100);
        // As in a panel that is only beginning to pop in.
        view.Node.Scale = Vector2.Zero;
        view.ScrollTo(view.Content.Children[entry]);
        Assert.Equal(new(0, offset), view.Offset);

        view.Node.Scale = Vector2.One;
        view.MoveTo(default);
        view.GlideTo(view.Content.Children[entry], 1);
        Run(1.5);
        Assert.Equal(offset, view.Offset.Y, 1);

        var back = view.GlideTo(view.Content.Children[0], 1);
        Drag(new(0, 0), new(0, -20), 2);
        Assert.True(back.Done);
    }

    [Fact]
    public void AThrownPageGlidesAndAHeldOneStands()
    {
        Drag(new(0, -100), new(0, 200), 10);
        Assert.InRange(view.Offset.Y, 201, 240);
        Run(2);
        Assert.InRange(view.Offset.Y, 300, 999);
        Assert.Equal(1 - view.Offset.Y / 1000, view.VerticalPosition, 4);
        Assert.Equal(view.VerticalPosition, notices[^1].Y);

        view.VerticalPosition = 0.5f;
        Drag(new(0, 0), new(0, -100), 10, release: false);
        Run(0.5);
        app.Input.Send(PointerPhase.Up, new(0, -100));
        Run(1);
        Assert.InRange(view.Offset.Y, 399, 401);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HeldInTheMiddleOfAThrowOrADragItStandsUntilItIsLetGo(bool release)
    {
        Drag(new(0, -100), new(0, 200), 10, release);
        view.Held = true;
        var at = view.Offset;
        app.Input.Send(PointerPhase.Move, new(0, 180));
        Run(1);
        app.Input.Send(PointerPhase.Up, new(0, 180));
        Drag(new(0, -100), new(0, 200), 3);
        app.Input.Send(PointerPhase.Wheel, default, -1);
        Run(1);
        Assert.Equal(at, view.Offset);

        view.Held = false;
        app.Input.Send(PointerPhase.Wheel, default, -1);
        Run(1);
        Assert.NotEqual(at, view.Offset);
    }

    [Fact]
    public void TheEndsGiveWayAndSpringBack()
    {
        Drag(new(0, 100), new(0, -300), 10, release: false);
        Assert.InRange(view.Offset.Y, -133, -60);
        app.Input.Send(PointerPhase.Up, new(0, -200));
        Run(1);
        Assert.Equal(0, view.Offset.Y);

        view.Ends = ScrollEnds.Hard;
        Drag(new(0, 100), new(0, -300), 10);
        Assert.Equal(0, view.Offset.Y);
    }

    [Fact]
    public void CodeMovesTheContentWhateverThePlayerMay()
    {
        view.Vertical = false;
        Drag(new(0, -100), new(0, 200), 5);
        app.Input.Send(PointerPhase.Wheel, default, -1);
        Run(0.5);
        Assert.Equal(0, view.Offset.Y);
        view.Content.MoveAnchoredTo(new(0, 600), 0.25f);
        Run(0.5);
        Assert.Equal(600, view.Offset.Y, 2);
        Assert.Equal(0.4f, notices[^1].Y, 3);
    }

    [Fact]
    public void AStripInAPageTakesOnlySidewaysDragsAndNoWheel()
    {
        var strip = Make(view.Content, new(300, 1400), new(900, 1400));
        strip.Vertical = false;
        strip.Horizontal = true;
        strip.Node.Position = new(150, -700);
        Drag(default, new(-80, 10), 5, release: false);
        Assert.Equal((80, 0), (strip.Offset.X, view.Offset.Y));
        app.Input.Send(PointerPhase.Up, default);
        strip.MoveTo(default);
        Drag(default, new(5, 80), 5, release: false);
        Assert.Equal((0, 80), (strip.Offset.X, view.Offset.Y));
        app.Input.Send(PointerPhase.Up, default);
        view.MoveTo(default);
        app.Input.Send(PointerPhase.Wheel, default, -1);
        Run(1);
        Assert.Equal((0, 120), (strip.Offset.X, view.Offset.Y));
    }

    [Fact]
    public void AListNarrowerThanItsViewStaysInItsMiddle()
    {
        var list = Make(app.Scene.Root, new(300, 400), new(280, 1400));
        list.Content.AnchorMin = list.Content.AnchorMax = new(0.5f, 1);
        list.Content.Pivot = new(0.5f, 1);
        app.Input.Send(PointerPhase.Wheel, default, -1);
        Run(1);
        Assert.True(list.Offset.Y > 0);
        list.VerticalPosition = 0;
        Assert.Equal(-10, list.Offset.X);
    }

    [Fact]
    public void APartPinnedBesideTheContentStillScrollsIt()
    {
        var field = view.Content.Add("field");
        field.AnchorMin = new(0.5f, 1);
        field.AnchorMax = new(0.5f, 1);
        field.Size = new(300, 200);
        field.Anchored = new(0, -100);
        field.Add<TouchArea>();
        var panel = view.Node.Add("panel");
        // As soon as it would leave the view it stays at its edge.
        view.Changed += _ => field.SetParent(view.Offset.Y > 100 ? panel : view.Content, keepWorld: true);
        Drag(new(0, 50), new(0, 90), 9, release: false);
        Assert.Same(view.Content, field.Parent);
        app.Input.Send(PointerPhase.Move, new(0, 170));
        app.Step(1 / 60.0);
        var pinned = field.WorldPosition;
        Assert.Same(panel, field.Parent);
        app.Input.Send(PointerPhase.Up, new(0, 170));
        view.MoveTo(view.Offset);
        Drag(new(0, 150), new(0, 100), 10);
        Assert.Equal(pinned, field.WorldPosition);
        Assert.InRange(view.Offset.Y, 219, 260);
    }

    public void Dispose() => app.Dispose();
}
