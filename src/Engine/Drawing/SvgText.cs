using SkiaSharp;
using Svg.Skia;

namespace Shanmen.Engine;

/// <summary>Turns the text of a drawing into a picture.</summary>
static class SvgText
{
    /// <summary>
    /// The picture, or null where there is nothing to see. Its <see cref="SKPicture.CullRect"/> lies close around what it draws.
    /// </summary>
    public static SKPicture? Picture(string svg)
    {
        // The document takes many times the memory of its picture, and takes that along when it is disposed: so a copy is kept.
        using var document = new SKSvg();
        if (document.FromSvg(svg) is not { } picture) return null;
        using var recorder = new SKPictureRecorder();
        // Some shapes reach far over the edge of their drawing.
        var box = picture.CullRect;
        picture.Playback(recorder.BeginRecording(SKRect.Inflate(box, box.Width, box.Height), useRTree: true));
        return recorder.EndRecording();
    }
}
