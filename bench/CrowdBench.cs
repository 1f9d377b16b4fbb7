/*
 * Builds its scene node by node and measures it twice: the step alone, then the step with movement
 * and drawing. Both runs follow 600 unmeasured frames, so they show steady work and not the first
 * making of poses. Run is an iterator, so the app and the easel live until the caller has taken
 * the last figure.
 */
using System.Numerics;
using Shanmen.Engine;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>Sixty disciples run about among labels, at the size of the page.</summary>
static class CrowdBench
{
    public static IEnumerable<Figure> Run()
    {
        using var app = new App(GameStart.LoadContent(), new AppOptions { Seed = 1 });
        var figures = new List<Engine.Figure>();
        for (var i = 0; i < 60; i++)
        {
            var node = app.Scene.Root.Add("disciple");
            // Ten stand in a row: number 23 gets x = 3 * 70 - 330 = -120 and y = 2 * 60 = 120.
            node.Position = new Vector2(i % 10 * 70 - 330, i / 10 * 60);
            var figure = node.Add<Engine.Figure>();
            figure.Drawing = $"soldier-{i % 8 + 1}";
            figure.Play(i % 3 == 0 ? "Attack" : "Run", loop: true);
            figures.Add(figure);
            var label = node.Add("name").Add<Label>();
            label.Text = (i * 1234).ToString();
        }
        using var easel = new Easel(app);
        void Frame()
        {
            app.Step(1 / 60.0);
            foreach (var figure in figures) figure.Node.X += 0.4f;
            easel.Draw();
        }
        // All poses are made first, as behind the loading bar.
        for (var i = 0; i < 600; i++) Frame();
        var steps = Measure.Times(300, () => app.Step(1 / 60.0));
        var before = GC.GetAllocatedBytesForCurrentThread();
        var frames = Measure.Times(300, Frame);
        var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / 300 / 1024.0;
        yield return new("frame.crowd", frames.At(0.5), "ms", "≤ 5");
        yield return new("frame.crowd.99", frames.At(0.99), "ms", "≤ 10");
        yield return new("frame.crowd.step", steps.At(0.5), "ms", "≤ 0.3");
        yield return new("frame.crowd.allocated", allocated, "KB", "≤ 8");
    }
}
