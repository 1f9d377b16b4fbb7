/*
 * Paints the scene into the memory that SDL keeps for the window, and sets the window's icon. Draw
 * asks for that memory, keeps a Skia surface wrapped round it while address and size stay the
 * same, and has the painter fill the page, directly or through DrawScaledUp when it is too wide.
 * Place supplies the scale and corner, and behind says whether the window lacks the focus.
 */
using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Shanmen.Engine;

public sealed unsafe partial class Window
{
    /// <summary>A wider page is drawn at this width and scaled up.</summary>
    const int WidestPage = 1080;

    readonly Painter painter = new();
    SKSurface? surface, small;
    nint pixels;
    (int Width, int Height) size;

    /// <summary>The picture that the system shows for the window.</summary>
    public void SetIcon(KeptImage image)
    {
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        using var held = image.Hold();
        if (held.Image?.ReadPixels(info, bitmap.GetPixels(), info.RowBytes, 0, 0) != true) return;
        var icon = SDL_CreateSurfaceFrom(image.Width, image.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(),
            info.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    void Draw(App app)
    {
        // Resizing frees the old memory, so it is asked for each frame.
        var target = SDL_GetWindowSurface(window);
        if (target is null) return;
        // The pitch goes along because a row in SDL's memory may be longer than its pixels. A
        // failed Create leaves null behind, which makes the next frame try again.
        if (surface is null || pixels != target->pixels || size != (target->w, target->h))
        {
            surface?.Dispose();
            pixels = target->pixels;
            size = (target->w, target->h);
            surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels,
                target->pitch);
            if (surface is null) return;
        }
        var (scale, corner) = Place(new Vector2(size.Width, size.Height));
        // Capped like the drawing itself: a page that is scaled up needs no pictures finer than
        // WidestPage shows.
        ImageRoom.Of(app.Content).PageScale = app.PictureScale = Math.Min(scale, WidestPage / SceneTree.PageSize.X);
        var canvas = surface.Canvas;
        painter.IsExact = behind;
        // The bars beside the page; what lies under the page is the painter's.
        if (corner != Vector2.Zero) canvas.Clear(SKColors.Black);
        var page = SceneTree.PageSize * scale;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(corner.X, corner.Y, page.X, page.Y));
        if (page.X <= WidestPage) painter.DrawPage(canvas, app.Scene.Root, scale, corner, onBlack: true);
        else DrawScaledUp(app, canvas, corner, page);
        canvas.Restore();
        // Skia's drawing has to be complete in the memory before SDL puts it on the screen.
        surface.Flush();
        SDL_UpdateWindowSurface(window);
    }

    void DrawScaledUp(App app, SKCanvas canvas, Vector2 corner, Vector2 page)
    {
        var scale = WidestPage / SceneTree.PageSize.X;
        // Made at the first page that is too wide and then kept, as its size doesn't depend on the
        // window.
        small ??= SKSurface.Create(new SKImageInfo(WidestPage, (int)(SceneTree.PageSize.Y * scale), SKImageInfo.PlatformColorType,
            SKAlphaType.Opaque));
        painter.DrawPage(small.Canvas, app.Scene.Root, scale, onBlack: true);
        // Disposed each frame, since a snapshot still alive would make Skia copy small at the next
        // drawing.
        using var image = small.Snapshot();
        canvas.DrawImage(image, SKRect.Create(corner.X, corner.Y, page.X, page.Y), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
