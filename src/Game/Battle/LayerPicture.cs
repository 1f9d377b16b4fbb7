using SkiaSharp;
using Svg.Skia;

namespace Shanmen.Game.Battle;

/// <summary>
/// A layer of a place as images at window scale. Much of a layer is empty air, so only the strips that hold something
/// are drawn; those through which nothing shows are marked, as that is several times faster for them.
/// </summary>
sealed class LayerPicture : IDisposable
{
    /// <summary>Page pixels after which the drawing begins again, and its height.</summary>
    const int Width = 1500, Height = 768;

    /// <summary>Rows that are judged together.</summary>
    const int Band = 16;

    readonly List<(SKImage Image, int Top)> strips = [];

    /// <summary>Holds the pixels of all strips. Rows that were never drawn on take no memory.</summary>
    readonly SKSurface surface;

    LayerPicture(string file, float scale, SKSurface surface)
    {
        File = file;
        Scale = scale;
        this.surface = surface;
    }

    public string File { get; }

    /// <summary>Device pixels a page pixel.</summary>
    public float Scale { get; }

    int Period { get; init; }

    public static LayerPicture Draw(string file, float scale)
    {
        // A whole number of pixels, so that no seam shows where the layer repeats.
        var width = (int)MathF.Round(Width * scale);
        var height = (int)MathF.Ceiling(Height * scale);
        using var svg = SKSvg.CreateFromFile(file);
        var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType));
        var picture = new LayerPicture(file, scale, surface) { Period = width };
        surface.Canvas.Scale((float)width / Width, scale);
        surface.Canvas.DrawPicture(svg.Picture);
        using var pixels = surface.PeekPixels();
        foreach (var (top, bottom, alpha) in Strips(pixels))
        {
            var info = pixels.Info.WithSize(width, bottom - top).WithAlphaType(alpha);
            picture.strips.Add((SKImage.FromPixels(info, pixels.GetPixels(0, top), pixels.RowBytes), top));
        }
        return picture;
    }

    static List<(int Top, int Bottom, SKAlphaType Alpha)> Strips(SKPixmap pixels)
    {
        const uint Solid = 0xFF000000;
        var found = new List<(int Top, int Bottom, SKAlphaType Alpha)>();
        for (var top = 0; top < pixels.Height; top += Band)
        {
            var bottom = Math.Min(top + Band, pixels.Height);
            var band = pixels.GetPixelSpan<uint>()[(top * pixels.Width)..(bottom * pixels.Width)];
            if (!band.ContainsAnyExcept(0u)) continue;
            var alpha = band.ContainsAnyInRange(0u, Solid - 1) ? SKAlphaType.Premul : SKAlphaType.Opaque;
            if (found is [.., var last] && (last.Bottom, last.Alpha) == (top, alpha)) found[^1] = last with { Bottom = bottom };
            else found.Add((top, bottom, alpha));
        }
        return found;
    }

    /// <summary>Draws the layer over a field, moved to the left by so many page pixels.</summary>
    public void Draw(SKCanvas canvas, SKRect field, float scale, double moved, SKPaint paint)
    {
        canvas.Save();
        canvas.Translate(MathF.Round(field.Left), MathF.Round(field.Top));
        // Only for the moment in which the window's size changes.
        if (scale != Scale) canvas.Scale(scale / Scale);
        var right = field.Width * Scale / scale;
        for (var x = -(int)(Math.Round(moved * Scale) % Period); x < right; x += Period)
            foreach (var (image, top) in strips)
                canvas.DrawImage(image, x, top, SKSamplingOptions.Default, paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        foreach (var (image, _) in strips) image.Dispose();
        surface.Dispose();
    }
}
