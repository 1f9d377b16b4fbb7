namespace Shanmen.Game.Balance;

/// <summary>The battle levels: who stands there, how strong, and what a kill pays.</summary>
static class Levels
{
    public const int Count = 301, PerPlace = 20, Waves = 8;

    /// <summary>Grade of the enemies: it climbs as fast as the gold lets the first soldiers climb.</summary>
    static readonly Curve grade = Curve.Even((1, 1), (10, 16), (30, 44), (301, 415));

    /// <summary>Hit points of a plain enemy.</summary>
    static readonly Curve health = Curve.Growing(
        (1, 75), (2, 130), (5, 800), (10, 4.7e3), (20, 22e3),
        (21, 33e3), (30, 72e3),
        (31, 170e3), (40, 310e3),
        (41, 420e3), (50, 1.3e6),
        (51, 2.7e6), (70, 9.4e6),
        (71, 21e6), (90, 68e6),
        (91, 160e6), (120, 1.4e9),
        (121, 4.8e9), (140, 16e9),
        (141, 35e9), (170, 210e9),
        (171, 550e9), (190, 1.6e12),
        (191, 3.5e12), (220, 27e12),
        (221, 66e12), (240, 230e12),
        (241, 620e12), (270, 3.3e15),
        (271, 8.7e15), (290, 42e15),
        (291, 120e15), (301, 150e15));

    /// <summary>Damage of its blow, before defence, to each soldier.</summary>
    static readonly Curve blow = Curve.Growing(
        (1, 25), (3, 80), (10, 360), (20, 1.1e3),
        (21, 1.6e3), (30, 3.5e3),
        (31, 4.9e3), (40, 6.6e3),
        (41, 7.5e3), (50, 16e3),
        (51, 57e3), (70, 140e3),
        (71, 280e3), (90, 1.2e6),
        (91, 2.5e6), (120, 26e6),
        (121, 66e6), (140, 190e6),
        (141, 330e6), (170, 1.7e9),
        (171, 3.5e9), (190, 10e9),
        (191, 20e9), (220, 170e9),
        (221, 330e9), (240, 1.2e12),
        (241, 2.9e12), (270, 15e12),
        (271, 33e12), (290, 130e12),
        (291, 330e12), (301, 450e12));

    /// <summary>Bosses that stand in the way: how many times a plain enemy's hit points they have, and the minutes for which they are meant to hold an average player up.</summary>
    public static readonly Dictionary<int, (float Boss, double Minutes)> Gates = new()
    {
        [1] = (5.5f, 0),
        [15] = (6.2f, 3),
        [20] = (9.6f, 8),
        [23] = (5.2f, 3),
        [25] = (5.2f, 4),
        [28] = (4.4f, 4),
        [30] = (13.2f, 8),
        [32] = (6.7f, 7),
        [34] = (6.4f, 7),
        [36] = (7.3f, 8),
        [38] = (7.4f, 8),
        [40] = (9.8f, 24),
        [42] = (8.0f, 9),
        [44] = (6.8f, 10),
        [46] = (7f, 10),
        [48] = (6.3f, 12),
        [60] = (3.1f, 5),
        [70] = (13, 0),
        [80] = (9.8f, 5),
        [90] = (13, 0),
        [100] = (9.2f, 5),
        [110] = (9.2f, 5),
        [120] = (14f, 0),
        [130] = (7.7f, 5),
        [140] = (13, 0),
        [150] = (5.5f, 5),
        [160] = (9.3f, 5),
        [170] = (13, 0),
        [180] = (6.4f, 5),
        [190] = (13, 0),
        [200] = (4.6f, 5),
        [210] = (5.1f, 5),
        [220] = (13, 0),
        [230] = (7.3f, 5),
        [240] = (13, 0),
        [250] = (5.4f, 5),
        [260] = (8.1f, 5),
        [270] = (14f, 0),
        [280] = (3.6f, 5),
        [290] = (11.5f, 0),
        [300] = (6.7f, 5),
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
