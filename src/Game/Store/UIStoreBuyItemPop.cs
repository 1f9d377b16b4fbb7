namespace Shanmen.Game;

/// <summary>Offers coins to a player who is short of them. Not built yet, so a message stands in.</summary>
public sealed class UIStoreBuyItemPop
{
    /// <param name="taken">Coin tickets that were taken today; the first five are free.</param>
    public static void Open(int taken) => UIStoreTipsPop.Say("铜钱不足，请去战斗/商城获取！");
}
