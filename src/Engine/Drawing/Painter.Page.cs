using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

// How a page is drawn: the order of its nodes, and what can be left out.
public sealed partial class Painter
{
    /// <summary>The front veil of the last frame, and what lies beneath it.</summary>
    Veil? veil;
    VeiledPicture? beneath;
    Node? lastCover;
    bool hasDrawn;

    /// <summary>Draws a page-shaped tree into a rectangle of the canvas.</summary>
    /// <param name="onBlack">Nothing of what the canvas held before may show.</param>
    public void DrawPage(SKCanvas canvas, Node root, float scale, Vector2 corner = default, bool onBlack = false)
    {
        Begin(canvas, scale);
        var page = PageToDevice(root.Size, scale, corner);
        var cover = root == root.Tree.Root && root.Tree.Cover is { ActiveInTree: true, Concealed: false } found ? found : null;
        // Where the veil has gone, or a page that has just opened lies over it, the whole frame would be drawn twice.
        if (IsExact || cover != lastCover || !IsShown(veil)) veil = null;
        lastCover = cover;
        // What hangs outside the scene isn't counted: there a painter's first page is new.
        if (!hasDrawn || root.Tree.NewGraphics >= WorthSharing) MakeLacking(root, page, cover);
        hasDrawn = true;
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

    /// <summary>What can't be drawn is left out, and logged once.</summary>
    void Draw(Graphic graphic)
    {
        if (TryToDraw(graphic) is { } failure) graphic.LogFault(failure);
    }

    /// <summary>
    /// Answers what went wrong, and then leaves the canvas as it was.
    /// Without a font nobody could read anything: that ends the game.
    /// </summary>
    Exception? TryToDraw(Graphic graphic)
    {
        var saved = Canvas.SaveCount;
        try
        {
            graphic.Draw(this);
            return null;
        }
        catch (Exception failure) when (failure is not MissingFontException)
        {
            Canvas.RestoreToCount(saved);
            return failure;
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
                else if (component != except) painter.Draw(graphic);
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
}
