namespace Shanmen.Game.Balance;

/// <summary>The levels of the six treasures.</summary>
static class Treasures
{
    public const int Count = 6;
    const int MaxLevel = 30;

    public static readonly string[] Icons = ["Icon_tld", "Icon_ytj", "Icon_shl", "Icon_rzj", "Icon_jsj", "Icon_xd"];

    /// <summary>Percent of attack for all soldiers; six of them together make them eight times as strong.</summary>
    static readonly Curve attack = Curve.Even((1, 2), (5, 10), (MaxLevel, 100));

    /// <summary>
    /// The last treasure raises the gold of a retreat, which is little beside that of the enemies from then on. So it is the sharpest.
    /// </summary>
    const int Sharpest = 6, Sharper = 2;

    static readonly Curve tokens = Curve.Growing((1, 10), (10, 45), (MaxLevel, 220));
    static readonly Curve fragments = Curve.Growing((1, 2), (10, 6), (MaxLevel, 20));

    /// <summary>
    /// The first treasure raises the level from which a retreat is allowed, too. Beyond its lesson it costs so many times as much and
    /// rises slowly at first: who buys it at every chance must not shut himself out.
    /// </summary>
    const int LevelOfTheLesson = 5, Dearer = 4;

    static readonly Curve[] effects =
    [
        // The level where a retreat starts again.
        Curve.Even((1, 30), (9, 38), (10, 41), (15, 62), (20, 97), (25, 147), (MaxLevel, 210)),
        Curve.Even((1, 10), (MaxLevel, 300)), // grade that soldiers keep in a retreat
        Curve.Even((1, 3), (MaxLevel, 45)), // percent for one enemy less
        Curve.Even((1, 1), (15, 2), (MaxLevel, 3)), // more times of focused cultivation
        Curve.Even((1, 5), (MaxLevel, 120)), // percent of medals
        Curve.Even((1, 10), (MaxLevel, 300)), // percent of gold
    ];

    public static IEnumerable<UpTreasureInfo> Levels() =>
        from treasure in Enumerable.Range(1, Count)
        from level in Enumerable.Range(1, MaxLevel)
        let dearer = treasure == 1 && level > LevelOfTheLesson ? Dearer : 1 + 0.1 * (treasure - 1)
        select new UpTreasureInfo
        {
            ID = $"{treasure}_{level}",
            XiaKeCost = PlayerLevels.Round(tokens[level] * dearer),
            TreaCost = PlayerLevels.Round(fragments[level] * dearer),
            Addtion = attack.Whole(level) * (treasure == Sharpest ? Sharper : 1),
            // Whole uses only, so the third one comes with the last level.
            Effect = (int)effects[treasure - 1][level],
        };
}
