namespace Shanmen.Game.Arena;

/// <summary>Where the player's challenges come from: some each day that he visits the arena, and more for ingots.</summary>
static class Challenges
{
    public const int Price = 30;

    const int Daily = 5;

    public static int GetCostByCount(int count) => Price * count;

    /// <summary>Some can be fought: those that are left, or those that a visit brings today.</summary>
    public static bool AnyWait => GameData.IsHaveChallengesNum(1) || RefreshDayCount();

    static bool RefreshDayCount() => TimeUtil.IsNewDay(GameData.PlayerInfo.ArenaInfo.ChallengesRefreshTime);

    public static void RefreshDayBuyCount()
    {
        if (!RefreshDayCount()) return;
        GameData.AddChallengesNum(Daily);
        GameData.ResetBuyChallengesNum();
        GameData.ResetChallengesTime();
    }

    /// <summary>False when the ingots are short.</summary>
    public static bool Buy(int count, CostDiamondMethod method)
    {
        if (!GameData.UseDiamond(GetCostByCount(count), method)) return false;
        GameData.AddChallengesNum(count);
        GameData.BuyChallengesNum(count);
        UIRankStorePop.ReportPurchase("物品", "竞技场入场券", count);
        return true;
    }
}
