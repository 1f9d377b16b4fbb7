using SkiaSharp;
using Svg.Skia;

namespace Shanmen.Engine;

/// <summary>Turns the text of a drawing into a picture.</summary>
static class SvgText
{
    /// <summary>The picture, or null where there is nothing to see.</summary>
    public static SKPicture? Picture(string svg)
    {
        // The document takes many times the memory of its picture, so only that is kept. Disposed, it would take the picture along.
        var document = new SKSvg();
        document.FromSvg(svg);
        return document.Picture;
    }
}
