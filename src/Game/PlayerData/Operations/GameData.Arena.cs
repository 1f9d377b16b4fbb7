namespace Shanmen.Game;

/// <summary>The player's side of the arena.</summary>
public sealed partial class GameData
{
    public static void AddChallengesNum(int num) => Change(
        player => player.ArenaInfo.ChallengesNum = Sum(player.ArenaInfo.ChallengesNum, num),
        Const.Event_ChallengesNumChange, Const.Event_ColiseumRedPos);

    public static bool IsHaveChallengesNum(int num) => PlayerInfo.ArenaInfo.ChallengesNum >= num;

    public static bool UseChallengesNum(int num) =>
        Spend(ref PlayerInfo.ArenaInfo.ChallengesNum, num, Const.Event_ChallengesNumChange, Const.Event_ColiseumRedPos);

    /// <summary>Notes with which award a challenge will be paid that the server is told of; 0 when that is done or declined.</summary>
    public static void KeepSentChallenge(int award) => Change(player => player.ArenaInfo.SentChallenge = award);

    /// <summary>Counts challenges that were bought today; <see cref="AddChallengesNum"/> gives them.</summary>
    public static void BuyChallengesNum(int num) =>
        Change(player => player.ArenaInfo.buyChallengesNum += num, Const.Event_RankBuyChallengeChange);

    public static void ResetBuyChallengesNum() =>
        Change(player => player.ArenaInfo.buyChallengesNum = 0, Const.Event_RankBuyChallengeChange);

    public static void ResetChallengesTime() => Change(player => player.ArenaInfo.ChallengesRefreshTime = Now);

    public static void AddRankPrestige(int num)
    {
        Change(player => player.ArenaInfo.rankPrestige = Sum(player.ArenaInfo.rankPrestige, num), Const.Event_RankPrestigeChange);
        Report("get_items", "声望值", "竞技场战斗", num, PlayerInfo.ArenaInfo.rankPrestige);
    }

    public static bool IsHaveRankPrestige(int num) => PlayerInfo.ArenaInfo.rankPrestige >= num;

    public static bool UseRankPrestige(int num)
    {
        if (!Spend(ref PlayerInfo.ArenaInfo.rankPrestige, num, Const.Event_RankPrestigeChange)) return false;
        Report("cost_items", "声望值", "竞技场商店", num, PlayerInfo.ArenaInfo.rankPrestige);
        return true;
    }

    /// <summary>Grants a buff from the prestige store, or prolongs it while it still holds.</summary>
    public static void GetNewRankBuff(int id, long second)
    {
        var arena = PlayerInfo.ArenaInfo;
        if (arena.rankBuffList.TryGetValue(id, out var held) && Now - held.getTime < held.residueTime)
        {
            held.residueTime += second;
            Save();
            return;
        }
        arena.rankBuffList[id] = new(id, Now, second);
        arena.needShow = true;
        Changed(Const.Event_RankBuffListChange);
    }

    public static void RankBuffFinish(int id)
    {
        App.Current.Log.Info("buff到期");
        Change(player => player.ArenaInfo.rankBuffList.Remove(id), Const.Event_RankBuffListChange);
    }

    /// <summary>Ends the buffs whose time is over. Runs every second.</summary>
    public static void RankBuffFinish()
    {
        if (!IsTimeKnown) return;
        var held = PlayerInfo.ArenaInfo.rankBuffList;
        for (var i = held.Count - 1; i >= 0; i--)
            if (held.GetAt(i) is var (id, buff) && Now - buff.getTime >= buff.residueTime) RankBuffFinish(id);
    }

    public static void RankBuffShowOver() => Change(player => player.ArenaInfo.needShow = false);

    public static void ChangeArenaHero(int heroID, int index) =>
        Change(player => Place(player.ArenaInfo.nowHeroID, index, heroID), Const.Event_ChallengesHeroChange);

    public static void SetJumpAnim(bool isAnim) => Change(player => player.ArenaInfo.isJumpAnim = isAnim);

    /// <summary>Takes the rank that the server tells. A new season begins with it; else only a better one counts.</summary>
    public static void UpdateMaxRank(int dan, int rand, bool isClear)
    {
        var arena = PlayerInfo.ArenaInfo;
        arena.Dan = dan;
        if (isClear) arena.RandAwardRecord.Clear();
        if (isClear || arena.MaxRand == 0 || rand < arena.MaxRand) arena.MaxRand = rand;
        Changed(Const.Event_ColiseumRedPos);
    }

    /// <summary>
    /// Takes the rank in a running season. A later season, such as one on another server, starts the rank rewards anew even though
    /// the last one was never settled. Going back to an earlier season does not, so that no reward is paid twice.
    /// </summary>
    public static void TakeRank(ArenaGroupInfo group)
    {
        var arena = PlayerInfo.ArenaInfo;
        // A season that begins in the future was entered while a clock was ahead.
        var last = Math.Min(arena.RankedInSeason, Now);
        var isNewSeason = last != 0 && group.team_start_time > last;
        arena.RankedInSeason = Math.Max(last, group.team_start_time);
        UpdateMaxRank(group.stage, group.rank, isClear: isNewSeason);
    }

    /// <summary>Notes a rank reward as taken this season.</summary>
    public static void ArenaRandAwardRecord(int id)
    {
        if (!PlayerInfo.ArenaInfo.RandAwardRecord.Contains(id))
            Change(player => player.ArenaInfo.RandAwardRecord.Add(id), Const.Event_ColiseumRedPos);
    }

    /// <summary>Notes the closed season that a group comes with as owed to the player.</summary>
    public static void ClaimSeason(ArenaGroupInfo group) => Change(player =>
    {
        player.ArenaInfo.ClaimedRank = group.close_rank;
        player.ArenaInfo.ClaimedStage = group.close_stage;
        player.ArenaInfo.ClaimedMaxRand = player.ArenaInfo.MaxRand;
        player.ArenaInfo.ClaimedAtSeason = group.team_start_time;
    });

    public static void EndSeasonClaim() => Change(player => player.ArenaInfo.ClaimedRank = player.ArenaInfo.ClaimedStage = 0);

    // ---- Nothing in the game calls this.

    /// <summary>The arena opens on the day after the first one, for a player who has heroes.</summary>
    public static bool IsUnlockArena()
    {
        if (PlayerInfo.FirstPlayTime == 0 || Guides.IsFinished(GuideType.UnlockArenaGuide)) return true;
        return Features.IsOpen(FunctionType.Hero) && TimeUtil.IsNewDay(PlayerInfo.FirstPlayTime);
    }
}
