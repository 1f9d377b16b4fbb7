namespace Shanmen.Game.Balance;

/// <summary>What the arena pays at a season's end, and once for each rank that is reached.</summary>
static class ArenaAwards
{
    static readonly (int From, int To)[] brackets = [(1, 1), (2, 2), (3, 3), (4, 10), (11, 20), (21, 50), (51, 100)];
    static readonly int[] ingots = [300, 240, 200, 150, 110, 80, 50], prestige = [400, 330, 280, 220, 160, 110, 60],
        boxes = [3, 2, 2, 1, 1, 2, 1];

    static readonly int[] ranks = [1, 3, 5, 10, 20, 40, 70, 90];
    static readonly int[] rankIngots = [150, 100, 80, 60, 50, 40, 30, 20], rankPrestige = [200, 150, 120, 100, 80, 60, 40, 30];

    /// <summary>
    /// How much more the higher stages pay. Their seasons last 5 and 10 days instead of 3, and a day must not bring less.
    /// </summary>
    static readonly double[] stages = [1, 2, 4.5];

    public static IEnumerable<T> Season<T>(int stage) where T : ArenaAwardRow, new() => brackets.Select((bracket, i) => new T
    {
        ID = i + 1,
        StartLv = bracket.From,
        EndLv = bracket.To,
        AwardType1 = (int)ArenaAwardType.Ingot,
        AwardCount1 = Scaled(ingots[i], stage),
        AwardType2 = (int)ArenaAwardType.Prestige,
        AwardCount2 = Scaled(prestige[i], stage),
        AwardType3 = (int)(i < 3 ? ArenaAwardType.GoldenBox : i < 5 ? ArenaAwardType.SilverBox : ArenaAwardType.CopperBox),
        AwardCount3 = (int)Math.Ceiling(boxes[i] * stages[stage - 1]),
    });

    public static IEnumerable<T> Ranks<T>(int stage) where T : ArenaRankAwardInfo, new() => ranks.Select((rank, i) => new T
    {
        ID = i + 1,
        StartLv = rank,
        AwardType1 = (int)ArenaAwardType.Ingot,
        AwardCount1 = Scaled(rankIngots[i], stage),
        AwardType2 = (int)ArenaAwardType.Prestige,
        AwardCount2 = Scaled(rankPrestige[i], stage),
        // Gold comes in spans of two hours; books and stones take turns with it.
        AwardType3 = (int)(i % 3 == 0 ? ArenaAwardType.Gold : i % 3 == 1 ? ArenaAwardType.ExpDan : ArenaAwardType.Stone),
        AwardCount3 = Scaled(i % 3 == 0 ? 12 : i % 3 == 1 ? 30 - 2 * i : 40, stage),
    });

    static int Scaled(int count, int stage) => PlayerLevels.Round(count * stages[stage - 1]);
}
