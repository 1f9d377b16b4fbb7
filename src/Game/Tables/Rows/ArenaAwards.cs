namespace Shanmen.Game;

/// <summary>Up to three things that the arena pays at once.</summary>
public abstract class ArenaPrizeRow : Row
{
    public int ID { get; init; }
    /// <summary>An <see cref="ArenaAwardType"/>; 0: none.</summary>
    public int AwardType1 { get; init; }
    public int AwardCount1 { get; init; }
    public int AwardType2 { get; init; }
    public int AwardCount2 { get; init; }
    public int AwardType3 { get; init; }
    public int AwardCount3 { get; init; }

    public (int Type, int Count)[] Awards() => [(AwardType1, AwardCount1), (AwardType2, AwardCount2), (AwardType3, AwardCount3)];

    public List<Goods> ToGoods() => Rewards.OfArena(Awards());
}

/// <summary>What a bracket of ranks gets when a season ends. Where brackets overlap, the last one counts.</summary>
public abstract class ArenaAwardRow : ArenaPrizeRow
{
    /// <summary>The bracket's best rank.</summary>
    public int StartLv { get; init; }
    /// <summary>The bracket's last rank.</summary>
    public int EndLv { get; init; }
}

/// <summary>The season's rewards in the stage <see cref="RankType.Rookie"/>.</summary>
public sealed class ArenaAwardInfo1 : ArenaAwardRow;

/// <summary>The season's rewards in the stage <see cref="RankType.Knight"/>.</summary>
public sealed class ArenaAwardInfo2 : ArenaAwardRow;

/// <summary>The season's rewards in the stage <see cref="RankType.Extreme"/>.</summary>
public sealed class ArenaAwardInfo3 : ArenaAwardRow;

/// <summary>What a challenge pays: key 1 when won, 2 when lost. The first award is the prestige.</summary>
public sealed class ArenaBattleAwardInfo : ArenaPrizeRow;

/// <summary>A reward for reaching a rank, once a season.</summary>
public abstract class ArenaRankAwardInfo : ArenaPrizeRow
{
    /// <summary>The rank to reach.</summary>
    public int StartLv { get; init; }
}

/// <summary>The rank rewards in the stage <see cref="RankType.Rookie"/>.</summary>
public sealed class ArenaRankAwardInfo1 : ArenaRankAwardInfo;

/// <summary>The rank rewards in the stage <see cref="RankType.Knight"/>.</summary>
public sealed class ArenaRankAwardInfo2 : ArenaRankAwardInfo;

/// <summary>The rank rewards in the stage <see cref="RankType.Extreme"/>.</summary>
public sealed class ArenaRankAwardInfo3 : ArenaRankAwardInfo;

/// <summary>The stages of the arena.</summary>
public enum RankType
{
    Rookie = 1,
    Knight,
    Extreme,
}

/// <summary>What the arena pays.</summary>
public enum ArenaAwardType
{
    Gold = 1,
    Ingot,
    CopperBox,
    SilverBox,
    GoldenBox,
    Stone,
    Prestige,
    ExpDan,
}
