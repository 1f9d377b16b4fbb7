namespace Shanmen.Engine;

/// <summary>
/// What was drawn once, kept until the limit is reached; what was not used for longest goes first. Shared by all apps
/// of the process. What falls out may still be in use somewhere: the collector frees it.
/// </summary>
sealed class KeptImages<TKey, TImage>(long mostBytes, Func<TImage, long> sizeOf) where TKey : notnull where TImage : class
{
    readonly Dictionary<TKey, LinkedListNode<(TKey Key, TImage Image)>> all = [];
    readonly LinkedList<(TKey Key, TImage Image)> byUse = new();
    long bytes;

    public TImage? Find(TKey key)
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
    public TImage Keep(TKey key, TImage image)
    {
        lock (all)
        {
            if (all.TryGetValue(key, out var other)) return other.Value.Image;
            all[key] = byUse.AddLast((key, image));
            bytes += sizeOf(image);
            while (bytes > mostBytes && byUse.First is { } oldest && oldest.Value.Image != image)
            {
                byUse.RemoveFirst();
                all.Remove(oldest.Value.Key);
                bytes -= sizeOf(oldest.Value.Image);
            }
            return image;
        }
    }
}
