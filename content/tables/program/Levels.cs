namespace Shanmen.Game.Balance;

/// <summary>The battle levels: who stands there, how strong, and what a kill pays.</summary>
static class Levels
{
    public const int Count = 301, PerPlace = 20, Waves = 8;

    /// <summary>Grade of the enemies: it climbs as fast as the gold lets the first soldiers climb.</summary>
    static readonly Curve grade = Curve.Even((1, 1), (10, 16), (30, 44), (301, 415));

    /// <summary>Hit points of a plain enemy.</summary>
    static readonly Curve health = Curve.Growing((1, 75), (2, 200), (10, 3000), (30, 90000), (50, 1.5e6), (100, 1e9), (301, 1e20));

    /// <summary>Damage of its blow, before defence, to each soldier.</summary>
    static readonly Curve blow = Curve.Growing((1, 25), (10, 150), (30, 3000), (50, 15000), (100, 1e6), (301, 1e14));

    public static IEnumerable<LevelInfo> Rows() => Enumerable.Range(1, Count).Select(Row);

    static LevelInfo Row(int level)
    {
        var first = level == 1;
        var grades = Grades(level);
        return new()
        {
            Level = level,
            mapID = Place(level),
            ID = level,
            MonsterID = first ? [1, 2, 1] : Cast.Waves(level),
            Monster_Lv1 = grades[0],
            Monster_Lv2 = grades[1],
            Monster_Lv3 = grades[2],
            Monster_Lv4 = grades[3],
            Monster_Lv5 = grades[4],
            Monster_Lv6 = grades[5],
            Monster_Lv7 = grades[6],
            Monster_Lv8 = grades[7],
            BossID = Cast.Boss(level),
            Boss_Lv = grades[7],
            Boss_Time = 30,
            M_Exp = 5 + level / 2,
            Monster_Gold_xz = 1,
            Boss_Gold_xz = 5,
            monster_dps_xz = Factor(blow[level], 25, 5, grades[0]),
            monster_hp_xz = Factor(health[level], 100, 25, grades[0]),
            Boss_dps_xz = 1.5f,
            Boss_hp_xz = first ? 5.5f : 4,
        };
    }

    public static int Place(int level) => Math.Min((level - 1) / PerPlace + 1, 15);

    /// <summary>They rise from wave to wave, but the doubling that comes with every 25th grade waits for the next level.</summary>
    static int[] Grades(int level)
    {
        var lowest = grade.Whole(level);
        var next = lowest < 10 ? 10 : lowest / 25 * 25 + 25;
        return [.. Enumerable.Range(0, Waves).Select(wave => level == 1 ? 1 : Math.Min(lowest + wave / 3, next - 1))];
    }

    /// <summary>What makes the value that a plain enemy has at its grade into the one that the curve wants.</summary>
    static double Factor(double wanted, float start, float growth, int grade)
    {
        var plain = Math.Truncate(start + growth * (grade - 1)) * Math.Pow(2, grade < 10 ? 0 : grade < 25 ? 1 : grade / 25 + 1);
        return Math.Round(wanted / plain, wanted / plain < 10 ? 2 : 1);
    }
}
