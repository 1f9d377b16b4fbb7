/*
 * Measures the time and the allocated memory of a step while a thousand endless tweens run.
 */
using Shanmen.Engine;

namespace Shanmen.Bench;

/// <summary>A thousand tweens at once.</summary>
static class TweenBench
{
    public static IEnumerable<Figure> Run()
    {
        using var app = new App(new Content(""), new AppOptions { Seed = 1 });
        for (var i = 0; i < 1000; i++) app.Scene.Root.Add("node").MoveXTo(i, 1).Endless(Loop.Return);
        // This second passes unmeasured, in twenty steps of 1/20, so that costs of the first steps
        // stay out.
        app.Step(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var times = Measure.Times(300, () => app.Step(1 / 60.0));
        yield return new("engine.tweens", times.At(0.5), "ms", "≤ 0.2");
        yield return new("engine.tweens.allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / 300 / 1024.0, "KB", "≤ 0.1");
    }
}
