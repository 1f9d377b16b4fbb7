using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>What lies beneath a veil, with the veil itself, as it was drawn in the last two frames.</summary>
sealed class VeiledPicture : IDisposable
{
    readonly SKBitmap pixels;
    readonly SKSurface surface;

    /// <summary>Looks at the same pixels: a copy would cost as much as drawing half of the page.</summary>
    readonly SKImage image;

    Veil? shown;
    bool isLowerNext;

    public VeiledPicture(SKSizeI size)
    {
        pixels = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        surface = SKSurface.Create(pixels.Info, pixels.GetPixels());
        image = SKImage.FromPixels(pixels.Info, pixels.GetPixels());
    }

    public SKSizeI Size => pixels.Info.Size;

    /// <summary>
    /// The canvas for what has to be drawn now: all of it for another veil, else the upper and the lower half by turns. Both at once
    /// would make every second frame a slow one. Undo it with Restore.
    /// </summary>
    public SKCanvas Begin(Veil veil)
    {
        var canvas = surface.Canvas;
        canvas.Save();
        if (veil == shown)
        {
            var half = Size.Height / 2;
            canvas.ClipRect(isLowerNext ? new(0, half, Size.Width, Size.Height) : new(0, 0, Size.Width, half));
            isLowerNext = !isLowerNext;
        }
        shown = veil;
        canvas.Clear(SKColors.Black);
        return canvas;
    }

    /// <summary>The veil has gone: when it comes again, nothing of this counts.</summary>
    public void Forget() => shown = null;

    public void Draw(SKCanvas canvas, SKPointI corner) => canvas.DrawImage(image, corner.X, corner.Y, SKSamplingOptions.Default);

    public void Dispose()
    {
        image.Dispose();
        surface.Dispose();
        pixels.Dispose();
    }
}
