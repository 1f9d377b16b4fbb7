using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// Draws the tree onto a Skia surface. What is drawn often goes through images at window scale that stand on
/// whole pixels: that is many times faster than anything else here.
/// </summary>
public sealed partial class Painter : IDisposable
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly Walk walk;
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly SKRoundRect rounded = new();

    /// <summary>Set while the node that is being drawn is grey.</summary>
    ImageTwins? greys;

    /// <summary>What it draws is played later, when a store may have freed an image: the recording keeps whole images, not their pieces.</summary>
    bool isRecording;

    public Painter() => walk = new Walk(this);

    /// <summary>
    /// Draws all of the page anew, with the very poses of this moment: for pictures, and for frames that are in no hurry.
    /// </summary>
    public bool IsExact { get; set; }

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Device pixels a page pixel.</summary>
    public float PageScale { get; private set; } = 1;

    /// <summary>From the node that is being drawn to device pixels, y down.</summary>
    public Matrix3x2 Matrix { get; private set; }

    /// <summary>Opacity that the node has from all above it.</summary>
    public float Alpha { get; private set; }

    /// <summary>A colour as the node shows it. Images and rectangles that the painter draws need no such call.</summary>
    public Color Shown(Color color) => greys is null ? color : color.ToGrey();

    KeptImage Shown(KeptImage image) => greys?.Grey(image) ?? image;

    /// <summary>The scale at which the node rests on the device.</summary>
    public float Scale => new Vector2(Matrix.M11, Matrix.M12).Length();

    /// <summary>How far the node is turned on the device, clockwise; 0 also for one that is mirrored or stretched.</summary>
    internal float Turn =>
        Math.Abs(Matrix.M11 + Matrix.M22) + Math.Abs(Matrix.M12 - Matrix.M21) < 0.001f ? MathF.Atan2(Matrix.M12, Matrix.M11) : 0;

    /// <summary>Begins a frame on a canvas.</summary>
    public void Begin(SKCanvas canvas, float scale)
    {
        Canvas = canvas;
        PageScale = scale;
    }

    /// <summary>Draws an image over a rectangle of the node, given by its left lower corner and size.</summary>
    /// <param name="middle">What may be stretched where the image has another size; null stretches all of it.</param>
    public void DrawImage(KeptImage image, Vector2 corner, Vector2 size, Color tint, bool flip = false, Middle? middle = null)
    {
        var opacity = Alpha * tint.A / 255f;
        if (opacity <= 0.002f) return;
        image = Shown(image);
        paint.Color = SKColors.White.WithAlpha((byte)(opacity * 255 + 0.5f));
        var colored = tint is not { R: 255, G: 255, B: 255 };
        // Slow, and meant for tints that change: whatever stays tinted keeps an image of its own.
        if (colored) paint.ColorFilter = SKColorFilter.CreateBlendMode(Shown(tint).WithAlpha(1).Skia, SKBlendMode.Modulate);
        if (Matrix is { M12: 0, M21: 0, M11: > 0, M22: < 0 } && !flip)
        {
            var left = corner.X * Matrix.M11 + Matrix.M31;
            var top = (corner.Y + size.Y) * Matrix.M22 + Matrix.M32;
            var (width, height) = (size.X * Matrix.M11, size.Y * -Matrix.M22);
            if (Math.Abs(width - image.Width) < 1.01f && Math.Abs(height - image.Height) < 1.01f)
                image.DrawUpright(Canvas, WholePixel(new(left, top)), paint, inPieces: opacity > 0.998f && !colored && !isRecording);
            else if (middle is not { } part) image.Stretch(Canvas, SKRect.Create(left, top, width, height), paint);
            else
            {
                // Borders grow with the node's scale, not with its size.
                var growth = Scale / part.Scale;
                var at = WholePixel(new(left, top));
                Canvas.Save();
                Canvas.Translate(at.X, at.Y);
                Canvas.Scale(growth);
                image.Stretch(Canvas, new(0, 0, MathF.Round(width) / growth, MathF.Round(height) / growth), paint, part.Area);
                Canvas.Restore();
            }
        }
        else
        {
            Canvas.Save();
            Canvas.SetMatrix(ToSkia(Matrix3x2.CreateScale(flip ? -1 : 1, -1) * Matrix));
            var x = flip ? -corner.X - size.X : corner.X;
            image.Stretch(Canvas, SKRect.Create(x, -corner.Y - size.Y, size.X, size.Y), paint);
            Canvas.Restore();
        }
        if (colored)
        {
            paint.ColorFilter!.Dispose();
            paint.ColorFilter = null;
        }
    }

    /// <summary>
    /// Draws a figure's pose with its feet at the node's position, on whole pixels. A mere shape takes the tint's colour.
    /// </summary>
    public void DrawPose(KeptImage pose, bool mirrored, Color tint) =>
        DrawAt(pose, Matrix.Translation, Matrix.M12 == 0 ? 0 : MathF.Atan2(Matrix.M12, Matrix.M11), mirrored, tint.A / 255f, tint);

    /// <summary>Draws a piece of an effect with its middle at a place of the node.</summary>
    internal void DrawShape(EffectStore store, string shape, string? color, Vector2 at, float width, float scale, float turn, int angles,
        float alpha, bool mirrored)
    {
        if (alpha * Alpha <= 0.002f) return;
        if (mirrored) at.X = -at.X;
        DrawAt(store.Image(shape, color, width * Scale, scale, turn, angles), Vector2.Transform(at, Matrix), 0, mirrored, alpha);
    }

    /// <summary>Draws an image that was turned with the node, its middle at a place of the node.</summary>
    internal void DrawTurned(KeptImage image, Vector2 at, Color tint) =>
        DrawAt(image, Vector2.Transform(at, Matrix), 0, mirrored: false, tint.A / 255f);

    /// <summary>Whether a text at rest may become an image: it is neither turned nor stretched.</summary>
    internal bool KeepsTexts => !IsExact && greys is null && Matrix is { M12: 0, M21: 0, M11: > 0 } && Matrix.M22 == -Matrix.M11;

    /// <summary>Draws a text that was kept at the node's scale, its origin at a point of the device.</summary>
    internal void DrawText(KeptImage text, Vector2 origin, float alpha) => DrawAt(text, origin, 0, mirrored: false, alpha);

    /// <summary>Draws an image at its own size, with its origin on the device pixel nearest to a point.</summary>
    void DrawAt(KeptImage image, Vector2 point, float radians, bool mirrored, float alpha, Color? shapeColor = null)
    {
        alpha *= Alpha;
        if (alpha <= 0.002f) return;
        image = Shown(image);
        paint.Color = Shown(shapeColor ?? Color.White).Skia.WithAlpha((byte)(Math.Min(alpha, 1) * 255 + 0.5f));
        point = WholePixel(point);
        if (radians == 0 && !mirrored)
        {
            image.DrawUpright(Canvas, point, paint, inPieces: alpha > 0.998f && !isRecording);
            return;
        }
        Canvas.Save();
        Canvas.Translate(point.X, point.Y);
        Canvas.RotateRadians(radians);
        if (mirrored) Canvas.Scale(-1, 1);
        image.Draw(Canvas, 0, 0, radians == 0 ? SKSamplingOptions.Default : Smooth, paint);
        Canvas.Restore();
    }

    public void FillRect(Vector2 corner, Vector2 size, Color color)
    {
        var opacity = Alpha * color.A / 255f;
        if (opacity <= 0.002f) return;
        paint.Color = Shown(color).WithAlpha(opacity).Skia;
        Canvas.DrawRect(DeviceRect(corner, size), paint);
    }

    /// <summary>Fills a rectangle but for a hole with rounded corners.</summary>
    public void FillAround(Vector2 corner, Vector2 size, Vector2 holeCorner, Vector2 holeSize, float radius, Color color)
    {
        var rect = DeviceRect(corner, size);
        // On whole pixels the part around the hole meets the rest without a seam.
        SKRect hole = SKRectI.Round(DeviceRect(holeCorner, holeSize));
        paint.Color = color.WithAlpha(Alpha * color.A / 255f).Skia;
        Canvas.Save();
        Canvas.ClipRect(hole, SKClipOperation.Difference);
        Canvas.DrawRect(rect, paint);
        Canvas.Restore();

        using var rounded = new SKRoundRect(hole, radius * Scale);
        Canvas.Save();
        Canvas.ClipRoundRect(rounded, SKClipOperation.Difference, antialias: true);
        Canvas.DrawRect(SKRect.Intersect(hole, rect), paint);
        Canvas.Restore();
    }

    /// <summary>Sets the canvas to the node's space with y down, for text and shapes; undo it with Restore.</summary>
    public void EnterNode()
    {
        Canvas.Save();
        Canvas.SetMatrix(ToSkia(Matrix3x2.CreateScale(1, -1) * Matrix));
    }

    /// <summary>The upright device rectangle around a rectangle of the node.</summary>
    public SKRect DeviceRect(Vector2 corner, Vector2 size)
    {
        var a = Vector2.Transform(corner, Matrix);
        var b = Vector2.Transform(corner + size, Matrix);
        return new SKRect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
    }

    /// <summary>False where nothing of the rectangle can be seen.</summary>
    public bool Sees(Vector2 corner, Vector2 size) => !Canvas.QuickReject(DeviceRect(corner, size));

    /// <summary>
    /// The nearest whole pixel. Images of an odd size often stand on a half: all of them go the same way, also where the sums before
    /// have left a little less than that.
    /// </summary>
    static Vector2 WholePixel(Vector2 point)
    {
        const float Half = 0.501f;
        return new(MathF.Floor(point.X + Half), MathF.Floor(point.Y + Half));
    }

    static SKMatrix ToSkia(Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public void Dispose()
    {
        paint.Dispose();
        rounded.Dispose();
        beneath?.Dispose();
    }
}
