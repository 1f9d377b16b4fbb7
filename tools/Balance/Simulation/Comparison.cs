namespace Shanmen.Game.Balance;

/// <summary>Holds games in which the player leaves something alone against those in which he uses everything.</summary>
sealed class Comparison(Content content)
{
    public const int Goal = 300;
    const int Games = 4, Cores = 2;

    /// <summary>What makes the school stronger for good.</summary>
    public static readonly Pursuit[] Pillars =
        [Pursuit.Heroes, Pursuit.Gear, Pursuit.Forge, Pursuit.Manuals, Pursuit.Treasures, Pursuit.Bonds];

    /// <summary>Of play, to the goal, with everything.</summary>
    public double Minutes => minutes ??= Play([]).Minutes;
    double? minutes;

    /// <summary>How many times as long he plays, and the level that he has by then: the goal, unless he gave up.</summary>
    public (double Factor, int Level) Without(Pursuit pursuit)
    {
        var (played, level) = Play([pursuit]);
        return (played / Minutes, level);
    }

    /// <summary>The level at which he ends with none of the other pillars.</summary>
    public int LevelAlone(Pursuit pillar) => Play([.. Pillars.Where(other => other != pillar)]).Level;

    (double Minutes, int Level) Play(HashSet<Pursuit> ignored)
    {
        var ends = Enumerable.Range(1, Games).AsParallel().WithDegreeOfParallelism(Cores)
            .Select(seed => Playthrough.Of(content, seed, Goal, ignored).Evenings[^1]).ToList();
        return (ends.Average(end => end.Hours) * 60, (int)ends.Average(end => end.Level));
    }
}
