using System.Collections.Frozen;
using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>
/// What formulas ask of the tables again and again: numbers that stand there as texts, and rows found by more than their key.
/// Worked out once for all running games.
/// </summary>
sealed class TableNumbers(Tables tables)
{
    public FrozenDictionary<int, Bond> Bonds { get; } = tables.Rows<JiBanList>().ToFrozenDictionary(row => row.ID, Bond.Of);

    /// <summary>The first bond of each kind. Where a kind counts by itself, further ones don't.</summary>
    public FrozenDictionary<JibanBuffType, Bond> FirstBonds { get; } =
        tables.Rows<JiBanList>().DistinctBy(row => row.BuffType).Select(Bond.Of).ToFrozenDictionary(bond => bond.Kind);

    /// <summary>The buffs of the arena's store: what each raises, and by how many percent.</summary>
    public FrozenDictionary<int, (int Raises, int Percent)> ArenaBuffs { get; } =
        tables.Rows<RankStoreList>().ToFrozenDictionary(row => row.ID, row => (row.BuffType, StaticData.PercentToString(row.Parameter3)));

    /// <summary>The inner-power skills of each kind of soldier, in the order of their numbers.</summary>
    public FrozenDictionary<int, ImmutableArray<SoldierSkillInfo>> SoldierSkills { get; } =
        tables.Rows<SoldierSkillInfo>().GroupBy(row => row.SoldierID).ToFrozenDictionary(kind => kind.Key, kind => kind.ToImmutableArray());

    public FrozenDictionary<int, SkillInfo> Techniques { get; } = tables.Rows<SkillInfo>().ToFrozenDictionary(row => row.ID);

    readonly FrozenDictionary<int, ImmutableArray<UpTreasureInfo>> treasures =
        tables.Rows<TreasureInfo>().ToFrozenDictionary(row => row.ID, row => TreasureLevels(tables, row.ID));

    /// <summary>The row of a treasure's level; none for level 0 or beyond the last.</summary>
    public UpTreasureInfo? Treasure(int treasure, int level) =>
        treasures.TryGetValue(treasure, out var levels) && level >= 1 && level <= levels.Length ? levels[level - 1] : null;

    static ImmutableArray<UpTreasureInfo> TreasureLevels(Tables tables, int treasure)
    {
        var levels = ImmutableArray.CreateBuilder<UpTreasureInfo>();
        while (tables.Find<UpTreasureInfo>($"{treasure}_{levels.Count + 1}") is { } row) levels.Add(row);
        return levels.ToImmutable();
    }
}

/// <summary>A bond with its values as numbers.</summary>
sealed record Bond(int ID, JibanBuffType Kind, bool ForSoldiers, ImmutableArray<int> Values)
{
    public static Bond Of(JiBanList row)
    {
        string[] values = [row.parameter1, row.parameter2, row.parameter3];
        return new(row.ID, (JibanBuffType)row.BuffType, row.IsSoldierNum == 0, [.. values.Select(StaticData.PercentToString)]);
    }
}
