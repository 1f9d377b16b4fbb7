using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// An image out of a store, with the place of its upper left corner as seen from its own origin. The store frees it when it
/// needs the room, so whoever draws it asks for it anew in each frame.
/// </summary>
public sealed class KeptImage(SKImage image, int left = 0, int top = 0)
{
    readonly Lock gate = new();
    SKImage? image = image;
    SolidCore? core;
    bool isCut;

    public int Left { get; } = left;
    public int Top { get; } = top;
    public int Width { get; } = image.Width;
    public int Height { get; } = image.Height;

    internal long Bytes { get; } = image.Info.BytesSize64;

    /// <summary>Keeps other threads from freeing the pixels until the answer is disposed.</summary>
    public Held Hold() => new(gate.EnterScope(), image);

    /// <summary>Draws it with its origin at a point.</summary>
    public void Draw(SKCanvas canvas, float x, float y, SKSamplingOptions sampling = default, SKPaint? paint = null)
    {
        using var held = Hold();
        if (held.Image is { } pixels) canvas.DrawImage(pixels, x + Left, y + Top, sampling, paint);
    }

    /// <summary>Draws it at its own size onto whole pixels of an upright canvas.</summary>
    /// <param name="inPieces">Allowed where the paint neither pales nor colours it, and the canvas draws at once.</param>
    internal void DrawUpright(SKCanvas canvas, Vector2 at, SKPaint paint, bool inPieces)
    {
        using var held = Hold();
        if (held.Image is not { } pixels) return;
        if (inPieces && !isCut)
        {
            core = SolidCore.Of(pixels);
            isCut = true;
        }
        if (inPieces && core is not null) core.Draw(canvas, at.X + Left, at.Y + Top, paint);
        else canvas.DrawImage(pixels, at.X + Left, at.Y + Top, SKSamplingOptions.Default, paint);
    }

    /// <summary>Draws it over a rectangle.</summary>
    /// <param name="middle">The part that is stretched; null stretches all of it.</param>
    internal void Stretch(SKCanvas canvas, SKRect over, SKPaint paint, SKRectI? middle = null)
    {
        using var held = Hold();
        if (held.Image is not { } pixels) return;
        if (middle is { } part) canvas.DrawImageNinePatch(pixels, part, over, SKFilterMode.Linear, paint);
        else canvas.DrawImage(pixels, over, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    internal void Free()
    {
        lock (gate)
        {
            core?.Dispose();
            image?.Dispose();
            image = null;
        }
    }

    /// <summary>The pixels for the moment; null where they have been freed.</summary>
    public ref struct Held(Lock.Scope scope, SKImage? image)
    {
        Lock.Scope scope = scope;

        public SKImage? Image { get; } = image;

        public void Dispose() => scope.Dispose();
    }
}
