/*
 * Plays a whole visit to the arena through its buttons. Make opens the page first, because the
 * team, the challenges, the awards and the buff are all reached from there. The team is set before
 * the first challenge, and the seat is noted after the last. Each challenge reads the group's rank
 * before and after, which decides how strong the next rival may be.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>The day's challenges, the boldest first and humbler after a loss; then the rewards, and attack for his prestige.</summary>
sealed class ArenaVisit(Newcomer newcomer) : Visit(newcomer)
{
    const string Arena = ArenaGame.Page, Team = nameof(UIRankChangeHero), Awards = nameof(UIArenaRankAwardPanel);
    const int MostChallenges = 10;
    const double Answering = 1;

    static ColiseumInfo Standing => ArenaGame.Standing;

    /// <summary>
    /// The stored count can still be yesterday's 0, so a new day is reason enough.
    /// </summary>
    public override bool IsDue =>
        Knows(GuideType.UnlockArenaGuide) && (Standing.ChallengesNum > 0 || TimeUtil.IsNewDay(Standing.ChallengesRefreshTime));

    /// <summary>Where he stood when he last left the arena.</summary>
    public (int Stage, int Rank) Seat { get; private set; }

    static int? Rank => UIColiseumPanel.Instance.arenaGroupInfo?.rank;

    public override void Make()
    {
        OpenBySideButton(Page.arenaBtn);
        AwaitGroup();
        ChooseTeam();
        var humility = 0;
        Repeat(MostChallenges, () =>
        {
            var before = Rank;
            var rivals = Hands.All<Button>(Arena + "/rivals", "threat");
            // Each loss moves one rival down the list, and Min stops at the last: with three
            // rivals, four losses still give index 2. Without rivals the index is -1 and the
            // element null.
            if (Standing.ChallengesNum == 0 || !Hands.Tap(rivals.ElementAtOrDefault(Math.Min(humility, rivals.Length - 1)))) return false;
            AwaitGroup();
            // An unchanged rank is taken for a loss.
            if (Rank == before) humility++;
            return true;
        });
        if (UIColiseumPanel.Instance.arenaGroupInfo is { } group) Seat = (group.stage, group.rank);
        TakeAwards();
        BuyBuff();
    }

    void AwaitGroup()
    {
        Hands.Settle();
        Hands.Wait(Answering);
        Hands.Settle();
    }

    void ChooseTeam()
    {
        var best = ArenaLadder.Team.Select(static hero => hero.heroID).ToList();
        if (!best.Except(Standing.nowHeroID).Any() || !Hands.Tap(Arena + "/playerRankItem/threat")) return;
        var listed = Player.HeroListInfo.Keys.OrderByDescending(static hero => StaticData.GetInfo<HeroInfo>(hero)!.Rarity).ToList();
        // Those who leave are tapped first, so that their places are free for the new: from 3, 5,
        // 0 to 5, 7 he taps 3, then 7. The 0 is no hero and is skipped.
        int[] changing = [.. Standing.nowHeroID.Except([0, .. best]), .. best.Except(Standing.nowHeroID)];
        foreach (var hero in changing) Hands.Tap(Hands.All<HeroPhotoItem>(Team + "/myHeroListParent")[listed.IndexOf(hero)].Seek("photo"));
        Hands.Settle();
    }

    void TakeAwards()
    {
        if (!Game.Shows(Arena + "/awardRedPoint") || !Hands.Tap(Arena + "/rankAward")) return;
        foreach (var award in Hands.All<Button>(Awards, "get").Where(static award => award.Get<Button>()!.Interactable))
            Hands.Take(award, Awards);
        Hands.Settle();
    }

    void BuyBuff()
    {
        var buff = ArenaLadder.BestBuff;
        if (Standing.rankBuffList.Count > 0 || !GameData.IsHaveRankPrestige(buff.Cost)) return;
        if (Hands.Tap(Hands.All<Toggle>(Arena, "topToggle").ElementAtOrDefault(UIColiseumPanel.StoreTab))
            && Hands.Tap(Hands.All<RankStoreItem>(Arena + "/buffList")[buff.ID - 1])) Hands.Take("UIArenaHeroLackPop/challengeBtn");
    }
}
