using System.Globalization;
using Shanmen.Game.Store;

namespace Shanmen.Game;

// Payments, and orders that were paid when the game ended before their goods came.
public sealed partial class ADManager
{
    /// <summary>Asks for money, in fen. One of the two handlers answers.</summary>
    /// <param name="jsonStr">The order as the server gave it; empty for a payment without one.</param>
    public static void Pay(int money, string tradeName, string jsonStr, Action success, Action? fill = null) =>
        Platform.Pay(money, tradeName, jsonStr, success, fill ?? (static () => { }));

    /// <summary>Asks again about an order whose goods never came. While it isn't confirmed it is kept, for the next start.</summary>
    public static void CheckLostOrder()
    {
        if (GameData.PlayerInfo.LostOrderID is not { } order) return;
        NetManager.Instance.VerifyPay(order, product =>
        {
            // Somebody else may play by now.
            if (GameData.PlayerInfo.LostOrderID != order) return;
            if (int.TryParse(product, CultureInfo.InvariantCulture, out var payID) && UIStorePanel.PaySucceedAndGetGoods(payID)) GameData.ResetPayOrderID();
            else App.Current.Log.Error($"验证支付失败：{order} {product}");
        }, () => App.Current.Log.Info("验证支付失败"));
    }
}
