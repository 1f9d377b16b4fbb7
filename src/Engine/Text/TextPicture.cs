using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// The image of a text that has looked the same for some frames: letters with their outlines take several times as long to draw.
/// </summary>
sealed class TextPicture
{
    const int RestFrames = 8;

    /// <summary>What the letters' pixels depend on, besides the text.</summary>
    public readonly record struct Look(float Scale, Color Color, Color Outline, float OutlineWidth);

    Look last;

    /// <summary>
    /// The origin's place on the device when the text came to rest. Whole pixels from there the image shows what the letters would;
    /// in between, each line of them is rounded by itself.
    /// </summary>
    Vector2 home;
    int age;
    KeptImage? image;
    SKPointI corner;

    public bool IsDrawn => image is not null;

    /// <summary>To be asked in each frame.</summary>
    /// <param name="origin">Where the text's origin stands on the device.</param>
    public bool Rests(Look look, Vector2 origin)
    {
        if (look != last || !IsWhole(origin.X - home.X) || !IsWhole(origin.Y - home.Y))
        {
            Forget();
            last = look;
            home = origin;
        }
        return ++age > RestFrames;
    }

    static bool IsWhole(float pixels) => Math.Abs(pixels - MathF.Round(pixels)) < 0.01f;

    /// <summary>Gives the canvas for the text.</summary>
    /// <param name="area">Holds all letters, in page pixels from the origin.</param>
    public SKSurface Begin(SKRect area)
    {
        var fraction = Fraction;
        var scale = last.Scale;
        area = new SKRect(area.Left * scale, area.Top * scale, area.Right * scale, area.Bottom * scale);
        area.Offset(fraction.X, fraction.Y);
        var box = SKRectI.Ceiling(area, outwards: true);
        var surface = SKSurface.Create(new SKImageInfo(box.Width, box.Height, SKImageInfo.PlatformColorType));
        surface.Canvas.Translate(fraction.X - box.Left, fraction.Y - box.Top);
        surface.Canvas.Scale(scale);
        corner = box.Location;
        return surface;
    }

    public void Keep(SKSurface surface) => image = new KeptImage(surface.Snapshot(), corner.X, corner.Y);

    public void Draw(Painter painter, Vector2 origin, float alpha) => painter.DrawText(image!, origin - Fraction, alpha);

    Vector2 Fraction => home - new Vector2(MathF.Floor(home.X), MathF.Floor(home.Y));

    public void Forget()
    {
        image?.Free();
        image = null;
        age = 0;
    }
}
