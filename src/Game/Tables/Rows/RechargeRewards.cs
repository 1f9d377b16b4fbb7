using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>One tier of the rewards for what a player has paid in all; each tier is claimed three times.</summary>
public sealed class ShouChongAwardInfo : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    /// <summary>Shown from this battle level on.</summary>
    public int Level { get; init; }
    /// <summary>Yuan paid in all.</summary>
    public int PayCount { get; init; }
    /// <summary><see cref="ShouChongAwardType"/>s of the first claim.</summary>
    public ImmutableArray<int> AwardTypes1 { get; init; }
    public ImmutableArray<int> AwardCounts1 { get; init; }
    public ImmutableArray<int> AwardTypes2 { get; init; }
    public ImmutableArray<int> AwardCounts2 { get; init; }
    public ImmutableArray<int> AwardTypes3 { get; init; }
    public ImmutableArray<int> AwardCounts3 { get; init; }
}

/// <summary>Rewards for what a player has paid in all.</summary>
public enum ShouChongAwardType
{
    XiaoYaoHero,
    XiaoYaoHeroDeBris,
    Gold,
    Ingot,
    CopperBox,
    SilverBox,
    GoldenBox,
}
