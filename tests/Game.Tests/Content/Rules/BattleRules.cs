namespace Shanmen.Game.Tests;

/// <summary>Every map that a level or a dungeon point names has its place, drawn in all layers.</summary>
sealed class MapsHavePlaces : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var places = Places.Of(content);
        foreach (var map in places.Maps)
            foreach (var layer in FgItem.Layers)
                if (!File.Exists(places.FileOf(map, layer)))
                    yield return Wrong("scenery/maps.txt", 0, $"The place of {map} lacks its layer {layer}.");

        var used = Tables.Of(content).Rows<LevelInfo>().Select(row => ((Row)row, row.mapID))
            .Concat(Tables.Of(content).Rows<EctypeMap>().Select(row => ((Row)row, row.mapID)));
        foreach (var (row, map) in used)
            if (!places.Maps.Contains(Places.Map(map))) yield return Wrong(row, $"There is no place for map {map}.");
    }
}

/// <summary>Every enemy has a figure with the clips of a fight, and an effect that shows what its attack's sound lets hear.</summary>
sealed class EnemiesAreDrawn : ContentRule
{
    static readonly string[] Clips = ["Stand", "Attack", "Hurt", "dead"];

    public override IEnumerable<Finding> Check(Content content)
    {
        var figures = Figures.Of(content);
        var effects = EffectStore.Of(content);
        foreach (var row in Tables.Of(content).Rows<EnemyInfo>())
        {
            if (figures.Find(row.PrefabName) is { } figure)
            {
                foreach (var clip in Clips)
                    if (figures.ClipsOf(figure).Find(clip) is null) yield return Wrong(row, $"{row.PrefabName} has no clip {clip}.");
            }
            else yield return Wrong(row, $"There is no figure {row.PrefabName}.");
            if (!effects.Has(Enemy.AttackEffectOf(row))) yield return Wrong(row, $"There is no effect {Enemy.AttackEffectOf(row)}.");
        }
    }
}

/// <summary>An enemy with a name of its own has a figure of its own.</summary>
sealed class EnemiesLookDifferent : RowRule<EnemyInfo>
{
    protected override IEnumerable<string> Faults(EnemyInfo row, Tables tables) => tables.Rows<EnemyInfo>()
        .Where(other => other.MonsterID < row.MonsterID && other.PrefabName == row.PrefabName)
        .Select(other => $"It looks like {other.Name}.");
}
