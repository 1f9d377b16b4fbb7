using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

// A page that opens lacks dozens of images and hundreds of letters. All cores make them before it is drawn.
public sealed partial class Painter
{
    /// <summary>Fewer new graphics are soon drawn by one core. A wave of enemies brings some seventy, whose images are there.</summary>
    const int WorthSharing = 90;

    /// <summary>A graphic that was never drawn, and how the painter would draw it.</summary>
    readonly record struct Newcomer(Graphic Graphic, object Lack, Matrix3x2 Matrix, SKRectI Seen, ImageTwins? Greys);

    /// <summary>Set while the painter looks for newcomers instead of drawing.</summary>
    List<Newcomer>? newcomers;

    void Note(Graphic graphic)
    {
        if (graphic.Lack is { } lack) newcomers!.Add(new(graphic, lack, Matrix, Canvas.DeviceClipBounds, greys));
    }

    /// <summary>Makes what a part of the tree lacks: its newcomers are drawn where nobody sees them.</summary>
    void MakeLacking(Node node, Matrix3x2 above, Node? first = null)
    {
        var canvas = Canvas;
        var area = canvas.DeviceClipBounds;
        using var nowhere = new SKNoDrawCanvas(area.Right, area.Bottom);
        var found = newcomers = [];
        Canvas = nowhere;
        walk.Draw(node, above, first);
        Canvas = canvas;
        newcomers = null;

        // The largest group begins first, else all would wait for it in the end: mostly the texts.
        var groups = found.GroupBy(static newcomer => newcomer.Lack).OrderByDescending(Enumerable.Count).ToList();
        // Letters are made only where they really appear. Their shapes are the same in every colour.
        using var letters = new SKBitmap(area.Right, area.Bottom, SKColorType.Alpha8, SKAlphaType.Premul);
        AllCores.Do(groups.Count, i =>
        {
            using var unseen = groups[i].Key is Typesetter ? new SKCanvas(letters) : new SKNoDrawCanvas(area.Right, area.Bottom);
            using var painter = new Painter { Canvas = unseen, PageScale = PageScale, IsExact = true, Alpha = 1 };
            foreach (var newcomer in groups[i]) painter.DrawAlone(newcomer);
        });
    }

    void DrawAlone(Newcomer newcomer)
    {
        Matrix = newcomer.Matrix;
        greys = newcomer.Greys;
        Canvas.Save();
        Canvas.ClipRect(newcomer.Seen);
        // What fails here fails again on the page, which logs it.
        TryToDraw(newcomer.Graphic);
        Canvas.Restore();
    }
}
