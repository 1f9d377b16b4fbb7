/*
 * Turns listed words into outlined, gradient-filled pictures and keeps them for the next drawing.
 * The constructor reads the list; afterwards Image answers from the kept images or has Letter
 * render the word at the scale asked for. Letter sets up a passing label, paints it three times
 * over itself, widest outline first, and returns a snapshot. Lettering supplies the colours of
 * these layers.
 */
using System.Numerics;
using SkiaSharp;

namespace Shanmen.Game;

/// <summary>A word as its list has it; size in page pixels, tilt in degrees upward.</summary>
public sealed record WordInfo(string Text, float Size, float Tilt, Lettering Lettering);

/// <summary>All words that show like pictures, out of content/sprites/words.txt, and the images that they become.</summary>
public sealed class Words
{
    /// <summary>Strokes of the two outlines in font sizes; half of each shows.</summary>
    const float Inner = 0.2f, Outer = 0.36f;

    readonly Dictionary<string, WordInfo> all = [];
    /// <summary>
    /// Scale belongs to the key because an image is rendered for one scale: the same word at 1 and
    /// at 1.5 makes two images.
    /// </summary>
    readonly KeptImages<(string Name, float Scale)> images;

    public Words(Content content)
    {
        images = new(ImageRoom.Of(content), "words", megabytes: 4);
        File = Path.Combine(content.Folder, "sprites", "words.txt");
        // Without the file the list stays empty, and Image letters the bare names instead.
        if (!System.IO.File.Exists(File)) return;
        TextFile.Read(File, line =>
        {
            if (line is not [var name, var text, var size, var tilt, var lettering])
                throw new FormatException("a word is a name, a text, a size, a tilt and a lettering");
            // A name listed twice throws here, as does an unknown lettering.
            all.Add(name, new(text, TextFile.Number(size), TextFile.Number(tilt), Lettering.Of(lettering)));
        });
    }

    public static Words Of(Content content) => content.Part(static c => new Words(c));

    public string File { get; }

    public IReadOnlyDictionary<string, WordInfo> All => all;

    /// <summary>An image of the word. A word that is missing shows its name.</summary>
    /// <param name="scale">Device pixels a page pixel.</param>
    internal KeptImage Image(string name, float scale, SceneTree tree)
    {
        if (images.Find((name, scale)) is { } kept) return kept;
        if (!all.ContainsKey(name)) tree.App.Log.Error($"words.txt lacks {name}.");
        var word = all.GetValueOrDefault(name) ?? new(name, 30, 0, Lettering.Of("gold"));
        return images.Keep((name, scale), new(Letter(word, scale, tree)));
    }

    static SKImage Letter(WordInfo word, float scale, SceneTree tree)
    {
        var node = new Node(tree, word.Text) { Rotation = word.Tilt };
        var look = word.Lettering;
        var label = node.Add<Label>();
        label.Text = word.Text;
        label.Font = word.Size;
        // The outer stroke reaches half its width beyond the letters: at size 40 it is 14.4 wide,
        // so 7.2 is added on each side.
        node.Size = label.PreferredSize + new Vector2(word.Size * Outer);
        var (sin, cos) = MathF.SinCos(Math.Abs(word.Tilt) * MathF.PI / 180);
        // The upright box that holds the tilted one: 200 by 100 at 30 degrees needs about 223 by
        // 187. A tilt either way needs the same room, hence Abs above.
        var room = new Vector2(node.Size.X * cos + node.Size.Y * sin, node.Size.X * sin + node.Size.Y * cos);

        var (width, height) = ((int)MathF.Ceiling(room.X * scale), (int)MathF.Ceiling(room.Y * scale));
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType));
        using var painter = new Painter();
        var canvas = surface.Canvas;
        Write(look.Outer, Outer);
        Write(look.Inner, Inner);
        // SrcIn colours only what is already painted. On a layer of its own that is just the white
        // letters; straight on the canvas the gradient would cover the outlines too.
        canvas.SaveLayer();
        Write(Color.White, 0);
        // The gradient spans one font size around the middle: in a room 60 high, size 40 runs from
        // 10 to 50, before scaling. Clamp carries the end colours on beyond.
        var top = new SKPoint(0, (room.Y - word.Size) / 2 * scale);
        var bottom = new SKPoint(0, (room.Y + word.Size) / 2 * scale);
        using var gradient = SKShader.CreateLinearGradient(top, bottom, [look.Top.Skia, look.Bottom.Skia], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = gradient, BlendMode = SKBlendMode.SrcIn };
        canvas.DrawPaint(paint);
        canvas.Restore();
        node.Destroy();
        return surface.Snapshot();

        // Fill and outline share a colour, so each pass is a solid shape whose middle the next one
        // covers; stroke 0 leaves the bare letters.
        void Write(Color color, float stroke)
        {
            label.Color = color;
            label.Outline = color;
            label.OutlineWidth = stroke * word.Size;
            label.OutlineOn = stroke > 0;
            painter.DrawPage(canvas, node, scale, (room - node.Size) * scale / 2);
        }
    }
}

/// <summary>How letters are painted: from the top to the bottom, with a dark outline and another one around that.</summary>
public readonly record struct Lettering(Color Top, Color Bottom, Color Inner, Color Outer)
{
    public static Lettering Of(string name) => name switch
    {
        "gold" => Rgb("FFF8D0", "F2A93A", "5C2A08", "FFF3D0"),
        "fire" => Rgb("FFF3A8", "FF7A1E", "6B1208", "FFD98A"),
        "red" => Rgb("FF9A7A", "D92A1C", "4A0A08", "FFF0D8"),
        "jade" => Rgb("F4FFD0", "58B84A", "123F1C", "E8FFD8"),
        "ice" => Rgb("FFFFFF", "6CC4F0", "12365C", "E4F6FF"),
        "violet" => Rgb("FFF0FF", "B47AE8", "3A1460", "F8E8FF"),
        "ink" => Rgb("FFF6DF", "E8C88A", "24110A", "24110A"),
        _ => throw new ArgumentException($"There is no lettering \"{name}\"."),
    };

    static Lettering Rgb(string top, string bottom, string inner, string outer) =>
        new(Color.Parse(top), Color.Parse(bottom), Color.Parse(inner), Color.Parse(outer));
}
