/*
 * Builds one row for each of the player's levels 1 to 101 by reading its columns off the curves,
 * and offers Round, which cuts a number to two significant digits, as for the experience here.
 */
namespace Shanmen.Game.Balance;

/// <summary>What the player's own level takes and gives.</summary>
static class PlayerLevels
{
    const int Count = 101;

    static readonly Curve experience = Curve.Growing((1, 60), (5, 250), (20, 2000), (50, 12000), (101, 120000));
    static readonly Curve stonesHeld = Curve.Even((1, 10), (20, 40), (101, 150));
    static readonly Curve stonesGiven = Curve.Even((1, 3), (101, 30));
    static readonly Curve forgeTables = Curve.Even((1, 4), (41, 12), (101, 12));
    static readonly Curve ingots = Curve.Even((1, 10), (101, 60));

    public static IEnumerable<WorldLvInfo> Rows() => Enumerable.Range(1, Count).Select(level => new WorldLvInfo
    {
        Lv = level,
        Exp = Round(experience[level]),
        Mineral_max = stonesHeld.Whole(level),
        Mineral_gift = stonesGiven.Whole(level),
        Mineral_w = (int)forgeTables[level],
        MP_h = 30,
        Yuanbao = ingots.Whole(level) / 5 * 5,
        Skill_t = level / 3,
    });

    /// <summary>Two digits that count: players remember 2000, not 1987.</summary>
    public static int Round(double value)
    {
        // For 1987 the step is 100, which gives 2000. Below 100 the step stays 1, and Max also
        // catches the minus infinity that zero has as its logarithm.
        var step = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(value)) - 1));
        return (int)(Math.Round(value / step) * step);
    }
}
