using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>Images of whole nodes, kept while these pop in or out.</summary>
public sealed class NodePictures : IDisposable
{
    readonly Dictionary<Node, (SKSurface Surface, SKImage Image)> pictures = [];

    /// <summary>The last picture's memory serves the next one: a page of fresh memory costs more than drawing a pop-up into it.</summary>
    SKSurface? spare;

    internal SKImage Get(Node node, float scale, Action<SKCanvas> draw)
    {
        if (pictures.TryGetValue(node, out var known)) return known.Image;
        var size = SceneTree.PageSize * scale;
        var surface = Blank(new SKImageInfo((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), SKImageInfo.PlatformColorType));
        draw(surface.Canvas);
        var image = surface.Snapshot();
        pictures[node] = (surface, image);
        return image;
    }

    SKSurface Blank(SKImageInfo info)
    {
        if (spare is not { } surface || surface.Canvas.DeviceClipBounds.Size != info.Size) return SKSurface.Create(info);
        spare = null;
        surface.Canvas.Clear();
        return surface;
    }

    /// <summary>The node changes again: from now on it is drawn itself.</summary>
    public void Forget(Node node)
    {
        node.AsPicture = false;
        if (!pictures.Remove(node, out var picture)) return;
        picture.Image.Dispose();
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
