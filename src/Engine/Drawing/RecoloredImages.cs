using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>The grey and the tinted twins of kept images. A colour filter in every frame would cost sixty times the drawing.</summary>
sealed class RecoloredImages(Content content)
{
    /// <summary>Without a tint: the grey one.</summary>
    readonly record struct Key(KeptImage Image, Color? Tint);

    readonly KeptImages<Key> twins = new(ImageRoom.Of(content), "grey and tinted images", megabytes: 16);

    public static RecoloredImages Of(Content content) => content.Part(static c => new RecoloredImages(c));

    public KeptImage Grey(KeptImage image) => Twin(new(image, null));

    public KeptImage Tinted(KeptImage image, Color tint) => Twin(new(image, tint));

    KeptImage Twin(Key key)
    {
        if (twins.Find(key) is { } kept) return kept;
        var image = key.Image;
        using var surface = SKSurface.Create(new SKImageInfo(image.Width, image.Height, SKImageInfo.PlatformColorType));
        using (var held = image.Hold())
        {
            // A mere shape has no colour of its own.
            if (held.Image is not { ColorType: not SKColorType.Alpha8 } pixels) return image;
            using var filter = key.Tint is { } tint ? SKColorFilter.CreateBlendMode(tint.Skia, SKBlendMode.Modulate) : GreyFilter();
            using var paint = new SKPaint { ColorFilter = filter };
            surface.Canvas.DrawImage(pixels, 0, 0, SKSamplingOptions.Default, paint);
        }
        return twins.Keep(key, new(surface.Snapshot(), image.Left, image.Top));
    }

    static SKColorFilter GreyFilter()
    {
        var shares = Color.GreyShares;
        ReadOnlySpan<float> channel = [shares.X, shares.Y, shares.Z, 0, 0];
        float[] matrix = [.. channel, .. channel, .. channel, 0, 0, 0, 1, 0];
        return SKColorFilter.CreateColorMatrix(matrix);
    }
}
