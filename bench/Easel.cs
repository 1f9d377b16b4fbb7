using Shanmen.Engine;
using SkiaSharp;

namespace Shanmen.Bench;

/// <summary>Stands in for the window: steps a game and draws its page, at the page's own size, as fast as it can.</summary>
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
