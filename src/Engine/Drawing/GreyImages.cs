using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>The grey twins of kept images. A colour filter in every frame would cost sixty times the drawing.</summary>
sealed class GreyImages(Content content)
{
    /// <summary>What each channel gives to the grey. Together they are less than one, so that paper and gold look dull too.</summary>
    public const float Red = 0.26f, Green = 0.5f, Blue = 0.1f;

    readonly KeptImages<KeptImage> twins = new(ImageRoom.Of(content), "grey images", megabytes: 16);

    public static GreyImages Of(Content content) => content.Part(static c => new GreyImages(c));

    public KeptImage From(KeptImage image)
    {
        if (twins.Find(image) is { } kept) return kept;
        using var surface = SKSurface.Create(new SKImageInfo(image.Width, image.Height, SKImageInfo.PlatformColorType));
        using (var held = image.Hold())
        {
            // A mere shape has no colour of its own.
            if (held.Image is not { ColorType: not SKColorType.Alpha8 } pixels) return image;
            using var filter = SKColorFilter.CreateColorMatrix((ReadOnlySpan<float>)
            [
                Red, Green, Blue, 0, 0,
                Red, Green, Blue, 0, 0,
                Red, Green, Blue, 0, 0,
                0, 0, 0, 1, 0,
            ]);
            using var paint = new SKPaint { ColorFilter = filter };
            surface.Canvas.DrawImage(pixels, 0, 0, SKSamplingOptions.Default, paint);
        }
        return twins.Keep(image, new(surface.Snapshot(), image.Left, image.Top));
    }
}
