namespace Shanmen.Game.Store;

/// <summary>Tells a player who is short of coins where they come from.</summary>
public sealed class UIStoreBuyItemPop
{
    /// <param name="taken">Coin tickets that were taken today; the first five are free.</param>
    public static void Open(int taken) => UIStoreTipsPop.Say("铜钱不足，请去战斗/商城获取！");
}
