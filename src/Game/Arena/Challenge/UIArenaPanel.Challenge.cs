/*
 * Carries a challenge from the click to its outcome. Threat decides the duel and keeps it as
 * pending, RankReversal saves that and tells the server, and RankReversalSucceed settles or drops
 * it and shows the result. A lesson skips the server and goes straight to the last step.
 * isChallenge is set while an answer is awaited and blocks a second challenge.
 */
using System.Text.Json.Nodes;

namespace Shanmen.Game.Arena;

// A challenge is decided here, told to the server, paid, and only then shown.
public sealed partial class UIArenaPanel
{
    sealed record Challenge(ArenaGroupInfo Group, ArenaInfo playerArenaInfo, ArenaBattleData playerBattleData,
        ArenaInfo matcherArenaInfo, ArenaBattleData matcherBattleData)
    {
        /// <summary>
        /// Decided once, when the record is made, so that the server, the award and the duel on
        /// screen all use the same result.
        /// </summary>
        public bool IsWon { get; } = DuelDecision.ChallengerWins(playerBattleData, matcherBattleData);

        public string GetWinPlayer() => (IsWon ? playerArenaInfo : matcherArenaInfo).matcher_id;
    }

    /// <summary>A challenge waits for the server's answer.</summary>
    bool isChallenge;

    public void Threat(ArenaInfo rival, ArenaBattleData rivalLineUp)
    {
        if (isChallenge || coliseumPanel.arenaGroupInfo is not { } group) return;
        var challenge = new Challenge(group, coliseumPanel.GetArenaInfo(), LineUps.GetArenaBattleData(), rival, rivalLineUp);
        App.Log.Info(challenge.IsWon ? "自己胜" : "对手胜");
        // Has to come before the save in RankReversal, which must already contain the pending
        // challenge.
        SentChallenge.Keep(challenge.IsWon);
        if (IsTaught) RankReversalSucceed(challenge, isAccepted: true);
        else RankReversal(challenge);
    }

    void RankReversal(Challenge challenge)
    {
        isChallenge = true;
        coliseumPanel.ShowLoad();
        // Saved synchronously before the request goes out: if the game ends while waiting, the
        // pending challenge is still there to be settled.
        GameData.SaveDataImmediate(isAsync: false);
        NetManager.Instance.UpdateRank(challenge.playerArenaInfo, challenge.matcherArenaInfo, challenge.GetWinPlayer(),
            isAccepted => RankReversalSucceed(challenge, isAccepted), () => RankReversalFail(challenge));
    }

    /// <summary>Without an answer it counts as accepted: the server may have counted it, and a retry would be a second duel.</summary>
    void RankReversalFail(Challenge challenge)
    {
        App.Current.Log.Error("发起排名对调失败");
        RankReversalSucceed(challenge, isAccepted: true);
    }

    void RankReversalSucceed(Challenge challenge, bool isAccepted)
    {
        // Paying or dropping comes before the Alive check, so the record is brought in order even
        // when the panel is gone by the time the answer comes.
        var outcome = isAccepted ? GainAward(challenge) : null;
        if (!isAccepted) SentChallenge.Drop();
        if (!Alive) return;
        isChallenge = false;
        coliseumPanel.CloseLoad();
        // New rivals come with the group, which also tells the new rank.
        HideRival();
        // The outcome is null only when the server has declined; then nothing was spent or paid,
        // and the group is requested for its current ranks.
        if (outcome is null)
        {
            UIStoreTipsPop.Say("自身或者对手排名有变动");
            coliseumPanel.RequestGetGroupInfo();
        }
        else ShowOutcome(challenge, outcome);
    }

    /// <summary>As a toast to a player who has left the arena meanwhile; else as the duel, unless he skips those.</summary>
    static void ShowOutcome(Challenge challenge, ArenaOutcome outcome)
    {
        if (!coliseumPanel.Active) UIStoreTipsPop.Say(challenge.IsWon ? "竞技场挑战胜利" : "竞技场挑战失败");
        else if (Record.isJumpAnim)
        {
            UIArenaResult.Open(outcome);
            coliseumPanel.RequestGetGroupInfo();
        }
        else ShowDuel(challenge, outcome);
    }

    static ArenaOutcome GainAward(Challenge challenge)
    {
        // Read before Settle, because the payment can change the prestige; the value after it is
        // read in the return line.
        var oldRepu = Record.rankPrestige;
        var paid = SentChallenge.Settle();
        Report(challenge);
        var rank = challenge.playerArenaInfo.rank;
        // A lower number is the better rank. From 27, a win over 21 gives 21, a win over 30 keeps
        // 27, and a loss keeps 27.
        var newRank = challenge.IsWon ? Math.Min(rank, challenge.matcherArenaInfo.rank) : rank;
        return new(challenge.IsWon ? ArenaResult.Victory : ArenaResult.Failure, rank, newRank, oldRepu, Record.rankPrestige, paid);
    }

    static void ShowDuel(Challenge challenge, ArenaOutcome outcome)
    {
        coliseumPanel.Hide();
        // The player is passed first and stands for the left camp, so his win is WinnerCamp.Left.
        // The result opens only through the callback.
        UIManager.Instance.ShowPopUp<UIArenaAnimPanel>().Init(
            DuelSides.GetArenaPlayerData(challenge.playerArenaInfo, challenge.playerBattleData),
            DuelSides.GetArenaPlayerData(challenge.matcherArenaInfo, challenge.matcherBattleData),
            challenge.IsWon ? WinnerCamp.Left : WinnerCamp.Right,
            () => UIArenaResult.Open(outcome));
    }

    static void Report(Challenge challenge)
    {
        var report = new JsonObject
        {
            ["pvp_name"] = (RankType)challenge.Group.stage switch { RankType.Knight => "中级", RankType.Extreme => "高级", _ => "初级" },
            ["pvp_result"] = challenge.IsWon ? "胜利" : "失败",
            ["is_revenge"] = "否",
            ["season_day_left"] = Seasons.DaysLeft(challenge.Group),
            ["pvp_season"] = 0,
            ["pvp_like"] = 0,
            ["my_rank"] = challenge.playerArenaInfo.rank,
            ["my_strength"] = challenge.playerArenaInfo.fighting,
            ["rival_strength"] = challenge.matcherArenaInfo.fighting,
        };
        // Index counts from 0, the report from 1: the first hero goes under my_hero_1. Each hero
        // placed needs a HeroInfo row.
        foreach (var (place, hero) in challenge.playerBattleData.heroInfoItems.Index())
            report[$"my_hero_{place + 1}"] = StaticData.GetInfo<HeroInfo>(hero.heroID)!.Name;
        ADManager.SendEvent("PVP", report);
    }
}
