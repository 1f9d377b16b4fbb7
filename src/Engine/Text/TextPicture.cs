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
    int age;
    KeptImage? image;
    SKPointI corner;

    /// <summary>How far from a whole pixel the text stood when it was drawn. There the image shows the very same pixels.</summary>
    Vector2 fraction;

    public bool IsDrawn => image is not null;

    /// <summary>To be asked in each frame.</summary>
    public bool Rests(Look look)
    {
        if (look != last) Forget();
        last = look;
        return ++age > RestFrames;
    }

    /// <summary>Gives the canvas for the text. Its origin will stand at a point of the device.</summary>
    /// <param name="area">Holds all letters, in page pixels from the origin.</param>
    public SKSurface Begin(Vector2 origin, SKRect area)
    {
        fraction = origin - new Vector2(MathF.Floor(origin.X), MathF.Floor(origin.Y));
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

    public void Draw(Painter painter, Vector2 origin, float alpha) => painter.DrawText(image!, origin - fraction, alpha);

    public void Forget()
    {
        image?.Free();
        image = null;
        age = 0;
    }
}
