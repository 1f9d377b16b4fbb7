using System.Collections.Concurrent;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>One picture of a clip.</summary>
/// <param name="Scale">Device pixels a drawing unit.</param>
/// <param name="Tint">What its colours are multiplied with.</param>
public readonly record struct Pose(FigureDrawing Figure, Clip Clip, int Frame, float Scale, Color Tint)
{
    /// <summary>Frames that look alike are one.</summary>
    public int Frame { get; init => field = Clip.FirstAlike(value); } = Clip.FirstAlike(Frame);
}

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
    readonly KeptImages<(Pose Pose, bool IsShape)> images;
    readonly ConcurrentDictionary<Pose, bool> ordered = new();

    public Figures(Content content)
    {
        images = new(ImageRoom.Of(content), "poses", megabytes: 56);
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

    /// <summary>The image of a pose with its origin between the feet, or null when it has to be drawn first.</summary>
    public KeptImage? Kept(Pose pose) => images.Find((pose, false));

    /// <summary>The image of a pose, drawn now where it isn't kept.</summary>
    public KeptImage Image(Pose pose) => Kept(pose) ?? images.Keep((pose, false), Render(pose));

    /// <summary>Only the shape of a pose, which takes the colour that it is drawn with.</summary>
    public KeptImage Shape(Pose pose) => images.Find((pose, true)) ?? images.Keep((pose, true), ShapeOf(Image(pose)));

    /// <summary>Has the poses of a clip drawn on another thread, beginning with this one.</summary>
    public void Order(Pose first)
    {
        if (ordered.TryAdd(first with { Frame = 0 }, true)) Task.Run(() => DrawClip(first));
    }

    void DrawClip(Pose first)
    {
        var count = LastFrame(first.Clip, first.Clip.Loops) + 1;
        try
        {
            Image(first);
            for (var i = 1; i < count; i++) Image(first with { Frame = (first.Frame + i) % count });
        }
        finally { ordered.TryRemove(first with { Frame = 0 }, out _); }
    }

    /// <summary>The end of a clip that loops is its beginning, and needs no pose of its own.</summary>
    public static int LastFrame(Clip clip, bool loops) => Math.Max(0, (int)(clip.Length * PosesPerSecond) - (loops ? 1 : 0));

    static KeptImage Render(Pose pose)
    {
        var bones = new Dictionary<string, BonePose>();
        pose.Clip.At((float)pose.Frame / PosesPerSecond, bones);
        var box = SKRectI.Ceiling(SKMatrix.CreateScale(pose.Scale, pose.Scale).MapRect(pose.Figure.Bounds(bones)), outwards: true);
        box.Inflate(1, 1);
        using var bitmap = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKImageInfo.PlatformColorType));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Translate(-box.Left, -box.Top);
            canvas.Scale(pose.Scale);
            pose.Figure.Draw(canvas, bones);
            if (pose.Tint != Color.White) canvas.DrawColor(pose.Tint.Skia, SKBlendMode.Modulate);
        }
        // The boxes of turned bones have empty corners.
        var used = Used(bitmap);
        using var all = bitmap.PeekPixels();
        using var cut = all.ExtractSubset(used);
        return new(SKImage.FromPixelCopy(cut), box.Left + used.Left, box.Top + used.Top);
    }

    static KeptImage ShapeOf(KeptImage pose)
    {
        using var surface = SKSurface.Create(new SKImageInfo(pose.Width, pose.Height, SKColorType.Alpha8));
        pose.Draw(surface.Canvas, -pose.Left, -pose.Top);
        return new(surface.Snapshot(), pose.Left, pose.Top);
    }

    /// <summary>The smallest rectangle with everything that isn't clear.</summary>
    static SKRectI Used(SKBitmap bitmap)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var (width, height) = (bitmap.Width, bitmap.Height);
        var left = width;
        var top = -1;
        var right = 0;
        var bottom = 0;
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
