namespace Shanmen.Game.Arena;

/// <summary>What the three stages of the arena are called, how long their seasons last and what they pay.</summary>
public static class Seasons
{
    public const int LastStage = (int)RankType.Extreme;

    public static string Name(int stage) => (RankType)stage switch
    {
        RankType.Rookie => "初露峥嵘",
        RankType.Knight => "锋芒毕露",
        _ => "武林至尊",
    };

    public static string Emblem(int stage) => "ColiseumPanel/Rank0" + Known(stage);

    /// <summary>A stage that this game doesn't know looks like the last one.</summary>
    public static int Known(int stage) => stage is >= 1 and < LastStage ? stage : LastStage;

    public static int Days(int stage) => (RankType)stage switch
    {
        RankType.Knight => 5,
        RankType.Extreme => 10,
        _ => 3,
    };

    /// <summary>When the group's season is settled: at a midnight of the server's.</summary>
    public static long End(ArenaGroupInfo group)
    {
        if (group.team_end_time > 0) return group.team_end_time;
        // An older server doesn't tell it; most are in the player's own time zone.
        var lastDay = TimeUtil.NormalizeTimpstampBackDateTime(group.team_start_time + Days(group.stage) * TimeUtil.Day).Date;
        return new DateTimeOffset(lastDay).ToUnixTimeSeconds();
    }

    /// <summary>Also one that began while the clock was days ahead: the server settles it without waiting for its end.</summary>
    public static bool IsOver(ArenaGroupInfo group) =>
        TimeUtil.SecondsUntil(End(group)) == 0 || TimeUtil.SecondsUntil(group.team_start_time) >= TimeUtil.Day;

    public static int DaysLeft(ArenaGroupInfo group) => TimeSpan.FromSeconds(TimeUtil.SecondsUntil(End(group))).Days;

    public static void UpdateTime(Label label, ArenaGroupInfo group) => label.CountDown(End(group), UntilSettled);

    static string UntilSettled(long seconds) =>
        "结算倒计时：" + TimeSpan.FromSeconds(seconds).ToString(seconds >= TimeUtil.Day ? @"dd\天hh\时" : @"hh\时mm\分");

    /// <summary>What a season pays for a final rank. The last row also serves the ranks that no row names.</summary>
    public static List<Goods> GetAwardList(int rank, int stage)
    {
        IEnumerable<ArenaAwardRow> rows = (RankType)stage switch
        {
            RankType.Rookie => StaticData.Rows<ArenaAwardInfo1>(),
            RankType.Knight => StaticData.Rows<ArenaAwardInfo2>(),
            _ => StaticData.Rows<ArenaAwardInfo3>(),
        };
        return (rows.LastOrDefault(row => row.StartLv <= rank && rank <= row.EndLv) ?? rows.Last()).ToGoods();
    }

    /// <summary>The rewards for reaching ranks within a season, the best rank first.</summary>
    public static IEnumerable<ArenaRankAwardInfo> GetArenaRankAwardInfo(int stage) => (RankType)stage switch
    {
        RankType.Rookie => StaticData.Rows<ArenaRankAwardInfo1>(),
        RankType.Knight => StaticData.Rows<ArenaRankAwardInfo2>(),
        RankType.Extreme => StaticData.Rows<ArenaRankAwardInfo3>(),
        _ => Enumerable.Empty<ArenaRankAwardInfo>(),
    };
}
