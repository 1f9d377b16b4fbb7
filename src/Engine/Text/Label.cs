using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// Writes a text into the node's rectangle. The text may hold line ends and the tags
/// <c>&lt;color=#RRGGBB&gt;</c> and <c>&lt;size=N&gt;</c>, one inside the other; whatever is no complete tag shows as it stands.
/// </summary>
public sealed class Label : Graphic, IPreferSize
{
    const float SmallestShrunk = 18, ThinnestOutline = 4.5f, StepsToDouble = 16;

    readonly List<TextPiece> pieces = new(1);
    readonly TextPicture picture = new();
    string text = "", tone = "";
    float font = 26, lineSpacing = 1.3f, spread, thickness;
    Align align;
    bool wrap, shrink;
    int shown = int.MaxValue, characters;

    bool placed;
    Vector2 room, needed, block;
    float lastScale = float.NaN;
    Tween? typing;

    public Label() => Tone = "light";

    /// <summary>Setting it ends a text that types itself.</summary>
    public string Text
    {
        get => text;
        set
        {
            if (typing is not null) Shown = int.MaxValue;
            typing?.Kill();
            typing = null;
            Change(ref text, value);
        }
    }

    /// <summary>Lets a text appear character by character, each in its final place.</summary>
    public Tween TypeOut(string whole, float seconds)
    {
        Text = whole;
        Shown = 0;
        return typing = Node.Change(0, Characters, seconds, count => Shown = (int)count).SetEase(Ease.Linear);
    }

    /// <summary>Size of the letters in page pixels.</summary>
    public float Font { get => font; set => Change(ref font, value); }

    /// <summary>A named look out of <see cref="Engine.Tone"/>. It sets colour and outline; what differs is set after it.</summary>
    public string Tone
    {
        get => tone;
        set
        {
            var look = Engine.Tone.Of(value);
            tone = value;
            Color = look.Color;
            Outline = look.Outline;
            thickness = look.Thickness;
        }
    }

    /// <summary>Colour of the outline; a clear one draws none.</summary>
    public Color Outline { get; set; }

    /// <summary>Switches the outline off and keeps its colour.</summary>
    public bool OutlineOn { get; set; } = true;

    /// <summary>Width of the outline's stroke in page pixels, half of which shows; 0 goes by the size of the letters.</summary>
    public float OutlineWidth { get; set; }

    /// <summary>Where the text lies in the rectangle; a node without a size holds it at that side of its position.</summary>
    public Align Align { get => align; set => Change(ref align, value); }

    /// <summary>Breaks lines at the node's width.</summary>
    public bool Wrap { get => wrap; set => Change(ref wrap, value); }

    /// <summary>Draws smaller, down to 18 page pixels, what is too wide for the node, or when wrapped too high.</summary>
    public bool Shrink { get => shrink; set => Change(ref shrink, value); }

