using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>A bond between heroes. Keys run 1, 2, 3, … in row order.</summary>
public sealed class JiBanList : Row
{
    public int ID { get; init; }
    /// <summary>The hero whose page lists the bond.</summary>
    public int HeroID { get; init; }
    /// <summary>The partners.</summary>
    public ImmutableArray<int> MatchIDs { get; init; }
    public string Name { get; init; }
    /// <summary>{0} to {2} are the parameters.</summary>
    public string Describe { get; init; }
    public int BuffType { get; init; }
    /// <summary>Not 0: adds nothing to soldiers' attack and hit points.</summary>
    public int IsSoldierNum { get; init; }
    public string parameter1 { get; init; }
    public string parameter2 { get; init; }
    public string parameter3 { get; init; }
    public int Cost { get; init; }
}
