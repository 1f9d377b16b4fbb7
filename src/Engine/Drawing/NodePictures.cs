using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>Images of whole nodes, kept while these pop in or out.</summary>
public sealed class NodePictures : IDisposable
{
    readonly Dictionary<Node, SKImage> images = [];

    internal SKImage Get(Node node, float scale, Action<SKCanvas> draw)
    {
        if (images.TryGetValue(node, out var known)) return known;
        var size = SceneTree.PageSize * scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), SKImageInfo.PlatformColorType));
        draw(surface.Canvas);
        return images[node] = surface.Snapshot();
    }

    /// <summary>The node changes again: from now on it is drawn itself.</summary>
    public void Forget(Node node)
    {
        node.AsPicture = false;
        if (images.Remove(node, out var image)) image.Dispose();
    }

    public void Dispose()
    {
        foreach (var image in images.Values) image.Dispose();
        images.Clear();
    }
}
