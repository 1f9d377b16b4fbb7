using System.Numerics;
using SkiaSharp;

namespace Shanmen.Game;

/// <summary>Shows a sector of a circle out of its sprite. It begins at the right and runs counter-clockwise.</summary>
public sealed class CircleImage : Image
{
    /// <summary>Corners of the whole circle.</summary>
    public int Segements { get; set; } = 100;

    /// <summary>The part of the circle that shows.</summary>
    public float ShowPercent { get; set; } = 0.5f;

    public override void Draw(Painter painter)
    {
        var middle = Node.Corner + Node.Size / 2;
        using var sector = new SKPathBuilder();
        sector.MoveTo(Device(middle));
        for (var i = 0; i <= (int)(ShowPercent * Segements); i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Segements);
            sector.LineTo(Device(middle + new Vector2(cos, sin) * Node.Size.X / 2));
        }
        sector.Close();
        using var path = sector.Detach();
        painter.Canvas.Save();
        painter.Canvas.ClipPath(path, antialias: true);
        base.Draw(painter);
        painter.Canvas.Restore();

        SKPoint Device(Vector2 local)
        {
            var at = Vector2.Transform(local, painter.Matrix);
            return new(at.X, at.Y);
        }
    }
}

/// <summary>An image whose touch area is a polygon.</summary>
public sealed class PreciseImage : Image
{
    /// <summary>The corners, seen from the node's pivot: x y x y …</summary>
    public float[] Polygon { get; set; } = [];

    public override bool Hits(Vector2 local)
    {
        // Inside, a ray to the right crosses an odd number of edges.
        var inside = false;
        for (int i = 0, before = Polygon.Length - 2; i < Polygon.Length; before = i, i += 2)
        {
            var (a, b) = (new Vector2(Polygon[i], Polygon[i + 1]), new Vector2(Polygon[before], Polygon[before + 1]));
            if (a.Y > local.Y != b.Y > local.Y && local.X < a.X + (b.X - a.X) * (local.Y - a.Y) / (b.Y - a.Y)) inside = !inside;
        }
        return inside;
    }
}

/// <summary>An image that shows nothing and catches touches all the same.</summary>
public class TransparencyImage : Image
{
    public TransparencyImage() => Touch = true;

    public override void Draw(Painter painter) { }
}

/// <summary>An image without the empty edges of its sprite. Clear pixels cost nothing here, so it is drawn like any other.</summary>
public sealed class SpriteMeshImage : Image;

/// <summary>Fits the image beside it into the node above, with its proportions.</summary>
public sealed class AdjustIconSize : Component
{
    bool isFitted;

    /// <summary>Share of the frame that the icon may fill.</summary>
    public float Offset { get; set; } = 0.8f;

    protected override void Enabled() => isFitted = false;

    protected override void LateStep()
    {
        if (isFitted || Get<Image>() is not { } icon || Node.Parent is not { } frame) return;
        isFitted = true;
        icon.SetNativeSize();
        var room = frame.Size / Node.Size;
        Node.Size *= Math.Min(room.X, room.Y) * Offset;
    }
}
