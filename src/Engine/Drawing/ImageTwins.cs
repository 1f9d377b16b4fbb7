using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// The grey, tinted and turned twins of kept images. A colour filter in every frame would cost sixty times the drawing, turning
/// forty times.
/// </summary>
sealed class ImageTwins(Content content)
{
    /// <summary>Without a tint and a turn: the grey one.</summary>
    /// <param name="Turn">Clockwise, as an angle.</param>
    readonly record struct Key(KeptImage Image, Color? Tint = null, float Turn = 0);

    readonly KeptImages<Key> twins = new(ImageRoom.Of(content), "grey, tinted and turned images", megabytes: 16);

    public static ImageTwins Of(Content content) => content.Part(static c => new ImageTwins(c));

    public KeptImage Grey(KeptImage image) => Twin(new(image));

    public KeptImage Tinted(KeptImage image, Color tint) => Twin(new(image, tint));

    /// <summary>The image turned about its middle, where its origin stands.</summary>
    public KeptImage Turned(KeptImage image, float turn)
    {
        var key = new Key(image, Turn: turn);
        if (twins.Find(key) is { } kept) return kept;
        var bounds = SKMatrix.CreateRotation(turn).MapRect(SKRect.Create(-image.Width / 2f, -image.Height / 2f, image.Width, image.Height));
        var box = SKRectI.Ceiling(SKRect.Inflate(bounds, 1, 1), outwards: true);
        using var surface = SKSurface.Create(new SKImageInfo(box.Width, box.Height, SKImageInfo.PlatformColorType));
        using var paint = new SKPaint { IsAntialias = true };
        surface.Canvas.Translate(-box.Left, -box.Top);
        surface.Canvas.RotateRadians(turn);
        image.Draw(surface.Canvas, -image.Width / 2f, -image.Height / 2f, new SKSamplingOptions(SKFilterMode.Linear), paint);
        return twins.Keep(key, new(surface.Snapshot(), box.Left, box.Top));
    }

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
