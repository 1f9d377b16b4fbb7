using System.Globalization;
using System.Text.Json.Nodes;

namespace Shanmen.Game.Store;

/// <summary>
/// Purchases for real money, one at a time. Each answer of the platform belongs to its own purchase, so one that comes late
/// still gives the right goods, and gives them once.
/// </summary>
public sealed class Payments : CSingleton<Payments>
{
    /// <summary>The smallest top-up, which only the screen of the first purchase sells.</summary>
    public const int TrialPayID = 2, TrialYuan = 6, TrialIngots = 200;

    const float AnswerSeconds = 3, OrderAnswerSeconds = 8;
    const int FenInYuan = 100, OrderChecks = 3;

    sealed class Purchase(int yuan, string description)
    {
        public int Yuan => yuan;
        public string Description => description;
        public string Report => $"{description}{yuan}";
        public bool IsPaid { get; set; }
    }

    Purchase? underWay;

    /// <summary>Asks for money, and gives the goods when it has come. Does nothing while another purchase is under way.</summary>
    /// <param name="handOut">Gives the goods as they were offered; the price is counted here. Without it the pay id names them.</param>
    public static void Pay(int payID, int yuan, string description, Action? handOut = null)
    {
        var purchase = new Purchase(yuan, description);
        Instance.Ask(purchase, "", AnswerSeconds, () =>
        {
            Instance.End(purchase);
            ReportSuccess(purchase);
            if (handOut is null) PaySucceedAndGetGoods(payID);
            else
            {
                handOut();
                GameData.AddRechargeCount(yuan);
            }
            GameData.SaveDataImmediate();
        });
    }

    /// <summary>The same for an order that the server has issued and must confirm. Until it has, the order is kept in the record.</summary>
    public static void PayOrder(string order, int yuan, string description)
    {
        if (Instance.underWay is not null) return;
        var purchase = new Purchase(yuan, description);
        var parsed = JsonNode.Parse(order)!;
        var orderID = $"{parsed["order_id"]}";
        GameData.RecordLostPayOrderID(orderID);
        Instance.Ask(purchase, parsed.ToJsonString(), OrderAnswerSeconds, () => Instance.Check(purchase, orderID, OrderChecks));
    }

    /// <summary>Asks again about an order whose goods never came. While it isn't confirmed it is kept, for the next start.</summary>
    public static void CheckLostOrder()
    {
        if (GameData.PlayerInfo.LostOrderID is { } orderID) Instance.Check(new(0, ""), orderID, checks: 1);
    }

    void Ask(Purchase purchase, string order, float answerSeconds, Action paid)
    {
        if (underWay is not null) return;
        underWay = purchase;
        var timers = App.Current.Timers;
        var timeOut = timers.AddTimeTask(() => PayFill(purchase), answerSeconds);
        ADManager.Pay(purchase.Yuan * FenInYuan, purchase.Description, order, () =>
        {
            timers.DeleteTimeTask(timeOut);
            if (purchase.IsPaid) return;
            purchase.IsPaid = true;
            paid();
        }, () =>
        {
            timers.DeleteTimeTask(timeOut);
            PayFill(purchase);
        });
    }

    void Check(Purchase purchase, string orderID, int checks) => NetManager.Instance.VerifyPay(orderID, product =>
    {
        End(purchase);
        // It may be given already, or somebody else may play by now.
        if (GameData.PlayerInfo.LostOrderID != orderID) return;
        if (!int.TryParse(product, CultureInfo.InvariantCulture, out var payID) || !PaySucceedAndGetGoods(payID))
        {
            App.Current.Log.Error($"验证支付失败：{orderID} {product}");
            return;
        }
        ReportSuccess(purchase);
        GameData.ResetPayOrderID();
        GameData.SaveDataImmediate();
    }, () =>
    {
        App.Current.Log.Info("验证支付失败");
        if (checks > 1) Check(purchase, orderID, checks - 1);
        else End(purchase);
    });

    void End(Purchase purchase)
    {
        if (underWay == purchase) underWay = null;
    }

    void PayFill(Purchase purchase)
    {
        End(purchase);
        App.Current.Log.Info("支付失败");
        ADManager.UMParSengEvent("pay_failp", purchase.Report);
        ADManager.UMSengEvent("pay_failu", purchase.Report);
        UIStoreTipsPop.Say("支付失败！\n请检查是否安装微信或支付宝或检查网络连接");
    }

    static void ReportSuccess(Purchase purchase)
    {
        ADManager.UMParSengEvent("pay_succesp", purchase.Report);
        ADManager.UMSengEvent("pay_successu", purchase.Report);
    }

    /// <summary>Gives what a pay id stands for and counts its price. False for what the store doesn't sell.</summary>
    static bool PaySucceedAndGetGoods(int payID)
    {
        if (payID == MonthCard.PayID) MonthCard.Open();
        else if (payID == TrialPayID) IngotPack.Give(TrialIngots, TrialYuan);
        else if (IngotPack.All.FirstOrDefault(pack => pack.Row.PayID == payID) is { } pack) pack.HandOut();
        else return PackOrders.HandOut(payID);
        return true;
    }
}
