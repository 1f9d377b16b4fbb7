namespace Shanmen.Game.Balance;

/// <summary>The battle levels: who stands there, how strong, and what a kill pays.</summary>
static class Levels
{
    public const int Count = 301, PerPlace = 20, Waves = 8;

    /// <summary>Grade of the enemies: it climbs as fast as the gold lets the first soldiers climb.</summary>
    static readonly Curve grade = Curve.Even((1, 1), (10, 16), (30, 44), (301, 415));

    /// <summary>Hit points of a plain enemy.</summary>
    static readonly Curve health = Curve.Growing(
        (1, 75), (2, 130), (5, 800), (10, 4000), (15, 7000), (20, 21e3),
        (21, 33e3), (30, 58e3),
        (31, 160e3), (40, 240e3),
        (41, 490e3), (50, 850e3), (70, 4.6e6),
        (71, 10e6), (90, 33e6),
        (91, 76e6), (120, 270e6),
        (121, 890e6), (140, 3.3e9),
        (141, 8.2e9), (170, 60e9),
        (171, 150e9), (190, 430e9),
        (191, 940e9), (220, 6.1e12),
        (221, 15e12), (240, 50e12),
        (241, 98e12), (270, 440e12),
        (271, 880e12), (290, 4.6e15),
        (291, 12e15), (301, 16e15));

    /// <summary>Damage of its blow, before defence, to each soldier.</summary>
    static readonly Curve blow = Curve.Growing(
        (1, 25), (5, 99), (10, 370), (20, 1070), (30, 2800), (40, 6200), (50, 15.4e3), (70, 126e3),
        (71, 260e3), (90, 1.08e6),
        (91, 1.66e6), (120, 8.5e6),
        (121, 33e6), (140, 105e6),
        (141, 210e6), (170, 1.4e9),
        (171, 3e9), (190, 9.1e9),
        (191, 17e9), (220, 143e9),
        (221, 295e9), (240, 1.1e12),
        (241, 2.6e12), (270, 12.6e12),
        (271, 24e12), (290, 111e12),
        (291, 190e12), (301, 240e12));

    /// <summary>Bosses that stand in the way: how many times a plain enemy's hit points they have, and the minutes for which they are meant to hold an average player up.</summary>
    public static readonly Dictionary<int, (float Boss, double Minutes)> Gates = new()
    {
        [1] = (5.5f, 0),
        [15] = (8f, 3),
        [20] = (9f, 7),
        [25] = (6.4f, 4),
        [28] = (5f, 3),
        [30] = (11f, 9),
        [33] = (6f, 10),
        [36] = (5.2f, 12),
        [40] = (10f, 32),
        [43] = (6.2f, 14),
        [46] = (6.2f, 16),
        [49] = (6f, 18),
        [60] = (5.3f, 5),
        [70] = (11, 0),
        [80] = (7.6f, 5),
        [90] = (11, 0),
        [100] = (5.2f, 5),
        [110] = (6.9f, 5),
        [120] = (11, 0),
        [130] = (5.5f, 5),
        [140] = (11, 0),
        [150] = (6.2f, 5),
        [160] = (7.6f, 5),
        [170] = (11, 0),
        [180] = (5.0f, 5),
        [190] = (11, 0),
        [200] = (6.0f, 5),
        [210] = (6.0f, 5),
        [220] = (11, 0),
        [230] = (5.8f, 5),
        [240] = (11, 0),
        [250] = (6.9f, 5),
        [260] = (5.3f, 5),
        [270] = (11, 0),
        [280] = (5.3f, 5),
        [290] = (11, 0),
        [300] = (5.7f, 5),
    };

    /// <summary>Factor of the gold for a kill. It rises at first, so that upgrades come quickly while the player learns.</summary>
    static readonly Curve gold = Curve.Growing((1, 0.4), (30, 1.3), (301, 1.3));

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
            Monster_Gold_xz = (float)Math.Round(gold[level], 2),
            Boss_Gold_xz = 3,
            monster_dps_xz = BlowFactor(blow[level], grades[0]),
            monster_hp_xz = HealthFactor(health[level], grades[0]),
            Boss_dps_xz = 1.5f,
            Boss_hp_xz = Gates.TryGetValue(level, out var gate) ? gate.Boss : 3,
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

    /// <summary>What gives a plain enemy of this grade the wanted hit points, or the wanted blow.</summary>
    public static double HealthFactor(double wanted, int grade) => Factor(wanted, 100, 25, grade);
    public static double BlowFactor(double wanted, int grade) => Factor(wanted, 25, 5, grade);

    static double Factor(double wanted, float start, float growth, int grade)
    {
        var factor = wanted / (double)StaticData.GetComputeValue(start, growth, grade, 1);
        return Math.Max(0.01, Math.Round(factor, factor < 10 ? 2 : 1));
    }
}
