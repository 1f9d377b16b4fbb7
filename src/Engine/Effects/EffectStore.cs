using System.Collections.Concurrent;
using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// The effects below content/effects, the shapes that they are made of, and images of these: in any palette, at sixteen
/// sizes and sixteen angles, so that what grows or spins is still drawn as ready images.
/// </summary>
public sealed partial class EffectStore
{
    /// <summary>Kept sizes and angles of a shape, and the angles of one that looks where it goes, or at something.</summary>
    internal const int Steps = 16, AlongSteps = 60, AimedSteps = 360;

    readonly record struct Key(string Shape, string? Color, int Width, int Angle);

    /// <summary>A shape in one palette; its box is seen from its own middle, y down.</summary>
    sealed record Shape(SKPicture Picture, SKRect Box);

    readonly Dictionary<string, string> files = [], shapeFiles = [];
    readonly Dictionary<string, string[]> palettes = [];
    readonly ConcurrentDictionary<string, EffectFile> effects = new();
    readonly ConcurrentDictionary<(string, string?), Shape> shapes = new();
    readonly KeptImages<Key> images;

    public EffectStore(Content content)
    {
        images = new(ImageRoom.Of(content), "effects", megabytes: 20);
        var folder = Path.Combine(content.Folder, "effects");
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*.effect", SearchOption.AllDirectories))
            files.TryAdd(Path.GetFileNameWithoutExtension(file), file);
        foreach (var file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
            shapeFiles.TryAdd(Path.GetFileNameWithoutExtension(file), file);
        foreach (var (_, words) in TextFile.Lines(Path.Combine(folder, "palettes.txt"))) palettes[words[0]] = words[1..];
    }

    public static EffectStore Of(Content content) => content.Part(static c => new EffectStore(c));

    public IReadOnlyCollection<string> Names => files.Keys;

    public bool Has(string name) => files.ContainsKey(name);

    /// <summary>Reads an effect with all shapes that it uses; fails with file and line.</summary>
    public void Read(string name)
    {
        foreach (var part in Get(name)?.Parts ?? [])
            foreach (var shape in part.Shapes) Get(shape, part.Color);
    }

    /// <summary>Drawings that follow each other keep their sizes to one another.</summary>
    internal float Ratio(EffectPart part, string shape) =>
        (part.Count == 1 || part.Flips > 0) && shape != part.Shapes[0]
            ? SizeOf(shape, part.Color).X / SizeOf(part.Shapes[0], part.Color).X
            : 1;

    internal EffectFile? Get(string name) =>
        files.TryGetValue(name, out var file) ? effects.GetOrAdd(name, static (_, path) => EffectFile.Read(path), file) : null;

    /// <summary>Width and height of a shape as it was drawn, in page pixels.</summary>
    internal Vector2 SizeOf(string shape, string? color)
    {
        var box = Get(shape, color).Box;
        return new(box.Width, box.Height);
    }

    /// <param name="width">Device pixels when it is as large as it stays.</param>
    /// <param name="scale">Share of that size, drawn in one of sixteen steps; what overshoots has finer ones.</param>
    /// <param name="degrees">Clockwise.</param>
    /// <param name="angles">How many angles there are images of.</param>
    internal KeptImage Image(string shape, string? color, float width, float scale, float degrees, int angles)
    {
        var steps = scale > 1 ? 2 * Steps : Steps;
        var size = Math.Max(1, (int)MathF.Round(width * MathF.Ceiling(scale * steps) / steps));
        var turn = (int)(MathF.Round(degrees * angles / 360) * 360 / angles);
        turn = (turn % 360 + 360) % 360;
        var key = new Key(shape, color, size, turn);
        return images.Find(key) ?? images.Keep(key, Draw(Get(shape, color), size, turn));
    }

    static KeptImage Draw(Shape shape, int width, int degrees)
    {
        var scale = width / shape.Box.Width;
        var matrix = SKMatrix.CreateRotationDegrees(degrees).PreConcat(SKMatrix.CreateScale(scale, scale));
        var box = matrix.MapRect(shape.Box);
        var (left, top) = (MathF.Floor(box.Left), MathF.Floor(box.Top));
        var image = Bands.Draw((int)MathF.Ceiling(box.Right - left) + 1, (int)MathF.Ceiling(box.Bottom - top) + 1, canvas =>
        {
            canvas.Translate(-left, -top);
            canvas.Concat(in matrix);
            // The picture begins at the corner of the shape's box.
            canvas.Translate(shape.Box.Left, shape.Box.Top);
            canvas.DrawPicture(shape.Picture);
        });
        return new(image, (int)left, (int)top);
    }

    Shape Get(string name, string? color) => shapes.GetOrAdd((name, color), key =>
    {
        if (!shapeFiles.TryGetValue(key.Item1, out var file))
            throw new InvalidDataException($"There is no shape {key.Item1} in content/effects.");
        var text = File.ReadAllText(file);
        if (key.Item2 is { } palette) text = Recolor(text, palette);
        var box = Sprite.Numbers(ViewBox().Match(text).Groups[1].Value);
        var picture = SvgText.Picture(text) ?? throw new InvalidDataException($"{file} can't be drawn.");
        return new Shape(picture, SKRect.Create(box[0], box[1], box[2], box[3]));
    });

    /// <summary>Every colour that plays a part in some palette becomes the one that plays it in the palette asked for.</summary>
    string Recolor(string svg, string palette)
    {
        if (!palettes.TryGetValue(palette, out var wanted))
            throw new InvalidDataException($"There is no palette {palette} in palettes.txt.");
        return HexColor().Replace(svg, match =>
        {
            foreach (var colors in palettes.Values)
            {
                var role = Array.FindIndex(colors, color => match.Groups[1].ValueSpan.Equals(color, StringComparison.OrdinalIgnoreCase));
                if (role >= 0) return "#" + wanted[role];
            }
            return match.Value;
        });
    }

    [GeneratedRegex("#([0-9a-fA-F]{6})")]
    private static partial Regex HexColor();

    [GeneratedRegex("viewBox=\"([^\"]+)\"")]
    private static partial Regex ViewBox();
}
