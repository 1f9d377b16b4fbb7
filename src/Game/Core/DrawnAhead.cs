using SkiaSharp;

namespace Shanmen.Game;

/// <summary>
/// Draws something unseen, in a game of its own beside the running one, so that its images, letters and poses are there
/// when it shows.
/// </summary>
static class DrawnAhead
{
    /// <param name="begin">Puts what is to be drawn into that other game.</param>
    /// <param name="more">Asked after each frame: whether another one is wanted.</param>
    public static void Draw(Content content, float scale, DateTimeOffset now, Action<App> begin, Func<bool>? more = null,
        int framesPerSecond = Figures.PosesPerSecond)
    {
        using var app = new App(content, new AppOptions { Seed = 1, StartedAt = now });
        // Without a scale the other game would read nothing ahead.
        app.PictureScale = scale;
        begin(app);
        var page = SceneTree.PageSize * scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)page.X, (int)page.Y, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        using var painter = new Painter { IsExact = true };
        do
        {
            app.Step(1.0 / framesPerSecond);
            painter.DrawPage(surface.Canvas, app.Scene.Root, scale);
        }
        while (more?.Invoke() == true);
    }
}
