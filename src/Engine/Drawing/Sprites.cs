using System.Globalization;
using System.Numerics;
using System.Xml;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>What lies between the borders of an image: nothing else of it may be stretched.</summary>
/// <param name="Scale">Device pixels a page pixel, as the image was drawn.</param>
public readonly record struct Middle(SKRectI Area, float Scale);

/// <summary>A drawing of an atlas. Its size is known at once, the drawing itself is read when it is about to show.</summary>
public sealed class Sprite(string name, string file)
{
    readonly Lazy<SKPicture> picture = new(() => Read(file, static file =>
        SvgText.Picture(System.IO.File.ReadAllText(file)) ?? throw new InvalidDataException("There is nothing to see.")));
    Vector2 size;
    SKRect slice, outset;
    bool ordered;

    /// <summary>Several threads may measure the same drawing. This is written last, so that none sees a size that isn't there yet.</summary>
    volatile bool measured;

    /// <summary>"Atlas/name".</summary>
    public string Name { get; } = name;
    public string File { get; } = file;

    public override string ToString() => Name;

    /// <summary>Page pixels of the drawing as it was drawn.</summary>
    public Vector2 Size { get { Measure(); return size; } }

    /// <summary>Borders (left, top, right, bottom) that keep their width when the drawing is stretched; all 0 stretches it whole.</summary>
    public SKRect Slice { get { Measure(); return slice; } }

    /// <summary>
    /// How far the drawing reaches over the rectangle that it is put into (left, top, right, bottom): outlines and
    /// shadows stand outside.
    /// </summary>
    public SKRect OutsetAt(Vector2 size)
    {
        Measure();
        if (outset == SKRect.Empty) return outset;
        // Sliced borders keep their width as long as there is room for them; unsliced sides grow with the drawing.
        var whole = size / NativeSize;
        var across = slice.Left + slice.Right;
        var down = slice.Top + slice.Bottom;
        var kept = Math.Min(1, Math.Min(across > 0 ? size.X / (across - outset.Left - outset.Right) : 1,
            down > 0 ? size.Y / (down - outset.Top - outset.Bottom) : 1));
        var scale = new Vector2(across > 0 ? kept : whole.X, down > 0 ? kept : whole.Y);
        return new(outset.Left * scale.X, outset.Top * scale.Y, outset.Right * scale.X, outset.Bottom * scale.Y);
    }

    /// <summary>The size of the rectangle for which it was drawn.</summary>
    public Vector2 NativeSize { get { Measure(); return size - new Vector2(outset.Left + outset.Right, outset.Top + outset.Bottom); } }

    internal void ReadSoon(TaskFactory readers)
    {
        // The exception is kept, and thrown to whoever draws the sprite.
        if (!Interlocked.Exchange(ref ordered, true) && !picture.IsValueCreated) readers.StartNew(() => picture.Value);
    }

    /// <param name="scale">Device pixels a page pixel: the width of sliced borders.</param>
    internal SKImage Draw(int width, int height, float scale)
    {
        var shapes = picture.Value;
        Measure();
        return Bands.Draw(width, height, canvas =>
        {
            if (slice == SKRect.Empty)
            {
                canvas.Scale(width / size.X, height / size.Y);
                canvas.DrawPicture(shapes);
            }
            else
            {
                canvas.Scale(scale);
                DrawSliced(canvas, shapes, width / scale, height / scale, pixel: 1 / scale);
            }
        });
    }

    /// <summary>The middle of an image of it; null where it has no borders.</summary>
    internal Middle? MiddleOf(int width, int height, float scale)
    {
        if (Slice == SKRect.Empty) return null;
        var border = scale * Shrink(width / scale, height / scale);
        // In a pill the borders meet: one line of pixels serves as the middle.
        var left = Math.Min((int)MathF.Ceiling(slice.Left * border), (width - 1) / 2);
        var top = Math.Min((int)MathF.Ceiling(slice.Top * border), (height - 1) / 2);
        var right = Math.Max(left + 1, width - (int)MathF.Ceiling(slice.Right * border));
        var bottom = Math.Max(top + 1, height - (int)MathF.Ceiling(slice.Bottom * border));
        return new(new(left, top, right, bottom), scale);
    }

    /// <summary>Borders shrink together where the whole is smaller than they are.</summary>
    float Shrink(float width, float height) =>
        Math.Min(1, Math.Min(width / (slice.Left + slice.Right), height / (slice.Top + slice.Bottom)));

