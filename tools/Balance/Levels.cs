namespace Shanmen.Game.Balance;

/// <summary>The battle levels: who stands there, how strong, and what a kill pays.</summary>
static class Levels
{
    public const int Count = 301, PerPlace = 20, Waves = 8;

    /// <summary>Grade of the enemies: it climbs as fast as the gold lets the first soldiers climb.</summary>
    static readonly Curve grade = Curve.Even((1, 1), (10, 16), (30, 44), (301, 415));

    /// <summary>Hit points of a plain enemy.</summary>
    static readonly Curve health = Curve.Growing(
        (1, 75), (2, 160), (5, 1800), (10, 5.7e3), (15, 8.6e3), (20, 24e3),
        (21, 32e3), (30, 95e3),
        (31, 180e3), (40, 600e3),
        (41, 1.1e6), (50, 3.1e6),
        (51, 5.8e6), (70, 17e6),
        (71, 60e6), (90, 210e6),
        (91, 520e6), (120, 3.9e9),
        (121, 14e9), (140, 62e9),
        (141, 150e9), (170, 950e9),
        (171, 1.7e12), (190, 5.2e12),
        (191, 11e12), (220, 77e12),
        (221, 200e12), (240, 670e12),
        (241, 1.5e15), (270, 11e15),
        (271, 22e15), (290, 130e15),
        (291, 340e15), (301, 480e15));

    /// <summary>Damage of its blow, before defence, to each soldier.</summary>
    static readonly Curve blow = Curve.Growing(
        (1, 25), (3, 80), (10, 360), (20, 1.3e3),
        (21, 2.1e3), (30, 4e3),
        (31, 8e3), (40, 17e3),
        (41, 20e3), (50, 42e3),
        (51, 140e3), (70, 340e3),
        (71, 680e3), (90, 3.4e6),
        (91, 6.6e6), (120, 62e6),
        (121, 170e6), (140, 550e6),
        (141, 1.1e9), (170, 4.1e9),
        (171, 9.4e9), (190, 25e9),
        (191, 57e9), (220, 400e9),
        (221, 830e9), (240, 2.6e12),
        (241, 7.7e12), (270, 38e12),
        (271, 78e12), (290, 300e12),
        (291, 760e12), (301, 1.1e15));

    /// <summary>Bosses that stand in the way: how many times a plain enemy's hit points they have, and the minutes for which they are meant to hold an average player up.</summary>
    public static readonly Dictionary<int, (float Boss, double Minutes)> Gates = new()
    {
        [1] = (5.5f, 0),
        [15] = (10f, 3),
        [20] = (9f, 8),
        [23] = (5.5f, 3),
        [25] = (8f, 4),
        [28] = (7f, 4),
        [30] = (12.5f, 8),
        [32] = (7.9f, 7),
        [34] = (6.4f, 7),
        [36] = (6f, 8),
        [38] = (7.6f, 8),
        [40] = (12.7f, 24),
        [42] = (6.3f, 9),
        [44] = (6.8f, 10),
        [46] = (6.0f, 10),
        [48] = (6.5f, 12),
        [60] = (3.5f, 5),
        [70] = (17f, 0),
        [80] = (6.5f, 5),
        [90] = (11.5f, 0),
        [100] = (7f, 5),
        [110] = (6.5f, 5),
        [120] = (12.5f, 0),
        [130] = (6.4f, 5),
        [140] = (11.5f, 0),
        [150] = (6.5f, 5),
        [160] = (6.5f, 5),
        [170] = (11.5f, 0),
        [180] = (5.1f, 5),
        [190] = (11.5f, 0),
        [200] = (4.0f, 5),
        [210] = (3.8f, 5),
        [220] = (11.5f, 0),
        [230] = (5.7f, 5),
        [240] = (11.5f, 0),
        [250] = (7.1f, 5),
        [260] = (6.5f, 5),
        [270] = (11.5f, 0),
        [280] = (4.8f, 5),
        [290] = (11.5f, 0),
        [300] = (6.8f, 5),
    };

    /// <summary>Factor of the gold for a kill. It rises at first, so that upgrades come quickly while the player learns.</summary>
    static readonly Curve gold = Curve.Growing((1, 0.4), (12, 0.9), (25, 1.3), (301, 1.3));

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
