/*
 * Checks the arena's sheets: season and rank rewards, challenge pay, and what is sold for
 * prestige. The generic classes hold the logic for sheets that exist once per stage, and the empty
 * sealed classes bind it to one sheet each, which lets ContentCheck find and run them. Both kinds
 * of reward sheets pass their rows through ArenaAward.Faults, while the other rules judge each row
 * alone.
 */
namespace Shanmen.Game.Tests;

/// <summary>Every rank of a stage has its season reward: the brackets follow one another without a gap.</summary>
abstract class SeasonRewardsReachEverybody<T> : SheetRule<T> where T : ArenaAwardRow
{
    /// <summary>
    /// The order of rows in the sheet counts, as each bracket is compared with the end of the one
    /// before. The base class skips empty sheets.
    /// </summary>
    protected sealed override IEnumerable<Finding> Check(IReadOnlyList<T> rows, Tables tables)
    {
        var next = 1;
        foreach (var row in rows)
        {
            // After a bracket from 1 to 3 the next must begin at 4; 5 leaves a gap and 3 overlaps.
            if (row.StartLv != next || row.EndLv < row.StartLv) yield return Wrong(row, $"The bracket must begin at {next}.");
            // Goes on from the end this row states, even if its start was wrong, so one bad start
            // isn't reported again for all later rows.
            next = row.EndLv + 1;
            foreach (var fault in ArenaAward.Faults(row)) yield return Wrong(row, fault);
        }
    }
}

/// <inheritdoc/>
sealed class FirstSeasonRewards : SeasonRewardsReachEverybody<ArenaAwardInfo1>;

/// <inheritdoc/>
sealed class SecondSeasonRewards : SeasonRewardsReachEverybody<ArenaAwardInfo2>;

/// <inheritdoc/>
sealed class ThirdSeasonRewards : SeasonRewardsReachEverybody<ArenaAwardInfo3>;

/// <summary>Rewards for ranks begin with the best rank.</summary>
abstract class RankRewardsStandInOrder<T> : SheetRule<T> where T : ArenaRankAwardInfo
{
    protected sealed override IEnumerable<Finding> Check(IReadOnlyList<T> rows, Tables tables)
    {
        // Equal neighbours fail as well, and gaps are allowed here. The finding concerns the sheet
        // as a whole and is told once, without a line.
        if (!rows.Select(row => row.StartLv).Rise()) yield return Wrong(rows, "StartLv must rise.");
        foreach (var row in rows)
            foreach (var fault in ArenaAward.Faults(row)) yield return Wrong(row, fault);
    }
}

/// <inheritdoc/>
sealed class FirstRankRewards : RankRewardsStandInOrder<ArenaRankAwardInfo1>;

/// <inheritdoc/>
sealed class SecondRankRewards : RankRewardsStandInOrder<ArenaRankAwardInfo2>;

/// <inheritdoc/>
sealed class ThirdRankRewards : RankRewardsStandInOrder<ArenaRankAwardInfo3>;

static class ArenaAward
{
    /// <summary>What is wrong with the rewards of a row.</summary>
    public static IEnumerable<string> Faults(ArenaPrizeRow row)
    {
        // Type 0 marks an unused slot, whatever its count. An unknown type or a count below 1 is
        // told first; only gold that passes this is tested for an even count, so 4 passes and 3
        // doesn't.
        foreach (var (type, count) in row.Awards())
            if (type != 0 && (!Enum.IsDefined((ArenaAwardType)type) || count <= 0)) yield return $"Reward {type} can't be given.";
            else if (type == (int)ArenaAwardType.Gold && count % 2 != 0) yield return "Gold comes in spans of two hours.";
    }
}

/// <summary>A challenge pays prestige first and two ingots next, as its result page says.</summary>
sealed class ChallengesPayWhatIsShown : RowRule<ArenaBattleAwardInfo>
{
    protected override IEnumerable<string> Faults(ArenaBattleAwardInfo row, Tables tables)
    {
        if (row.AwardType1 != (int)ArenaAwardType.Prestige || row.AwardCount1 <= 0) yield return "The first reward must be prestige.";
        if ((row.AwardType2, row.AwardCount2) != ((int)ArenaAwardType.Ingot, 2)) yield return "The second reward must be 2 ingots.";
        // The third slot is free except for this range of box types, which relies on their enum
        // values lying side by side.
        if (row.AwardType3 is >= (int)ArenaAwardType.CopperBox and <= (int)ArenaAwardType.GoldenBox)
            yield return "Boxes are never opened here.";
    }
}

/// <summary>Buffs sold for prestige hold for a time and raise something.</summary>
sealed class PrestigeBuffsWork : RowRule<RankStoreList>
{
    protected override IEnumerable<string> Faults(RankStoreList row, Tables tables)
    {
        if (row.TimeType is < 1 or > 3 || row.Parameter1 <= 0) yield return "It needs a time: 1 minutes, 2 hours, 3 days.";
        // The percentage is stored as text and must parse as a whole number above 0: "10" passes,
        // "2.5" and an empty cell don't.
        if (row.BuffType is not (1 or 2) || !int.TryParse(row.Parameter3, out var percent) || percent <= 0)
            yield return "It must raise attack (1) or hit points (2) by a whole number of percent.";
        if (row.Cost <= 0) yield return "It must cost something.";
    }
}

/// <summary>Goods sold for prestige are given.</summary>
sealed class PrestigeGoodsAreGiven : RowRule<RankStoreGoodsList>
{
    protected override IEnumerable<string> Faults(RankStoreGoodsList row, Tables tables)
    {
        // All three conditions share one sentence, so a row with several mistakes is still
        // reported once.
        if (row.GoodsType is < 4 or > 6 || row.GetCount <= 0 || row.Cost <= 0)
            yield return "It must be hero fragments (4), books (5) or gold (6), with a count and a price.";
    }
}
