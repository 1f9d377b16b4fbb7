using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>From which side a partly filled image is uncovered.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Radial }

/// <summary>Shows a sprite over the node's rectangle.</summary>
public class Image : Graphic
{
    /// <summary>Frames for which a tint has to stay the same to get an image of its own.</summary>
    const int TintRestFrames = 8;

    string sprite = "";
    Sprite? found;
    bool looked;
    float fill = 1;
    (int Width, int Height) drawn, asked;
    float drawnScale, lastTurn;

    /// <summary>0 until the sprite is drawn for the first time.</summary>
    float askedScale;
    Color lastTint = Color.White;
    int tintAge;

    /// <summary>"Atlas/name"; empty shows nothing.</summary>
    public string Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            sprite = value;
            found = null;
            looked = false;
            drawn = default;
            askedScale = 0;
            // While a screen is still being put together, other cores read its drawings.
            if (Node?.Tree.App is { PictureScale: > 0 } app) Sprites.Of(app.Content).ReadSoon(value);
        }
    }

    /// <summary>Share that shows, 0 to 1.</summary>
    public float Fill { get => fill; set => fill = Math.Clamp(value, 0, 1); }

    public FillFrom FillFrom { get; set; }

    public bool Flip { get; set; }

    /// <summary>Keeps the drawing's proportions inside the rectangle.</summary>
    public bool Fit { get; set; }

    Sprite? Found
    {
        get
        {
            if (looked) return found;
            looked = true;
            if (sprite.Length == 0) return null;
            found = Sprites.Of(Node.Tree.App.Content).Find(sprite);
            if (found is null) Node.Tree.App.Log.Error($"没有找到这个精灵:{sprite} ({Node})");
            return found;
        }
    }

    /// <summary>Gives the node the size in which the sprite was drawn. An unreadable one changes nothing.</summary>
    public void SetNativeSize()
    {
        if (Found is not { } drawing) return;
        try { Node.Size = drawing.NativeSize; }
        catch (Exception failure) { LogFault(failure); }
    }

    internal override object? Lack => askedScale == 0 ? Found : null;

    public override void Draw(Painter painter)
    {
        if (fill <= 0 || Found is not { } drawing) return;
        var (corner, size) = (Node.Corner, Node.Size);
        if (Fit)
        {
            var fitted = drawing.NativeSize * Math.Min(size.X / drawing.NativeSize.X, size.Y / drawing.NativeSize.Y);
            corner += (size - fitted) / 2;
            size = fitted;
        }
        var outset = drawing.OutsetAt(size);
        corner -= new Vector2(outset.Left, outset.Bottom);
        size += new Vector2(outset.Left + outset.Right, outset.Top + outset.Bottom);
        if (size.X <= 0 || size.Y <= 0 || !painter.Sees(corner, size)) return;
        var scale = painter.Scale;
        var wanted = Pixels(size * scale);
        // While the size changes from frame to frame the last image is stretched; at rest a new one is made. What begins to grow slowly
        // is of the same few pixels for some frames, and doesn't rest.
        var rests = wanted == asked && Math.Abs(scale - askedScale) < scale * 0.001f;
        asked = wanted;
        askedScale = scale;
        // An image growing from scale 0 is drawn at full size, not stretched from a few pixels.
        if (drawn == default && scale < painter.PageScale / 2)
        {
            drawn = Pixels(size * painter.PageScale);
            drawnScale = painter.PageScale;
        }
        else if (drawn == default || (rests && wanted != drawn))
        {
            drawn = wanted;
            drawnScale = scale;
        }
        var image = Sprites.Of(Node.Tree.App.Content).Image(drawing, drawn.Width, drawn.Height, drawnScale);
        var tint = Color;
        if (HasRestingTint())
        {
            image = ImageTwins.Of(Node.Tree.App.Content).Tinted(image, lastTint);
            tint = Color.White with { A = Color.A };
        }
        var middle = drawn == wanted ? null : drawing.MiddleOf(drawn.Width, drawn.Height, drawnScale);
        var isWhole = fill >= 1;
        if (RestsTurned(painter) && isWhole && !Flip && drawn == wanted && tint is { R: 255, G: 255, B: 255 })
            painter.DrawTurned(ImageTwins.Of(Node.Tree.App.Content).Turned(image, lastTurn), corner + size / 2, tint);
        else if (isWhole) painter.DrawImage(image, corner, size, tint, Flip, middle);
        else
        {
            painter.Canvas.Save();
            ClipToFill(painter, corner, size);
            painter.DrawImage(image, corner, size, tint, Flip, middle);
            painter.Canvas.Restore();
        }
    }

    bool HasRestingTint()
    {
        var tint = Color with { A = 255 };
        tintAge = tint == lastTint ? Math.Min(tintAge + 1, TintRestFrames) : 0;
        lastTint = tint;
        return tint != Color.White && tintAge == TintRestFrames;
    }

    bool RestsTurned(Painter painter)
    {
        var turn = painter.Turn;
        var rests = turn != 0 && turn == lastTurn && !painter.IsExact;
        lastTurn = turn;
        return rests;
    }

    /// <summary>It may return in another size: a toast that grows must not be stretched from what the last one said.</summary>
    protected override void Disabled() => drawn = default;

    static (int Width, int Height) Pixels(Vector2 size) => (Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));

    void ClipToFill(Painter painter, Vector2 corner, Vector2 size)
    {
        if (FillFrom == FillFrom.Radial)
        {
            // A pie that starts at the top and runs clockwise.
            var rect = painter.DeviceRect(corner, size);
            var x = rect.MidX;
            var y = rect.MidY;
            var reach = rect.Width + rect.Height;
            using var pie = new SKPathBuilder();
            pie.MoveTo(x, y);
            pie.ArcTo(new SKRect(x - reach, y - reach, x + reach, y + reach), -90, Math.Min(fill, 0.9999f) * 360, false);
            pie.Close();
            using var path = pie.Detach();
            painter.Canvas.ClipPath(path, antialias: true);
            return;
        }
        var shown = FillFrom is FillFrom.Left or FillFrom.Right ? size with { X = size.X * fill } : size with { Y = size.Y * fill };
        if (FillFrom == FillFrom.Right) corner.X += size.X - shown.X;
        if (FillFrom == FillFrom.Top) corner.Y += size.Y - shown.Y;
        painter.Canvas.ClipRect(painter.DeviceRect(corner, shown));
    }
}
