using System.Collections.Immutable;

namespace Shanmen.Game.Balance;

/// <summary>Who is met where. Numbers are the keys of the enemies.</summary>
static class Cast
{
    /// <summary>The people and beasts of each place; the later ones show up further in.</summary>
    static readonly int[][] places =
    [
        [1, 2, 3, 5, 6], // ferry
        [1, 3, 8, 10, 7], // market
        [4, 6, 2, 11, 12], // bamboo gorge
        [4, 12, 17, 11, 21], // tea terraces
        [5, 8, 9, 16, 21], // drowned canal town
        [6, 17, 10, 22, 16], // peach valley
        [2, 4, 14, 19, 7], // steppe
        [6, 12, 17, 20, 24], // cliff temple
        [14, 3, 15, 22, 1], // desert inn
        [5, 11, 9, 20, 19], // harbour
        [7, 10, 16, 4, 18], // forge gorge
        [21, 9, 8, 17, 22], // lotus marsh
        [15, 14, 24, 19, 20], // salt lake
        [2, 12, 18, 13, 23], // snow pass
        [13, 24, 15, 20, 23], // ice sea
    ];

    /// <summary>The bosses of every tenth level. Each strikes in a way that none before him did.</summary>
    static readonly int[] tenth = [32, 33, 34, 35, 36, 37, 38, 40, 41, 42, .. Enumerable.Range(43, 20)];

    /// <summary>
    /// The bosses of the first place, level by level: the tiger, the ringleaders and the puppeteer. None comes more than twice.
    /// </summary>
    static readonly int[] early = [31, 63, 64, 66, 39, 67, 65, 68, 69, 32, 63, 64, 31, 66, 69, 67, 65, 68, 39];

    const int Returning = 5;

    public static int[] InPlace(int place) => places[place - 1];

    /// <summary>The newest face opens the level, then the others take turns.</summary>
    public static ImmutableArray<int> Waves(int level)
    {
        var cast = InPlace(Levels.Place(level));
        var known = Math.Min(2 + (level - 1) % Levels.PerPlace / 3, cast.Length);
        return [.. Enumerable.Range(0, Levels.Waves).Select(wave => cast[(known - 1 + wave) % known])];
    }

    /// <summary>Between the tenth levels the last few bosses come back.</summary>
    public static int Boss(int level)
    {
        // His lines tell that the road ends here.
        if (level == Levels.Count) return tenth[^1];
        if (level % 10 == 0) return tenth[level / 10 - 1];
        if (level <= early.Length) return early[level - 1];
        var met = (int[])[.. early.Distinct().Except(tenth), .. tenth.Take(level / 10)];
        return met[^(1 + level % Returning)];
    }
}
