namespace Shanmen.Game.Balance;

/// <summary>The battle levels: who stands there, how strong, and what a kill pays.</summary>
static class Levels
{
    public const int Count = 301, PerPlace = 20, Waves = 8;

    /// <summary>Grade of the enemies: it climbs as fast as the gold lets the first soldiers climb.</summary>
    static readonly Curve grade = Curve.Even((1, 1), (10, 16), (30, 44), (301, 415));

    /// <summary>
    /// How many times a plain enemy's hit points a boss has. Every tenth one has more, and later every fifth. At level 15 the third
    /// workshop opens, whose disciples would fell an ordinary one with their first blow.
    /// </summary>
    static readonly Curve bossHealth = Curve.Even((1, 2.5), (14, 2.5), (15, 4.5), (16, 3), (20, 2.1), (50, 3), (80, 5), (301, 5));
    const double FirstBoss = 5.5, FifthBoss = 1.15, TenthBoss = 1.35;

    /// <summary>Before manuals can be trained a boss stays longer: a player who leaves the store alone is slower, but not stuck.</summary>
    const int FirstManuals = 51, EarlyBossSeconds = 40, BossSeconds = 30;

    /// <summary>
    /// Factor of the gold for a kill. Coin tickets go by the level alone, so it is high while the first day's dozens of them would
    /// carry the player off, and falls later, to keep them worth taking.
    /// </summary>
    static readonly Curve gold = Curve.Growing((1, 0.4), (2, 1.6), (4, 2.6), (10, 8), (50, 12), (120, 1.5), (301, 0.5));

    /// <summary>A minute away pays like a boss, without what bonds and heroes add to kills later on.</summary>
    static readonly Curve bossGold = Curve.Even((1, 3), (20, 4), (60, 8), (301, 8));

    public static IEnumerable<LevelInfo> Rows(Strength strength) => Enumerable.Range(1, Count).Select(level => Row(level, strength));

    static LevelInfo Row(int level, Strength strength)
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
            Boss_Time = level < FirstManuals ? EarlyBossSeconds : BossSeconds,
            M_Exp = 5 + level / 2,
            Monster_Gold_xz = (float)Math.Round(gold[level], 2),
            Boss_Gold_xz = bossGold.Whole(level),
            monster_dps_xz = BlowFactor(strength.Blow[level], grades[0]),
            monster_hp_xz = HealthFactor(strength.Health[level], grades[0]),
            Boss_dps_xz = 1.5f,
            Boss_hp_xz = (float)Math.Round(first ? FirstBoss : bossHealth[level] * Gate(level), 1),
        };
    }

    static double Gate(int level) => level % 10 == 0 ? TenthBoss : level % 5 == 0 && level > PerPlace ? FifthBoss : 1;

    public static int Place(int level) => Math.Min((level - 1) / PerPlace + 1, 15);

    /// <summary>They rise from wave to wave, but the doubling that comes with every 25th grade waits for the next level.</summary>
    static int[] Grades(int level)
    {
        var lowest = grade.Whole(level);
        var next = lowest < 10 ? 10 : lowest / 25 * 25 + 25;
        return [.. Enumerable.Range(0, Waves).Select(wave => level == 1 ? 1 : Math.Min(lowest + wave / 3, next - 1))];
    }

    /// <summary>What gives a plain enemy of this grade the wanted hit points, or the wanted blow.</summary>
    static double HealthFactor(double wanted, int grade) => Factor(wanted, 100, 25, grade);
    static double BlowFactor(double wanted, int grade) => Factor(wanted, 25, 5, grade);

    static double Factor(double wanted, float start, float growth, int grade)
    {
        var factor = wanted / (double)StaticData.GetComputeValue(start, growth, grade, 1);
        return Math.Max(0.01, factor < 100 ? Math.Round(factor, 2) : Math.Round(factor));
    }
}
