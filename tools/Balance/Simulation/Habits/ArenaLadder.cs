using Shanmen.Game.Arena;

namespace Shanmen.Game.Balance;

/// <summary>
/// The arena. Its rivals are players like him at some battle level, so he beats those whose level he has left behind.
/// Prestige goes into attack for all soldiers.
/// </summary>
sealed class ArenaLadder(AveragePlayer player) : Habit(player)
{
    const int Seats = 100, Promoted = 20, Won = 1, Lost = 2, RaisesAttack = 1;

    /// <summary>
    /// The days of a season, and the battle levels that the last and the first rival are like. In real duels it takes some twenty
    /// levels more to beat a late rival, so the strongest stays that far below the last level.
    /// </summary>
    public static readonly (int Days, int Last, int First)[] Stages = [(3, 15, 70), (5, 50, 170), (10, 120, 280)];

    /// <summary>The seats on offer, as shares of his own rank; the boldest first.</summary>
    static readonly double[] offers = [0.66, 0.79, 0.93];

    readonly Allowance challenges = new(player.Calendar, 5);
    int seasonEnds, rewardedFrom;

    /// <summary>1 to 3; 0 before he has entered.</summary>
    public int Stage { get; private set; }

    public int Rank { get; private set; }

    public int PrestigeSpent { get; private set; }

    /// <summary>The longest buffs are the cheapest by the hour.</summary>
    public static RankStoreList BestBuff =>
        StaticData.Rows<RankStoreList>().Where(row => row.BuffType == RaisesAttack).MaxBy(row => row.TimeType)!;

    /// <summary>The heroes who strike hardest in a duel.</summary>
    public static IEnumerable<HeroInfoItem> Team => Record.HeroListInfo.Values
        .OrderByDescending(hero => StaticData.GetHeroInfoSetStarInRank(hero.heroID, hero.Grade, hero.starLevel).attack)
        .Take(LineUps.Places);

    public bool IsOnTop => Stage == Stages.Length && Rank == 1;

    public override bool IsOpen =>
        Calendar.Day > 1 && Player.Has(FunctionType.Arena) && Player.Uses(Pursuit.Arena) && Player.Uses(Pursuit.Heroes);

    public override void Look()
    {
        if (Calendar.Day >= seasonEnds) BeginSeason();
        Repeat(challenges.Take(), Challenge);
        foreach (var award in Seasons.GetArenaRankAwardInfo(Stage).Where(award => award.StartLv >= Rank && award.StartLv < rewardedFrom))
            Player.Take(award.ToGoods(), GoodsSource.Arena);
        rewardedFrom = Rank;

        GameData.RankBuffFinish();
        var buff = BestBuff;
        if (Record.ArenaInfo.rankBuffList.Count > 0 || !GameData.UseRankPrestige(buff.Cost)) return;
        PrestigeSpent += buff.Cost;
        GameData.GetNewRankBuff(buff.ID, (long)(buff.Parameter1 * Calendar.WholeDay));
    }

    void BeginSeason()
    {
        if (Stage > 0) Player.Take(Seasons.GetAwardList(Rank, Stage), GoodsSource.ArenaSeason);
        if (Rank <= Promoted) Stage = Math.Min(Stage + 1, Stages.Length);
        Rank = Seats;
        rewardedFrom = Seats;
        seasonEnds = Calendar.Day + Stages[Stage - 1].Days;
    }

    void Challenge()
    {
        var like = Curve.Even((1, Stages[Stage - 1].First), (Seats, Stages[Stage - 1].Last));
        var beaten = offers.Select(share => Math.Max(1, (int)(Rank * share))).FirstOrDefault(seat => like[seat] < Record.MaxLevel);
        if (beaten > 0) Rank = beaten;
        Player.Take(StaticData.GetInfo<ArenaBattleAwardInfo>(beaten > 0 ? Won : Lost)!.ToGoods(), GoodsSource.Arena);
    }
}
