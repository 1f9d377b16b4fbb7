using System.Diagnostics;
using Shanmen.Engine;
using SkiaSharp;

namespace Shanmen.Bench;

/// <summary>Stands in for the window: steps a game and draws its page, at the page's own size.</summary>
sealed class Easel : IDisposable
{
    public const int FramesPerSecond = 60;

    readonly App app;
    readonly Painter painter = new();
    readonly SKSurface surface = SKSurface.Create(
        new SKImageInfo((int)SceneTree.PageSize.X, (int)SceneTree.PageSize.Y, SKColorType.Bgra8888, SKAlphaType.Opaque));

    public Easel(App app)
    {
        this.app = app;
        app.PictureScale = 1;
    }

    public void Frame()
    {
        app.Step(1.0 / FramesPerSecond);
        Draw();
    }

    /// <summary>
    /// Milliseconds of each frame, sorted. It rests between frames as the window does: other threads get their time to draw what
    /// the next ones need.
    /// </summary>
    /// <param name="goesOn">Asked after each frame, with the number of those played.</param>
    /// <param name="tap">Counts towards the first frame.</param>
    public double[] Play(Func<int, bool> goesOn, Action? tap = null)
    {
        var times = new List<double>();
        do
        {
            var began = Stopwatch.GetTimestamp();
            if (times.Count == 0) tap?.Invoke();
            Frame();
            times.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, 1000.0 / FramesPerSecond - times[^1])));
        } while (goesOn(times.Count));
        return [.. times.Order()];
    }

    /// <inheritdoc cref="Play(Func{int, bool}, Action?)"/>
    public double[] Play(int frames, Action? tap = null) => Play(played => played < frames, tap);

    public void Draw()
    {
        surface.Canvas.Clear(SKColors.Black);
        painter.DrawPage(surface.Canvas, app.Scene.Root, 1);
    }

    public void Dispose()
    {
        painter.Dispose();
        surface.Dispose();
    }
}
