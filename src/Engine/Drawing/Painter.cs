using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// Draws the tree onto a Skia surface. What is drawn often goes through images at window scale that stand on
/// whole pixels: that is many times faster than anything else here.
/// </summary>
public sealed partial class Painter : IDisposable
{
    readonly Walk walk;
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly SKRoundRect rounded = new();
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>The front veil of the last frame, and what lies beneath it.</summary>
    Veil? veil;
    VeiledPicture? beneath;
    Node? lastCover;

    /// <summary>
    /// Draws all of the page anew, with the very poses of this moment: for pictures, and for frames that are in no hurry.
    /// </summary>
    public bool IsExact { get; set; }

    /// <summary>What it draws is played later, when a store may have freed an image: the recording keeps whole images, not their pieces.</summary>
    bool isRecording;

    public Painter() => walk = new Walk(this);

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Device pixels a page pixel.</summary>
    public float PageScale { get; private set; } = 1;

    /// <summary>From the node that is being drawn to device pixels, y down.</summary>
    public Matrix3x2 Matrix { get; private set; }

    /// <summary>Opacity that the node has from all above it.</summary>
    public float Alpha { get; private set; }

    /// <summary>Set while the node that is being drawn is grey.</summary>
    ImageTwins? greys;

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

    /// <summary>Draws a page-shaped tree into a rectangle of the canvas.</summary>
    /// <param name="onBlack">Nothing of what the canvas held before may show.</param>
    public void DrawPage(SKCanvas canvas, Node root, float scale, Vector2 corner = default, bool onBlack = false)
    {
        Begin(canvas, scale);
        var page = PageToDevice(root.Size, scale, corner);
        var cover = root == root.Tree.Root && root.Tree.Cover is { ActiveInTree: true, Concealed: false } found ? found : null;
        // A page that has just opened may lie over the veil: then the whole frame would be drawn twice.
        if (IsExact || cover != lastCover || !IsShown(veil)) veil = null;
        lastCover = cover;
        if (root.Tree.NewGraphics >= WorthSharing) MakeLacking(root, page, cover);
        root.Tree.NewGraphics = 0;
        if (veil is not null && DrawVeiled(root, page, cover, veil)) return;
        beneath?.Forget();
        if (onBlack) canvas.Clear(SKColors.Black);
        veil = walk.Draw(root, page, cover);
        if (walk.HasMetLifted) veil = null;
    }

    static bool IsShown(Veil? veil)
    {
        if (veil is not { Running: true }) return false;
        for (var node = veil.Node; node is not null; node = node.Parent)
            if (node.Concealed) return false;
        return true;
    }

    /// <summary>
    /// Draws half of what lies beneath the veil into a picture, then the picture and all that lies above it. False where the frame has
    /// to be drawn as a whole after all: something has just been lifted from beneath the veil.
    /// </summary>
    bool DrawVeiled(Node root, Matrix3x2 page, Node? cover, Veil front)
    {
        var canvas = Canvas;
        var area = canvas.DeviceClipBounds;
        if (beneath?.Size != area.Size)
        {
            beneath?.Dispose();
            beneath = new VeiledPicture(area.Size);
        }
        Canvas = beneath.Begin(front);
        walk.Draw(root, page * Matrix3x2.CreateTranslation(-area.Left, -area.Top), cover, upTo: front);
        Canvas.Restore();
        Canvas = canvas;
        if (walk.HasMetLifted) return false;
        beneath.Draw(canvas, area.Location);
        veil = walk.Draw(root, page, first: front.Node, except: front);
        return veil is not null;
    }

    static Matrix3x2 PageToDevice(Vector2 size, float scale, Vector2 corner) =>
        new(scale, 0, 0, -scale, size.X * scale / 2 + corner.X, size.Y * scale / 2 + corner.Y);

    /// <summary>Draws an image over a rectangle of the node, given by its left lower corner and size.</summary>
    public void DrawImage(KeptImage image, Vector2 corner, Vector2 size, Color tint, bool flip = false)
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
            else
                image.Stretch(Canvas, SKRect.Create(left, top, width, height), paint);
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

    sealed class Walk(Painter painter) : TreeWalk
    {
        /// <summary>Where drawing begins; null once the walk has got there.</summary>
        Node? first;
        Veil? except, upTo, met;

        /// <summary>A lifted node came after a veil. It may lie beneath that in the tree, and stands above it all the same.</summary>
        public bool HasMetLifted { get; private set; }