    void DrawSliced(SKCanvas canvas, SKPicture picture, float width, float height, float pixel)
    {
        var shrink = Shrink(width, height);
        ReadOnlySpan<float> fromX = [0, slice.Left, size.X - slice.Right, size.X];
        ReadOnlySpan<float> fromY = [0, slice.Top, size.Y - slice.Bottom, size.Y];
        ReadOnlySpan<float> toX = [0, slice.Left * shrink, width - slice.Right * shrink, width];
        ReadOnlySpan<float> toY = [0, slice.Top * shrink, height - slice.Bottom * shrink, height];
        for (var x = 0; x < 3; x++)
            for (var y = 0; y < 3; y++)
            {
                var (w, h) = (toX[x + 1] - toX[x], toY[y + 1] - toY[y]);
                if (w <= 0 || h <= 0) continue;
                canvas.Save();
                canvas.ClipRect(new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]));
                // A middle reaches into its borders, or the pixel that a cut goes through would be half empty.
                var (left, right) = x == 1 ? (Reach(slice.Left), Reach(slice.Right)) : default;
                var (top, bottom) = y == 1 ? (Reach(slice.Top), Reach(slice.Bottom)) : default;
                canvas.Translate(toX[x] - left, toY[y] - top);
                var across = Strip(fromX[x], fromX[x + 1]);
                var down = Strip(fromY[y], fromY[y + 1]);
                canvas.Scale((w + left + right) / across.Length, (h + top + bottom) / down.Length);
                canvas.Translate(-across.Start, -down.Start);
                canvas.DrawPicture(picture);
                canvas.Restore();
            }

        float Reach(float border) => border > 0 ? pixel : 0;
    }

    /// <summary>The part of the drawing between two cuts. Where two borders meet, as in a pill, a thin strip around that line.</summary>
    static (float Start, float Length) Strip(float start, float end)
    {
        const float Thinnest = 0.5f;
        return end - start >= Thinnest ? (start, end - start) : ((start + end - Thinnest) / 2, Thinnest);
    }

    /// <summary>Whatever is wrong with the file, the message names it.</summary>
    static T Read<T>(string file, Func<string, T> read)
    {
        try { return read(file); }
        catch (Exception failure) when (failure is not IOException)
        {
            throw new InvalidDataException($"{file}: {failure.Message}", failure);
        }
    }

    void Measure()
    {
        if (measured) return;
        (size, slice, outset) = Read(File, static file =>
        {
            using var reader = XmlReader.Create(file, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
            reader.MoveToContent();
            var box = Numbers(reader.GetAttribute("viewBox") ?? throw new InvalidDataException("It has no viewBox."));
            return (new Vector2(box[2], box[3]), Sides(reader.GetAttribute("data-slice")), Sides(reader.GetAttribute("data-outset")));
        });
        measured = true;
    }

    static SKRect Sides(string? text) => text is null ? SKRect.Empty : Numbers(text) is [var left, var top, var right, var bottom]
        ? new(left, top, right, bottom) : throw new FormatException($"\"{text}\" are not four sides.");

    internal static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
}

/// <summary>
/// All drawings below content/sprites, by atlas (the folder) and name. Images of them are made at the size in
/// which they show and kept within a limit.
/// </summary>
public sealed class Sprites
{
    readonly record struct Key(Sprite Sprite, int Width, int Height, float Scale);

    readonly Dictionary<string, Sprite> all = [];
    readonly KeptImages<Key> images;

    // Half of the machine stays free: a scene names hundreds of drawings at once.
    readonly TaskFactory readers =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    public Sprites(Content content)
    {
        images = new(ImageRoom.Of(content), "sprites", megabytes: 32);
        var folder = Path.Combine(content.Folder, "sprites");
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(folder, file)[..^4].Replace('\\', '/');
            all[name] = new Sprite(name, file);
        }
        ReadOtherNames(Path.Combine(folder, "names.txt"));
    }

    public static Sprites Of(Content content) => content.Part(static c => new Sprites(c));

    public IReadOnlyCollection<string> Names => all.Keys;

    /// <summary>The drawing, or null where there is none of that name.</summary>
    public Sprite? Find(string name) => all.GetValueOrDefault(name);

    /// <summary>Has a drawing that is likely to show read on another thread.</summary>
    public void ReadSoon(string name) => Find(name)?.ReadSoon(readers);

    /// <summary>An image of exactly this many device pixels.</summary>
    /// <param name="scale">Device pixels a page pixel; it matters to sliced drawings only.</param>
    public KeptImage Image(Sprite sprite, int width, int height, float scale)
    {
        var key = new Key(sprite, width, height, sprite.Slice == SKRect.Empty ? 1 : scale);
        return images.Find(key) ?? images.Keep(key, new(sprite.Draw(width, height, scale)));
    }

    /// <summary>Lines "Atlas/name = Atlas/name": one drawing under several names.</summary>
    void ReadOtherNames(string file)
    {
        if (!File.Exists(file)) return;
        foreach (var line in File.ReadLines(file))
        {
            var parts = line.Split('#')[0].Split('=', StringSplitOptions.TrimEntries);
            if (parts.Length == 2 && all.TryGetValue(parts[1], out var sprite)) all.TryAdd(parts[0], sprite);
        }
    }
}
