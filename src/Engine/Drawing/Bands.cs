using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>Makes an image out of vector shapes. A backdrop would keep one core for several frames, so several share it.</summary>
static class Bands
{
    /// <summary>The cuts depend on the image alone, so that every machine draws the same pixels.</summary>
    const int PixelsOfABand = 48_000, MostBands = 8;

    /// <param name="draw">Draws the whole; it is called once for each band, from several threads at a time.</param>
    public static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType));
        var info = bitmap.Info;
        var pixels = bitmap.GetPixels();
        var count = Math.Clamp(width * height / PixelsOfABand, 1, MostBands);
        AllCores.Do(count, DrawBand);
        // So the image takes over the pixels instead of copying them.
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);

        void DrawBand(int band)
        {
            using var surface = SKSurface.Create(info, pixels);
            surface.Canvas.ClipRect(new SKRect(0, height * band / count, width, height * (band + 1) / count));
            surface.Canvas.Clear();
            draw(surface.Canvas);
        }
    }
}
