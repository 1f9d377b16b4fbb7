/*
 * Checks the rules of the scene: when a component's moments come, how failures are contained, how
 * places are worked out, how routines wait and who gets a click. Each test builds a small tree
 * under the Root of a new App and drives it with Step. Recorder notes the moments it is called
 * for, in order, and can run an action within its step.
 */
using System.Collections;
using System.Numerics;
using Xunit;

namespace Shanmen.Engine.Tests;

public class SceneTests
{
    sealed class Recorder : Component
    {
        public readonly List<string> Moments = [];
        public Action? OnStep;

        protected override void Wake() => Moments.Add("wake");
        protected override void Enabled() => Moments.Add("enabled");
        protected override void Start() => Moments.Add("start");
        protected override void Step()
        {
            // Noted before the action runs, so a step that throws is recorded too.
            Moments.Add("step");
            OnStep?.Invoke();
        }
        protected override void LateStep() => Moments.Add("late");
        protected override void Disabled() => Moments.Add("disabled");
        protected override void Destroyed() => Moments.Add("destroyed");
    }

    static App NewApp() => new(new Content(""));

    [Fact]
    public void MomentsComeInOrder()
    {
        using var app = NewApp();
        var parent = app.Scene.Root.Add("parent");
        parent.Active = false;
        var part = parent.Add("child").Add<Recorder>();
        // Beneath an inactive parent the component is not even woken.
        Assert.Empty(part.Moments);
        parent.Active = true;
        Assert.Equal(["wake", "enabled"], part.Moments);
        app.Step(0.01);
        parent.Active = false;
        app.Step(0.01);
        parent.Active = true;
        app.Step(0.01);
        parent.Destroy();
        app.Step(0.01);
        // Wake and start come once in a life, while enabled and disabled follow each change of the
        // parent. The step taken while it is inactive adds nothing, and destroying an active node
        // disables it first.
        Assert.Equal(["wake", "enabled", "start", "step", "late", "disabled", "enabled", "step", "late", "disabled", "destroyed"],
            part.Moments);
        Assert.False(part.Alive);
    }

    [Fact]
    public void AFailingComponentStopsNobodyElse()
    {
        using var app = NewApp();
        var bad = app.Scene.Root.Add("bad").Add<Recorder>();
        bad.OnStep = () => throw new InvalidOperationException("broken");
        // Added after the failing one, so it is only reached if the exception is caught on the
        // way.
        var good = app.Scene.Root.Add("good").Add<Recorder>();
        app.Step(0.01);
        Assert.Contains("step", good.Moments);
        Assert.Contains(app.Log.Lines, line => line.Contains("Page/bad Recorder") && line.Contains("broken"));
    }

    [Fact]
    public void PlacesFollowAnchorsPivotsAndParents()
    {
        using var app = NewApp();
        var panel = app.Scene.Root.Add("panel");
        panel.SizeDelta = new(200, 100);
        panel.Position = new(50, 20);
        panel.Scale = new(2);
        var corner = panel.Add("corner");
        corner.AnchorMin = Vector2.One;
        corner.AnchorMax = Vector2.One;
        corner.Anchored = new(-10, -10);
        // Both anchors lie on the panel's upper right corner, (100, 50) from its middle; minus 10
        // each way gives (90, 40).
        Assert.Equal(new Vector2(90, 40), corner.Position);
        // The panel's scale counts for the child's place: 50 + 2 × 90 = 230 and 20 + 2 × 40 = 100.
        Assert.Equal(new Vector2(230, 100), corner.WorldPosition);
        corner.SetParent(app.Scene.Root, keepWorld: true);
        Assert.Equal(new Vector2(230, 100), corner.WorldPosition);

        var wide = panel.Add("wide");
        wide.AnchorMin = new(0, 0.5f);
        wide.AnchorMax = new(1, 0.5f);
        wide.SizeDelta = new(-20, 30);
        // The anchors span the panel's width of 200, to which SizeDelta adds -20. Vertically they
        // coincide, so 30 is the height itself.
        Assert.Equal(new Vector2(180, 30), wide.Size);
        // Scaled by 2, the width of 180 reaches 180 to each side of x = 50: 170 is inside, 190
        // outside.
        Assert.True(wide.Contains(new(50 + 170, 20)));
        Assert.False(wide.Contains(new(50 + 190, 20)));
    }

    [Fact]
    public void RoutinesWaitAndEndWithTheirNode()
    {
        using var app = NewApp();
        var part = app.Scene.Root.Add("node").Add<Recorder>();
        var log = new List<double>();
        IEnumerator Steps()
        {
            log.Add(app.Clock.Time);
            yield return 0.5f;
            log.Add(Math.Round(app.Clock.Time, 1));
            // A routine that yields another one waits for its end, here 0.3 seconds more.
            yield return Inner();
            log.Add(Math.Round(app.Clock.Time, 1));
            yield return 10f;
            log.Add(-1);
        }
        IEnumerator Inner() { yield return 0.3f; }
        part.Run(Steps());
        // One call covers a whole second, yet the routine must see the clock at about 0.5 and 0.8
        // on the way.
        app.Step(1);
        part.Node.Active = false;
        // Twenty seconds would be enough for the wait of ten, but the inactive node has ended the
        // routine, so -1 is not logged.
        app.Step(20);
        Assert.Equal([0, 0.5, 0.8], log, (a, b) => Math.Abs(a - b) < 0.11);
    }

    [Fact]
    public void OnlyTheTopmostGraphicIsClicked()
    {
        using var app = NewApp();
        var clicks = new List<string>();
        Button Make(string name, Vector2 at)
        {
            var node = app.Scene.Root.Add(name);
            node.SizeDelta = new(100, 100);
            node.Position = at;
            node.Add<TouchArea>();
            var button = node.Add<Button>();
            button.Clicked += () => clicks.Add(name);
            return button;
        }
        Make("below", default);
        // Reaches from 10 to 110 and the one below from -50 to 50, so both lie under x = 30 and
        // only the lower under -20.
        var above = Make("above", new(60, 0));
        void Press(Vector2 down, Vector2 up)
        {
            app.Input.Send(PointerPhase.Down, down);
            app.Input.Send(PointerPhase.Move, up);
            app.Input.Send(PointerPhase.Up, up);
            app.Step(0.01);
        }
        Press(new(30, 0), new(30, 0));
        Press(new(-20, 0), new(-20, 0));
        Press(new(30, 0), new(-30, 0)); // left the button before the release
        // A button that can't be used still holds off the touch: this press clicks neither.
        above.Interactable = false;
        Press(new(30, 0), new(30, 0));
        // Now the touch goes through to the button below, which gives the last click.
        above.Node.Touchable = false;
        Press(new(30, 0), new(30, 0));
        Assert.Equal(["above", "below", "below"], clicks);
    }
}