    /// <summary>From one line to the next, in font sizes.</summary>
    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }

    /// <summary>Page pixels more between two characters.</summary>
    public float Spread { get => spread; set => Change(ref spread, value); }

    /// <summary>How many characters show, for text that types itself. The others keep their place.</summary>
    public int Shown { get => shown; set => Change(ref shown, value); }

    /// <summary>How many characters there are to show, tags and line ends left out.</summary>
    public int Characters
    {
        get
        {
            LayOut();
            return characters;
        }
    }

    /// <summary>What can be read, line by line: without tags, and as far as it shows.</summary>
    public IReadOnlyList<string> Lines
    {
        get
        {
            // The lines of the label that was laid out last are the only ones that are kept.
            placed = false;
            LayOut();
            return Node.Tree.App.Service<Typesetter>().Written(shown);
        }
    }

    /// <summary>Width and height that the text needs at its full size; wrapped text at the node's width.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            LayOut();
            return needed;
        }
    }

    /// <summary>Page pixels that a line takes in this label's letters.</summary>
    public float WidthOf(string line)
    {
        var app = Node.Tree.App;
        var setter = app.Service<Typesetter>();
        setter.Read(line, font, spread, Fonts.Of(app.Content));
        return setter.Place(float.PositiveInfinity, 0, lineSpacing).X;
    }

    /// <summary>0 at the left or upper side, 1 at the right or lower one.</summary>
    Vector2 Side => new(
        (align & Align.Left) != 0 ? 0 : (align & Align.Right) != 0 ? 1 : 0.5f,
        (align & Align.Top) != 0 ? 0 : (align & Align.Bottom) != 0 ? 1 : 0.5f);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        placed = false;
    }

    void LayOut()
    {
        var space = wrap || shrink ? Node.Size : default;
        if (placed && space == room) return;
        placed = true;
        room = space;
        Clear();
        var app = Node.Tree.App;
        var setter = app.Service<Typesetter>();
        setter.Read(text, font, spread, Fonts.Of(app.Content));
        characters = setter.Characters;

        var side = Side.X;
        var width = wrap && space.X > 0 ? space.X : float.PositiveInfinity;
        block = needed = setter.Place(width, side, lineSpacing);
        var scale = 1f;
        if (shrink && space.X > 0)
        {
            var smallest = Math.Min(1, SmallestShrunk / font);
            // The letters themselves have to fit, not the air above and below; a node without a height takes any.
            var height = space.Y > 0 ? space.Y + font * 0.2f : float.PositiveInfinity;
            if (wrap)
                while (scale > smallest && (block.X > space.X + 0.1f || block.Y > height))
                {
                    scale = Math.Max(smallest, scale - 1 / font);
                    block = setter.Place(space.X / scale, side, lineSpacing) * scale;
                }
            else if (needed.X > space.X)
            {
                // Half pixels: labels in a row then share their letters.
                scale = Math.Max(smallest, MathF.Floor(font * space.X / needed.X * 2) / 2 / font);
                block = needed * scale;
            }
        }
        setter.Cut(shown, scale, pieces);
    }

    // All labels share its tools.
    internal override object? Lack => float.IsNaN(lastScale) && text.Length > 0 ? Node.Tree.App.Service<Typesetter>() : null;

    public override void Draw(Painter painter)
    {
        if (text.Length == 0 || Color.A == 0) return;
        LayOut();
        var corner = Node.Corner;
        var size = Node.Size;
        var side = Side;
        // The point to which the lines are aligned, on the block's upper edge; y down.
        var at = new Vector2(corner.X + size.X * side.X, -corner.Y - size.Y + (size.Y - block.Y) * side.Y);
        var overhang = new Vector2(Math.Max(font * 0.3f, OutlineWidth));
        var from = new Vector2(at.X - block.X * side.X, at.Y) - overhang;
        var extent = block + overhang * 2;
        if (!painter.Sees(new Vector2(from.X, -from.Y - extent.Y), extent)) return;

        var area = SKRect.Create(from.X - at.X, from.Y - at.Y, extent.X, extent.Y);
        var look = new TextPicture.Look(painter.Scale, Color with { A = 255 }, OutlineOn ? Outline : default, OutlineWidth);
        var origin = Vector2.Transform(at with { Y = -at.Y }, painter.Matrix);
        if (picture.Rests(look, origin) && painter.KeepsTexts)
        {
            DrawPicture(painter, origin, area);
            return;
        }
        painter.EnterNode();
        painter.Canvas.Translate(at.X, at.Y);
        var growth = Growth(painter);
        if (growth != 1) painter.Canvas.Scale(growth, growth, 0, block.Y / 2);
        Write(painter, painter.Canvas, painter.Alpha * Color.A / 255, area);
        painter.Canvas.Restore();
    }

    void DrawPicture(Painter painter, Vector2 origin, SKRect area)
    {
        if (!picture.IsDrawn)
        {
            using var surface = picture.Begin(area);
            Write(painter, surface.Canvas, alpha: 1, area);
            picture.Keep(surface);
        }
        picture.Draw(painter, origin, Color.A / 255f);
    }

    /// <param name="area">Holds all letters with their outlines.</param>
    void Write(Painter painter, SKCanvas canvas, float alpha, SKRect area)
    {
        var setter = Node.Tree.App.Service<Typesetter>();
        var outlined = OutlineOn && Outline.A > 0;
        var layered = outlined && alpha < 0.998f;
        if (layered)
        {
            // Faded one by one, the outlines of neighbours would show through the letters.
            setter.Fill.Color = SKColors.White.WithAlpha((byte)(alpha * 255 + 0.5f));
            canvas.SaveLayer(area, setter.Fill);
            alpha = 1;
        }
        if (outlined)
        {
            setter.Stroke.Color = painter.Shown(Outline).Skia;
            foreach (var piece in pieces)
            {
                setter.Stroke.StrokeWidth = OutlineWidth > 0 ? OutlineWidth : Math.Max(ThinnestOutline, piece.Size * thickness);
                canvas.DrawText(piece.Blob, 0, 0, setter.Stroke);
            }
        }
        foreach (var piece in pieces)
        {
            var color = painter.Shown(piece.Color ?? Color with { A = 255 });
            setter.Fill.Color = color.WithAlpha(alpha * color.A / 255).Skia;
            canvas.DrawText(piece.Blob, 0, 0, setter.Fill);
        }
        if (layered) canvas.Restore();
    }

    /// <summary>
    /// Every size needs letters of its own, which cost far more than drawing them. Text that grows or shrinks fast
    /// therefore does so in steps, which nobody sees and all labels share.
    /// </summary>
    float Growth(Painter painter)
    {
        var scale = painter.Scale / painter.PageScale;
        var fast = Math.Abs(scale - lastScale) > scale * 0.02f;
        lastScale = scale;
        return fast ? MathF.Pow(2, MathF.Round(MathF.Log2(scale) * StepsToDouble) / StepsToDouble) / scale : 1;
    }

    void Clear()
    {
        foreach (var piece in pieces) piece.Blob.Dispose();
        pieces.Clear();
        picture.Forget();
    }

    protected override void Disabled() => picture.Forget();

    protected override void Destroyed()
    {
        Clear();
        placed = false;
    }
}
