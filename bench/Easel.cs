using System.Diagnostics;
using Shanmen.Engine;
using SkiaSharp;

namespace Shanmen.Bench;

/// <summary>Stands in for the window: steps a game and draws its page.</summary>
sealed class Easel : IDisposable
{
    public const int FramesPerSecond = 60;

    readonly App app;
    readonly Painter painter = new();
    readonly SKSurface surface;
    readonly float scale;

    /// <param name="scale">Device pixels a page pixel.</param>
    public Easel(App app, float scale = 1)
    {
        this.app = app;
        this.scale = scale;
        ImageRoom.Of(app.Content).PageScale = app.PictureScale = scale;
        var page = SceneTree.PageSize * scale;
        surface = SKSurface.Create(new SKImageInfo((int)page.X, (int)page.Y, SKColorType.Bgra8888, SKAlphaType.Opaque));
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

    public void Draw() => painter.DrawPage(surface.Canvas, app.Scene.Root, scale, onBlack: true);

    public void Dispose()
    {
        painter.Dispose();
        surface.Dispose();
    }
}
