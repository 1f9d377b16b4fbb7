namespace Shanmen.Game.Battle;

/// <summary>The places of the battle, by the names of their maps: content/scenery/maps.txt.</summary>
public sealed class Places
{
    readonly Dictionary<string, string> names = [];

    public Places(Content content)
    {
        Folder = Path.Combine(content.Folder, "scenery");
        var file = Path.Combine(Folder, "maps.txt");
        if (!File.Exists(file)) return;
        foreach (var (_, words) in TextFile.Lines(file)) names[Map(int.Parse(words[0]))] = words[1];
    }

    public static Places Of(Content content) => content.Part(static c => new Places(c));

    string Folder { get; }

    public IReadOnlyCollection<string> Maps => names.Keys;

    /// <summary>The name of a map by its number: fg_03.</summary>
    public static string Map(int id) => $"fg_{id:00}";

    /// <summary>The drawing of one layer of a map's place.</summary>
    public string FileOf(string map, string layer) => Path.Combine(Folder, $"{NameOf(map)}-{layer}.svg");

    public string NameOf(string map) => names.GetValueOrDefault(map) ?? throw new KeyNotFoundException($"maps.txt has no place for {map}.");
}
