using System.Numerics;
using SkiaSharp;

namespace Shanmen.Game;

/// <summary>A picture from elsewhere, such as a player's portrait. It fills its rectangle and is cut to it.</summary>
public sealed class Photo : Graphic
{
    public SKImage? Picture { get; set; }

    public override void Draw(Painter painter)
    {
        if (Picture is null) return;
        var room = Node.Size;
        var whole = new Vector2(Picture.Width, Picture.Height);
        var size = whole * Math.Max(room.X / whole.X, room.Y / whole.Y);
        painter.DrawImage(Picture, Node.Corner + (room - size) / 2, size, Color);
    }
}