        /// <summary>Draws the tree, or a part of it, and tells the last veil that it met.</summary>
        /// <param name="first">What comes before it isn't drawn; null draws from the root on.</param>
        /// <param name="except">It has been drawn already.</param>
        /// <param name="upTo">What comes after it isn't drawn; null draws all.</param>
        public Veil? Draw(Node root, Matrix3x2 above, Node? first, Veil? except = null, Veil? upTo = null)
        {
            this.first = first;
            this.except = except;
            this.upTo = upTo;
            met = null;
            HasMetLifted = false;
            Visit(root, above);
            return met;
        }

        protected override Matrix3x2 Place(Node node, Matrix3x2 above)
        {
            var matrix = base.Place(node, above);
            if (!node.OnWholePixels) return matrix;
            var corner = Vector2.Transform(node.Corner with { Y = node.Corner.Y + node.Size.Y }, matrix);
            matrix.Translation += WholePixel(corner) - corner;
            return matrix;
        }

        protected override bool Enter(Node node, Matrix3x2 matrix, float alpha)
        {
            HasMetLifted |= node.Lifted && met is not null;
            if (upTo is not null && met == upTo) return false;
            if (node == first) first = null;
            if (first is not null && !LeadsToFirst(node)) return false;
            if (alpha <= 0.002f || (matrix.M11 == 0 && matrix.M12 == 0)) return false;
            painter.Matrix = matrix;
            painter.Alpha = alpha;
            painter.greys = node.GreyInTree ? ImageTwins.Of(node.Tree.App.Content) : null;
            if (node.AsPicture && !painter.IsExact && painter.Scale < painter.PageScale * 1.2f)
            {
                if (painter.newcomers is null) painter.DrawAsPicture(node, matrix, alpha);
                return false;
            }
            if (node.Clips)
            {
                var rect = painter.DeviceRect(node.Corner, node.Size);
                if (painter.Canvas.QuickReject(rect)) return false;
                painter.Canvas.Save();
                if (node.Rounding == 0) painter.Canvas.ClipRect(rect);
                else
                {
                    var radius = node.Rounding * painter.Scale;
                    painter.rounded.SetRect(rect, radius, radius);
                    painter.Canvas.ClipRoundRect(painter.rounded, antialias: true);
                }
            }
            if (first is not null) return true;
            foreach (var component in node.ComponentList)
            {
                if (component is not Graphic { On: true } graphic) continue;
                if (painter.newcomers is not null) painter.Note(graphic);
                else if (component != except) graphic.Draw(painter);
                if (component is Veil veil) met = veil;
            }
            return true;
        }

        protected override void Leave(Node node)
        {
            if (node.Clips) painter.Canvas.Restore();
        }

        bool LeadsToFirst(Node node)
        {
            for (var above = first; above is not null; above = above.Parent)
                if (above == node) return true;
            return false;
        }
    }

    /// <summary>Draws the node once at rest into an image and scales only that: growing text would need new letters each frame.</summary>
    void DrawAsPicture(Node node, Matrix3x2 matrix, float alpha)
    {
        var page = SceneTree.PageSize;
        var (picture, used) = node.Tree.Pictures.Get(node, PageScale, painted =>
        {
            using var inner = new Painter { Canvas = painted, PageScale = PageScale, IsExact = true, isRecording = true };
            var (scale, opacity) = (node.Scale, node.Alpha);
            node.Scale = Vector2.One;
            node.Alpha = 1;
            node.AsPicture = false;
            try
            {
                // The node's pivot stands in the middle of the image.
                Matrix3x2.Invert(node.Local, out var back);
                var toImage = back * PageToDevice(page, PageScale, default);
                inner.MakeLacking(node, toImage);
                inner.walk.Visit(node, toImage);
            }
            finally
            {
                node.Scale = scale;
                node.Alpha = opacity;
                node.AsPicture = true;
            }
        });
        Matrix = matrix;
        Alpha = alpha;
        // A grey node's picture is grey already.
        greys = null;
        var corner = new Vector2(used.Left / PageScale - page.X / 2, page.Y / 2 - used.Bottom / PageScale);
        Canvas.Save();
        Canvas.ClipRect(DeviceRect(corner, new Vector2(used.Width, used.Height) / PageScale));
        DrawImage(picture, -page / 2, page, Color.White);
        Canvas.Restore();
    }
}
