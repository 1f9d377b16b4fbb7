namespace Shanmen.Game;

/// <summary>The world map's rewards for reaching a stage in time.</summary>
public sealed class WorldMapTimeRewardData
{
    const int LongestSeconds = 3 * TimeUtil.Day;

    /// <summary>By <see cref="WorldStage"/>.</summary>
    [RowOf<WorldStage>(Keys = true)] public OrderedDictionary<int, WorldMapTimeRewardIStatus> ItemsStatus = [];
    /// <summary>When the time for the current stage is over.</summary>
    [MayLieAhead(LongestSeconds)] public long LimitTime;
    /// <summary>The stage that is to be reached now.</summary>
    [RowOf<WorldStage>(OrZero = true)] public int CurrTarID;
}

/// <summary>Where a timed reward stands.</summary>
public enum WorldMapTimeRewardIStatus
{
    CanGet,
    CannotGet,
    HasGet,
    OverTime,
}
