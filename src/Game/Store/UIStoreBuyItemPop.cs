using System.Numerics;

namespace Shanmen.Game.Store;

/// <summary>Tells a player who is short of coins where they come from, and knows what hours of battle bring.</summary>
public sealed class UIStoreBuyItemPop
{
    /// <param name="taken">Coin tickets that were taken today; the first five are free.</param>
    public static void Open(int taken) => UIStoreTipsPop.Say("铜钱不足，请去战斗/商城获取！");

    /// <summary>What two hours bring at a battle level; 0 means the highest one that the player has reached.</summary>
    public static BigInteger TwoOurGetGold(int level = 0)
    {
        if (level == 0) level = Math.Max(GameData.PlayerInfo.MaxLevel, GameData.PlayerInfo.Level);
        return Tools.ToBigNum(Math.Exp(0.1398 * level) * 26.084) * (10000 + StaticData.GoldAddBuff()) / 10000 * 15 / 10;
    }

    /// <summary>What so many hours bring. The hours of a coin ticket are worth what its row says.</summary>
    public static BigInteger GetGold(int count, int level = 0)
    {
        var ticket = count switch { 2 => 1, 12 => 2, 48 => 3, _ => 0 };
        var worth = ticket == 0 ? 10000 : (int)((StaticData.GetInfo<ShopList_Ticket>(ticket)?.Cost_xz ?? 100) * 100);
        return count / 2 * TwoOurGetGold(level) * worth / 100;
    }
}
