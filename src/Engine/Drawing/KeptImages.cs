namespace Shanmen.Engine;

/// <summary>
/// What was drawn once, kept until the limit is reached; what was not asked for longest goes first. Shared by all apps of
/// the process. What goes is freed at once: the collector can't see how large it is and would take minutes.
/// </summary>
/// <param name="megabytes">The limit while the page is drawn at its own size.</param>
public sealed class KeptImages<TKey>(ImageRoom room, int megabytes) where TKey : notnull
{
    readonly Dictionary<TKey, LinkedListNode<(TKey Key, KeptImage Image)>> all = [];
    readonly LinkedList<(TKey Key, KeptImage Image)> byUse = new();
    long bytes;

    /// <summary>The image, or null where it has to be drawn first.</summary>
    public KeptImage? Find(TKey key)
    {
        lock (all)
        {
            if (!all.TryGetValue(key, out var node)) return null;
            byUse.Remove(node);
            byUse.AddLast(node);
            return node.Value.Image;
        }
    }

    /// <summary>Keeps an image, or gives the one that somebody else has just made.</summary>
    public KeptImage Keep(TKey key, KeptImage image)
    {
        lock (all)
        {
            if (Find(key) is { } other)
            {
                image.Free();
                return other;
            }
            all[key] = byUse.AddLast((key, image));
            bytes += image.Bytes;
            while (bytes > room.Bytes(megabytes) && byUse.First!.Value is var oldest && oldest.Image != image)
            {
                byUse.RemoveFirst();
                all.Remove(oldest.Key);
                bytes -= oldest.Image.Bytes;
                oldest.Image.Free();
            }
            return image;
        }
    }
}

/// <summary>In a larger window every image is larger, and the limits of all stores grow with them.</summary>
public sealed class ImageRoom
{
    public static ImageRoom Of(Content content) => content.Part(static _ => new ImageRoom());

    /// <summary>Device pixels a page pixel.</summary>
    public float PageScale { get; set; } = 1;

    internal long Bytes(int megabytes) => (long)(((long)megabytes << 20) * Math.Max(1, PageScale * PageScale));
}
