namespace Shanmen.Game.Balance;

/// <summary>What heroes need for their inner powers.</summary>
static class Heroes
{
    const int InnerPowerLevels = 20;

    // Better manuals are asked for once the plainer ones have become easy to find.
    static readonly Curve
        beginners = Curve.Even((1, 2), (InnerPowerLevels, 40)),
        intermediate = Curve.Even((1, -8), (6, 1), (InnerPowerLevels, 20)),
        advanced = Curve.Even((1, -8), (13, 1), (InnerPowerLevels, 8));

    public static IEnumerable<HeroSkillUpInfo> Manuals() => Enumerable.Range(1, InnerPowerLevels).Select(level => new HeroSkillUpInfo
    {
        ID = level,
        Lv = level,
        Lv_use1 = beginners.Whole(level),
        Lv_use2 = Math.Max(0, intermediate.Whole(level)),
        Lv_use3 = Math.Max(0, advanced.Whole(level)),
    });
}
