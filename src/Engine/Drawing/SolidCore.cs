using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// An image cut into the largest rectangle through which nothing shows, and the strips around it. That rectangle is merely copied,
/// which takes half the time of mixing it with what lies beneath.
/// </summary>
sealed class SolidCore : IDisposable
{
    /// <summary>Pixels of a tile's side: a tile is solid as a whole or not at all.</summary>
    const int Tile = 16;

    /// <summary>For less, the additional strips cost more than they save.</summary>
    const int FewestPixels = 24_000;

    readonly List<(SKImage Image, int X, int Y)> pieces = [];

    SolidCore() { }

    /// <summary>Null where it isn't worth while. The pieces share the image's pixels, so they have to go before it does.</summary>
    public static SolidCore? Of(SKImage image)
    {
        if (image.Width * image.Height < FewestPixels || image.ColorType != SKImageInfo.PlatformColorType) return null;
        using var pixels = image.PeekPixels();
        if (pixels is null) return null;
        var core = Find(pixels);
        if (core.Width * core.Height < FewestPixels) return null;
        var cut = new SolidCore();
        var (width, height) = (pixels.Width, pixels.Height);
        Add(core, SKAlphaType.Opaque);
        Add(new(0, 0, width, core.Top), SKAlphaType.Premul);
        Add(new(0, core.Top, core.Left, core.Bottom), SKAlphaType.Premul);
        Add(new(core.Right, core.Top, width, core.Bottom), SKAlphaType.Premul);
        Add(new(0, core.Bottom, width, height), SKAlphaType.Premul);
        return cut;

        void Add(SKRectI part, SKAlphaType alpha)
        {
            if (part.Width == 0 || part.Height == 0) return;
            var info = pixels.Info.WithSize(part.Size).WithAlphaType(alpha);
            cut.pieces.Add((SKImage.FromPixels(info, pixels.GetPixels(part.Left, part.Top), pixels.RowBytes), part.Left, part.Top));
        }
    }

    /// <summary>For each row of tiles, the largest solid rectangle that ends there.</summary>
    static SKRectI Find(SKPixmap pixels)
    {
        var best = SKRectI.Empty;
        var solidAbove = new int[pixels.Width / Tile];
        for (var bottom = Tile; bottom <= pixels.Height; bottom += Tile)
        {
            for (var column = 0; column < solidAbove.Length; column++)
                solidAbove[column] = IsSolid(pixels, column * Tile, bottom - Tile) ? solidAbove[column] + Tile : 0;
            for (var from = 0; from < solidAbove.Length; from++)
            {
                var height = int.MaxValue;
                for (var to = from; to < solidAbove.Length && solidAbove[to] > 0; to++)
                {
                    height = Math.Min(height, solidAbove[to]);
                    var width = (to + 1 - from) * Tile;
                    if (width * height > best.Width * best.Height) best = SKRectI.Create(from * Tile, bottom - height, width, height);
                }
            }
        }
        return best;
    }

    static bool IsSolid(SKPixmap pixels, int left, int top)
    {
        const uint Solid = 0xFF000000;
        var all = pixels.GetPixelSpan<uint>();
        for (var y = top; y < top + Tile; y++)
            if (all.Slice(y * pixels.Width + left, Tile).ContainsAnyInRange(0u, Solid - 1)) return false;
        return true;
    }

    /// <summary>Draws it without any change on whole pixels.</summary>
    public void Draw(SKCanvas canvas, float x, float y, SKPaint paint)
    {
        foreach (var piece in pieces) canvas.DrawImage(piece.Image, x + piece.X, y + piece.Y, SKSamplingOptions.Default, paint);
    }

    public void Dispose()
    {
        foreach (var piece in pieces) piece.Image.Dispose();
    }
}
