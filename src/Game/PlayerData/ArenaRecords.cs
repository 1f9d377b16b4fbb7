namespace Shanmen.Game;

/// <summary>The player's side of the arena.</summary>
public sealed class ColiseumInfo
{
    /// <summary>Challenges left.</summary>
    public int ChallengesNum;
    /// <summary>The arena's currency.</summary>
    public int rankPrestige;
    /// <summary>Challenges bought today.</summary>
    public int buyChallengesNum;
    public long ChallengesRefreshTime;
    /// <summary>Buffs from the prestige store, by their keys.</summary>
    [RowOf<RankStoreList>(Keys = true)] public OrderedDictionary<int, RankStoreBuffData> rankBuffList = [];
    /// <summary>A new buff waits to be shown.</summary>
    public bool needShow;
    /// <summary>The line-up: three places once it was made, 0 is an empty one.</summary>
    [Places(3), RowOf<HeroInfo>(OrZero = true)] public List<int> nowHeroID = [];
    /// <summary>The duel is not shown.</summary>
    public bool isJumpAnim;
    /// <summary>The best rank of the season; 0: none yet.</summary>
    public int MaxRand;
    /// <summary>The season's <see cref="RankType"/>.</summary>
    [Between(0, (int)RankType.Extreme)] public int Dan;
    /// <summary>Rank rewards taken this season.</summary>
    public List<int> RandAwardRecord = [];
    /// <summary>When the newest season began in which the player was ranked, on whichever server; 0 where that isn't known.</summary>
    public long RankedInSeason;
    /// <summary>Final rank and stage of a season whose reward was asked of the server and isn't paid yet; 0 without one.</summary>
    public int ClaimedRank, ClaimedStage;
    /// <summary>The best rank of that season whose reward could be fetched before it ended; 0 where that isn't known.</summary>
    public int ClaimedMaxRand;
    /// <summary>
    /// The <see cref="ArenaBattleAwardInfo"/> of a challenge that the server was told of and that isn't spent and paid yet; 0 without one.
    /// </summary>
    [RowOf<ArenaBattleAwardInfo>(OrZero = true)] public int SentChallenge;
    /// <summary>When the season after the one last claimed began. It tells one closed season from another.</summary>
    [MayLieAhead] public long ClaimedAtSeason;
}

/// <summary>
/// A buff from the prestige store. It holds for <paramref name="residueTime"/> seconds from <paramref name="getTime"/> on.
/// </summary>
public sealed class RankStoreBuffData(int id, long getTime, long residueTime)
{
    [SameAsKey] public int id = id;
    [StartOfTerm] public long getTime = getTime;
    [Between(0, TimeUtil.Latest)] public long residueTime = residueTime;
}
