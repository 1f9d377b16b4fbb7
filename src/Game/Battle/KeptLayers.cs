using System.Collections.Concurrent;

namespace Shanmen.Game.Battle;

/// <summary>
/// The pictures of a place whose scene has ended. They wait for the next scene, which mostly begins in the same place: the battle
/// does, once the loading scene has played it ahead.
/// </summary>
sealed class KeptLayers
{
    readonly ConcurrentDictionary<string, LayerPicture> byLayer = new();

    public static KeptLayers Of(Content content) => content.Part(static _ => new KeptLayers());

    public void Keep(string layer, LayerPicture picture)
    {
        if (byLayer.TryRemove(layer, out var older)) older.Dispose();
        byLayer[layer] = picture;
    }

    /// <summary>The picture of this drawing, if the last scene had it at this scale.</summary>
    public LayerPicture? Take(string layer, string file, float scale)
    {
        if (!byLayer.TryRemove(layer, out var picture)) return null;
        if ((picture.File, picture.Scale) == (file, scale)) return picture;
        picture.Dispose();
        return null;
    }

    public void Free()
    {
        foreach (var layer in byLayer.Keys)
            if (byLayer.TryRemove(layer, out var picture)) picture.Dispose();
    }
}
