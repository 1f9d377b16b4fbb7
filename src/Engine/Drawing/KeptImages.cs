namespace Shanmen.Engine;

/// <summary>
/// What was drawn once, kept for some minutes or until the limit is reached; what was not asked for longest goes first. Shared by
/// all apps of the process. What goes is freed at once: the collector can't see how large it is and would take minutes.
/// </summary>
/// <param name="name">What it keeps, for the log.</param>
/// <param name="megabytes">The limit while the page is drawn at its own size.</param>
public sealed class KeptImages<TKey>(ImageRoom room, string name, int megabytes) where TKey : notnull
{
    static readonly TimeSpan InUse = TimeSpan.FromSeconds(1), BetweenReports = TimeSpan.FromSeconds(10);

    /// <summary>The picture of the start or of a page that is seldom opened would else take its room all day.</summary>
    static readonly TimeSpan Forgotten = TimeSpan.FromMinutes(5);

    record struct Entry(TKey Key, KeptImage Image, long AskedAt);

    readonly Dictionary<TKey, LinkedListNode<Entry>> all = [];
    readonly LinkedList<Entry> byUse = new();
    long bytes;
    long? reportedAt;

    /// <summary>The image, or null where it has to be drawn first.</summary>
    public KeptImage? Find(TKey key)
    {
        lock (all)
        {
            if (!all.TryGetValue(key, out var node)) return null;
            node.ValueRef.AskedAt = room.Time.GetTimestamp();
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
            all[key] = byUse.AddLast(new Entry(key, image, room.Time.GetTimestamp()));
            bytes += image.Bytes;
            while (byUse.First!.Value is var oldest && oldest.Image != image
                && (bytes > room.Bytes(megabytes) || room.Time.GetElapsedTime(oldest.AskedAt) > Forgotten))
            {
                byUse.RemoveFirst();
                all.Remove(oldest.Key);
                bytes -= oldest.Image.Bytes;
                oldest.Image.Free();
                if (room.Time.GetElapsedTime(oldest.AskedAt) < InUse) ReportCrowding(oldest.Key);
            }
            return image;
        }
    }

    /// <summary>What a page shows doesn't fit, so it is drawn anew in every frame. Nothing else tells why that page is slow.</summary>
    void ReportCrowding(TKey dropped)
    {
        if (reportedAt is { } last && room.Time.GetElapsedTime(last) < BetweenReports) return;
        reportedAt = room.Time.GetTimestamp();
        room.Log?.Error($"The {megabytes} MB for {name} are too few: an image drawn within the last second had to go ({dropped}).");
    }
}

/// <summary>In a larger window every image is larger, and the limits of all stores grow with them.</summary>
public sealed class ImageRoom
{
    public static ImageRoom Of(Content content) => content.Part(static _ => new ImageRoom());

    /// <summary>Device pixels a page pixel.</summary>
    public float PageScale { get; set; } = 1;

    /// <summary>Hears of a store that is too small. Only who draws in real time sets it: a test runs through minutes in a second.</summary>
    public Log? Log { get; set; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    internal long Bytes(int megabytes) => (long)(((long)megabytes << 20) * Math.Max(1, PageScale * PageScale));
}
