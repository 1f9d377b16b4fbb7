namespace Shanmen.Game;

/// <summary>Look-ups that don't fail.</summary>
public static class Extension
{
    public static V? TryGet<K, V>(this IDictionary<K, V> dictionary, K key) => dictionary.TryGetValue(key, out var value) ? value : default;

    // ---- Nothing in the game calls this.

    public static List<V> GetValueList<K, V>(this IDictionary<K, V> dictionary) => [.. dictionary.Values];
}
