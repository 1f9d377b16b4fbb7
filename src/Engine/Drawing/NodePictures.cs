using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>Images of whole nodes, kept while these pop in or out.</summary>
public sealed class NodePictures : IDisposable
{
    /// <summary>Clear pixels around what is drawn: scaling an image mixes neighbours.</summary>
    const int Rim = 4;

    readonly Dictionary<Node, (SKSurface Surface, KeptImage Image, SKRect Used, float Scale)> pictures = [];

    /// <summary>The last picture's memory serves the next one: a page of fresh memory costs more than drawing a pop-up into it.</summary>
    SKSurface? spare;

    /// <summary>An image of the page's size, and the part of it that holds the node. The rest is neither cleared nor to be drawn.</summary>
    internal (KeptImage Image, SKRect Used) Get(Node node, float scale, Action<SKCanvas> draw)
    {
        if (pictures.TryGetValue(node, out var known))
        {
            if (known.Scale == scale) return (known.Image, known.Used);
            Free(node);
        }
        var size = SceneTree.PageSize * scale;
        var info = new SKImageInfo((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), SKImageInfo.PlatformColorType);
        // Recorded first, to learn how far it reaches.
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(info.Rect, useRTree: true));
        using var drawing = recorder.EndRecording();
        var used = SKRect.Inflate(drawing.CullRect, Rim, Rim);

        var surface = TakeSurface(info);
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(used, Rim, Rim));
        canvas.Clear();
        canvas.DrawPicture(drawing);
        canvas.Restore();
        var image = new KeptImage(surface.Snapshot());
        pictures[node] = (surface, image, used, scale);
        return (image, used);
    }

    SKSurface TakeSurface(SKImageInfo info)
    {
        if (spare is not { } surface || surface.Canvas.DeviceClipBounds.Size != info.Size) return SKSurface.Create(info);
        spare = null;
        return surface;
    }

    /// <summary>The node changes again: from now on it is drawn itself.</summary>
    public void Forget(Node node)
    {
        node.AsPicture = false;
        Free(node);
    }

    void Free(Node node)
    {
        if (!pictures.Remove(node, out var picture)) return;
        picture.Image.Free();
        spare?.Dispose();
        spare = picture.Surface;
    }

    public void Dispose()
    {
        foreach (var node in pictures.Keys.ToArray()) Forget(node);
        spare?.Dispose();
        spare = null;
    }
}
