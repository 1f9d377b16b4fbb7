namespace Shanmen.Game.Balance;

/// <summary>The levels of the six treasures.</summary>
static class Treasures
{
    public const int Count = 6;
    const int MaxLevel = 30;

    public static readonly string[] Icons = ["Icon_tld", "Icon_ytj", "Icon_shl", "Icon_rzj", "Icon_jsj", "Icon_xd"];

    /// <summary>Percent of attack for all soldiers; six of them together make them seven times as strong.</summary>
    static readonly Curve attack = Curve.Even((1, 2), (5, 10), (MaxLevel, 100));

    static readonly Curve tokens = Curve.Growing((1, 10), (10, 45), (MaxLevel, 220));
    static readonly Curve fragments = Curve.Growing((1, 2), (10, 6), (MaxLevel, 20));

    static readonly Curve[] effects =
    [
        Curve.Even((1, 30), (5, 34), (MaxLevel, 210)), // level where a retreat starts again
        Curve.Even((1, 10), (MaxLevel, 300)), // grade that soldiers keep in a retreat
        Curve.Even((1, 3), (MaxLevel, 45)), // percent for one enemy less
        Curve.Even((1, 1), (15, 2), (MaxLevel, 3)), // more times of focused cultivation
        Curve.Even((1, 5), (MaxLevel, 120)), // percent of medals
        Curve.Even((1, 10), (MaxLevel, 300)), // percent of gold
    ];

    // The later treasures cost more.
    public static IEnumerable<UpTreasureInfo> Levels() =>
        from treasure in Enumerable.Range(1, Count)
        from level in Enumerable.Range(1, MaxLevel)
        let dearer = 1 + 0.1 * (treasure - 1)
        select new UpTreasureInfo
        {
            ID = $"{treasure}_{level}",
            XiaKeCost = PlayerLevels.Round(tokens[level] * dearer),
            TreaCost = PlayerLevels.Round(fragments[level] * dearer),
            Addtion = attack.Whole(level),
            // Whole uses only, so the third one comes with the last level.
            Effect = (int)effects[treasure - 1][level],
        };
}
