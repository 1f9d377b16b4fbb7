using SkiaSharp;
using Svg.Skia;

namespace Shanmen.Game;

/// <summary>
/// A layer of a place as images at window scale. Much of a layer is empty air, so only the strips that hold something are kept.
/// </summary>
sealed class LayerPicture : IDisposable
{
    /// <summary>Page pixels after which the drawing begins again, and its height.</summary>
    const int Width = 1500, Height = 768;

    /// <summary>Empty rows for which it pays to make two strips.</summary>
    const int Gap = 24;

    readonly List<(SKImage Image, int Top)> strips = [];

    LayerPicture(float scale) => Scale = scale;

    /// <summary>Device pixels a page pixel.</summary>
    public float Scale { get; }

    int Period { get; init; }

    public static LayerPicture Draw(string file, float scale)
    {
        // The period is whole, so the seam is none at any scale.
        var (width, height) = ((int)MathF.Round(Width * scale), (int)MathF.Ceiling(Height * scale));
        var picture = new LayerPicture(scale) { Period = width };
        using var svg = SKSvg.CreateFromFile(file);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType));
        surface.Canvas.Scale((float)width / Width, scale);
        surface.Canvas.DrawPicture(svg.Picture);
        using var pixels = surface.PeekPixels();
        foreach (var (top, bottom) in Filled(pixels)) picture.strips.Add((surface.Snapshot(new SKRectI(0, top, width, bottom)), top));
        return picture;
    }

    static List<(int Top, int Bottom)> Filled(SKPixmap pixels)
    {
        var found = new List<(int Top, int Bottom)>();
        for (var y = 0; y < pixels.Height; y++)
        {
            if (pixels.GetPixelSpan<uint>(0, y)[..pixels.Width].IndexOfAnyExcept(0u) < 0) continue;
            if (found.Count > 0 && y - found[^1].Bottom < Gap) found[^1] = (found[^1].Top, y + 1);
            else found.Add((y, y + 1));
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
    }
}
