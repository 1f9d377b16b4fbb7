using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// A written word that shows like a picture: banners, countdown digits, names of skills. It stands around the node's pivot.
/// </summary>
public sealed class WordArt : Graphic
{
    /// <summary>Its name in the list of words; empty shows nothing.</summary>
    public string Word { get; set; } = "";

    /// <summary>The largest scale to which it grows, so that it is sharp there too.</summary>
    public float Largest { get; set; } = 1;

    public override void Draw(Painter painter)
    {
        if (Word.Length == 0) return;
        var scale = painter.PageScale * Largest;
        var image = Words.Of(Node.Tree.App.Content).Image(Word, scale, Node.Tree);
        var size = new Vector2(image.Width, image.Height) / scale;
        painter.DrawImage(image, -size / 2, size, Color);
    }
}
