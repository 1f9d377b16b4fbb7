namespace Shanmen.Game;

/// <summary>A surname and a given name; a random player name mixes two rows.</summary>
public sealed class CombineNameInfo : Row
{
    public string ID { get; init; }
    public string Surname { get; init; }
    public string Name { get; init; }
}

/// <summary>A word that no player name may contain.</summary>
public sealed class SensitiveWord : Row
{
    public string Word { get; init; }
}
