using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game.Startup;
using SkiaSharp;

namespace Shanmen.Bench;

/// <summary>Every screen as the gallery opens it, left open with what moves in it, and scrolled from end to end where it scrolls.</summary>
static class ScreenBench
{
    const int Frames = 180, SlowestNamed = 8;

    public static IEnumerable<Figure> Run()
    {
        var content = new Content(Content.FindFolder(), typeof(GameStart).Assembly, typeof(Pages).Assembly);
        var pages = Pages.Names(content).Where(static name => !name.StartsWith("Gallery")).Select(name => Time(content, name)).ToList();
        yield return new("screens.count", pages.Count, "pages", "");
        yield return new("screens.median", pages.Select(static page => page.Median).Order().ToArray().At(0.5), "ms", "≤ 5");
        foreach (var page in pages.OrderByDescending(static page => page.Slow).Take(SlowestNamed))
            yield return new($"screens.{page.Name}.99", page.Slow, "ms", "≤ 10");
        foreach (var page in pages.OrderByDescending(static page => page.First).Take(SlowestNamed))
            yield return new($"screens.{page.Name}.first-picture", page.First, "ms", "≤ 100");
    }

    static (string Name, double First, double Median, double Slow) Time(Content content, string name)
    {
        using var app = Pages.Show(content, name);
        using var surface = SKSurface.Create(new SKImageInfo(750, 1334, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using var painter = new Painter();
        ScrollView[] lists = [.. app.Scene.Root.All<ScrollView>().Where(static list => list.Running && list.Vertical && list.Range.Y > 0)];
        var frame = 0;
        void Frame()
        {
            foreach (var list in lists) list.VerticalPosition = Math.Abs(1 - 2f * (frame % Frames) / Frames);
            frame++;
            app.Step(1 / 60.0);
            painter.DrawPage(surface.Canvas, app.Scene.Root, 1);
        }
        var first = Measure.Times(Frames, Frame)[^1];
        var times = Measure.Times(Frames, Frame);
        return (name, first, times.At(0.5), times.At(0.99));
    }
}
