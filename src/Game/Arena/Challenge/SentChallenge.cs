namespace Shanmen.Game.Arena;

/// <summary>
/// A challenge that the server is told of. The record keeps it until it is spent and paid, so that this happens once, also when the
/// answer never comes because the game has ended.
/// </summary>
public static class SentChallenge
{
    const int AwardForWin = 1, AwardForLoss = 2;

    public static void Keep(bool isWon) => GameData.KeepSentChallenge(isWon ? AwardForWin : AwardForLoss);

    /// <summary>Spends and pays it, if there is one, and gives what was paid.</summary>
    public static List<StoreOneGoods> Settle()
    {
        if (StaticData.GetInfo<ArenaBattleAwardInfo>(GameData.PlayerInfo.ArenaInfo.SentChallenge) is not { } award) return [];
        GameData.KeepSentChallenge(0);
        GameData.UseChallengesNum(1);
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_ChallengeRank));
        GameData.NowMissionCountAdd(NowMissionType.Arena);
        var paid = Goods.Pay(award.ToGoods(), GoodsSource.Arena);
        GameData.SaveDataImmediate();
        return paid;
    }

    /// <summary>The server has declined it.</summary>
    public static void Drop()
    {
        GameData.KeepSentChallenge(0);
        GameData.SaveDataImmediate();
    }
}
