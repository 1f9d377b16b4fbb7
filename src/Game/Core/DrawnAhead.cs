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
        using var surface = Surface(scale);
        using var painter = new Painter { IsExact = true };
        do
        {
            app.Step(1.0 / framesPerSecond);
            painter.DrawPage(surface.Canvas, app.Scene.Root, scale);
        }
        while (more?.Invoke() == true);
    }

    /// <summary>
    /// Draws the page to which a button leads as soon as the button goes down. The release that opens the page comes a tenth of a second
    /// later.
    /// </summary>
    /// <typeparam name="T">The page, or the part of it that shows first.</typeparam>
    public static void Behind<T>(Button button) where T : Component => button.Pressed += isDown =>
    {
        var app = App.Current;
        var scale = app.PictureScale;
        if (isDown && scale > 0) app.InBackground(() => DrawPage(app.Content, scale, typeof(T).Name), static () => { });
    };

    /// <summary>Draws a page as its layout has it. Outside the scene nothing on it wakes or asks for the record.</summary>
    static void DrawPage(Content content, float scale, string layout)
    {
        using var app = new App(content) { PictureScale = scale };
        var page = Layouts.Of(content).Make(app.Scene, layout, parent: null);
        page.Size = SceneTree.PageSize;
        using var surface = Surface(scale);
        using var painter = new Painter();
        painter.DrawPage(surface.Canvas, page, scale);
    }

    static SKSurface Surface(float scale)
    {
        var page = SceneTree.PageSize * scale;
        return SKSurface.Create(new SKImageInfo((int)page.X, (int)page.Y, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
    }
}
