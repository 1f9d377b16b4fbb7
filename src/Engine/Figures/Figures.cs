using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>How a pose is coloured when it is drawn into its image.</summary>
public readonly record struct PoseLook(Color Color, bool Silhouette)
{
    public static readonly PoseLook Plain = new(Color.White, false);

    /// <summary>One colour all over, for the flash of a hit.</summary>
    public static readonly PoseLook Flash = new(Color.White, true);
}

/// <summary>A pose as an image, and where its upper left corner lies, seen from the feet, in device pixels.</summary>
public sealed record Pose(SKImage Image, int Left, int Top);

/// <summary>
/// All figures below content/figures, with their clips. A pose is drawn once into an image, 20 a second of each clip,
/// and kept within a limit.
/// </summary>
public sealed class Figures
{
    public const int PosesPerSecond = 20;

    readonly Dictionary<string, string> drawings = [], clipFiles = [];
    readonly ConcurrentDictionary<string, FigureDrawing> read = new();
    readonly ConcurrentDictionary<string, ClipSet> clips = new();
    readonly KeptImages<Key, Pose> poses = new(160L << 20, static pose => pose.Image.Info.BytesSize64);

    readonly record struct Key(FigureDrawing Figure, Clip Clip, int Frame, int Scale, PoseLook Look);

    public Figures(Content content)
    {
        var folder = Path.Combine(content.Folder, "figures");
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var into = Path.GetExtension(file) switch { ".svg" => drawings, ".clips" => clipFiles, _ => null };
            into?.TryAdd(Path.GetFileNameWithoutExtension(file), file);
        }
    }

    public static Figures Of(Content content) => content.Part(static c => new Figures(c));

    public IReadOnlyCollection<string> Names => drawings.Keys;

    /// <summary>A figure, wearing parts: drawings whose groups replace the shapes of the bones with the same id.</summary>
    public FigureDrawing? Find(string name, params IReadOnlyList<string> parts)
    {
        if (!drawings.TryGetValue(name, out var file)) return null;
        var worn = parts.Where(drawings.ContainsKey).Select(part => drawings[part]).ToArray();
        return read.GetOrAdd(worn.Length == 0 ? name : name + "+" + string.Join('+', worn), _ => FigureDrawing.Read(file, worn));
    }

    public ClipSet ClipsOf(FigureDrawing figure) => clips.GetOrAdd(figure.Clips, name =>
        clipFiles.TryGetValue(name, out var file) ? ClipSet.Read(file)
            : throw new InvalidDataException($"{figure.File}: there is no clips file {name}."));

    /// <summary>The kept image of a pose, or null when it has to be made first.</summary>
    public Pose? Kept(FigureDrawing figure, Clip clip, int frame, float scale, PoseLook look) =>
        poses.Find(new Key(figure, clip, frame, Step(scale), look));

    /// <summary>Draws a pose into an image and keeps it.</summary>
    /// <param name="scale">Device pixels a drawing unit.</param>
    public Pose Make(FigureDrawing figure, Clip clip, int frame, float scale, PoseLook look) =>
        poses.Keep(new Key(figure, clip, frame, Step(scale), look), Render(figure, clip, frame, scale, look));

    static int Step(float scale) => (int)MathF.Round(scale * 1000);

    static Pose Render(FigureDrawing figure, Clip clip, int frame, float scale, PoseLook look)
    {
        var bones = new Dictionary<string, BonePose>();
        clip.At((float)frame / PosesPerSecond, bones);
        // Room for raised weapons and fallen bodies; what stays empty is cut off.
        var room = Math.Max(figure.Size.X, figure.Size.Y) * scale;
        var half = (int)MathF.Ceiling(room * 1.3f);
        var info = new SKImageInfo(half * 2, half * 2, SKImageInfo.PlatformColorType);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(half, half + room * 0.35f);
            canvas.Scale(scale);
            using var paint = PaintOf(look);
            if (paint is not null) canvas.SaveLayer(paint);
            figure.Draw(canvas, bones);
            // A layer that is still open would be thrown away.
            if (paint is not null) canvas.Restore();
        }
        var used = Used(bitmap);
        using var cut = new SKBitmap();
        bitmap.ExtractSubset(cut, used);
        using var copy = cut.Copy();
        copy.SetImmutable();
        return new Pose(SKImage.FromBitmap(copy), used.Left - half, used.Top - half - (int)MathF.Round(room * 0.35f));
    }

    static SKPaint? PaintOf(PoseLook look) => look == PoseLook.Plain ? null : new SKPaint
    {
        ColorFilter = SKColorFilter.CreateBlendMode(look.Color.Skia, look.Silhouette ? SKBlendMode.SrcIn : SKBlendMode.Modulate),
    };

    /// <summary>The smallest rectangle with everything that isn't clear.</summary>
    static SKRectI Used(SKBitmap bitmap)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var (width, height) = (bitmap.Width, bitmap.Height);
        var (left, top, right, bottom) = (width, -1, 0, 0);
        for (var y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y + 1;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
        }
        return top < 0 ? new SKRectI(0, 0, 1, 1) : new SKRectI(left, top, right, bottom);
    }
}
