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

    /// <summary>A purchase is under way.</summary>
    public static bool isPay => Instance.underWay is not null;

    /// <summary>Asks for money, and gives the goods when it has come. Does nothing while another purchase is under way.</summary>
    /// <param name="handOut">Gives the goods as they were offered; the price is counted here. Without it the pay id names them.</param>
    public static void Pay(int payID, int price, string des, Action? handOut = null)
    {
        if (isPay) return;
        var purchase = new Purchase(price, des);
        Instance.Ask(purchase, "", AnswerSeconds, () => Instance.PaySucceed(purchase, payID, handOut));
    }

    /// <summary>Asks again about an order whose goods never came. While it isn't confirmed it is kept, for the next start.</summary>
    public static void CheckLostOrder()
    {
        if (GameData.PlayerInfo.LostOrderID is { } order_id) Instance.Verify(new(0, ""), order_id, checks: 1);
    }

    void Ask(Purchase purchase, string order, float answerSeconds, Action paid)
    {
        underWay = purchase;
        var timers = App.Current.Timers;
        var payTimeID = timers.AddTimeTask(() => PayFillAction(purchase), answerSeconds);
        ADManager.Pay(purchase.Yuan * FenInYuan, purchase.Description, order, Succeeded, Failed);

        void Succeeded()
        {
            timers.DeleteTimeTask(payTimeID);
            if (purchase.IsPaid) return;
            purchase.IsPaid = true;
            paid();
        }

        void Failed()
        {
            timers.DeleteTimeTask(payTimeID);
            PayFillAction(purchase);
        }
    }

    void PaySucceed(Purchase purchase, int payID, Action? handOut)
    {
        End(purchase);
        ReportSuccess(purchase);
        if (handOut is null) PaySucceedAndGetGoods(payID);
        else
        {
            handOut();
            GameData.AddRechargeCount(purchase.Yuan);
        }
        GameData.SaveDataImmediate();
    }

    void Verify(Purchase purchase, string order_id, int checks) =>
        NetManager.Instance.VerifyPay(order_id,
            product_id => VerifyPaySucc(purchase, order_id, product_id),
            () => VerifyPayFill(purchase, order_id, checks - 1));

    void VerifyPaySucc(Purchase purchase, string order_id, string product_id)
    {
        End(purchase);
        // It may be given already, or somebody else may play by now.
        if (GameData.PlayerInfo.LostOrderID != order_id) return;
        if (!int.TryParse(product_id, CultureInfo.InvariantCulture, out var payID) || !PaySucceedAndGetGoods(payID))
        {
            App.Current.Log.Error($"验证支付失败：{order_id} {product_id}");
            return;
        }
        App.Current.Log.Info("验证支付成功");
        ReportSuccess(purchase);
        GameData.ResetPayOrderID();
        GameData.SaveDataImmediate();
    }

    void VerifyPayFill(Purchase purchase, string order_id, int checksLeft)
    {
        App.Current.Log.Info(checksLeft > 0 ? "验证支付失败,重新发起验证" : "验证支付失败");
        if (checksLeft > 0) Verify(purchase, order_id, checksLeft);
        else End(purchase);
    }

    void End(Purchase purchase)
    {
        if (underWay == purchase) underWay = null;
    }

    /// <summary>The platform has refused, or hasn't answered in time.</summary>
    void PayFillAction(Purchase purchase)
    {
        End(purchase);
        PayFill(purchase);
    }

    static void PayFill(Purchase purchase)
    {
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

    // ---- Nothing in the game calls these.

    /// <summary>
    /// A purchase by an order that the server has issued and must confirm. Until it has, the order is kept in the record.
    /// </summary>
    public static void PaySucceedAction(string order, int price, string des)
    {
        if (isPay) return;
        var purchase = new Purchase(price, des);
        var parsed = JsonNode.Parse(order)!;
        var order_id = $"{parsed["order_id"]}";
        GameData.RecordLostPayOrderID(order_id);
        Instance.Ask(purchase, parsed.ToJsonString(), OrderAnswerSeconds, () => Instance.PaySucc(purchase, order_id));
    }

    void PaySucc(Purchase purchase, string order_id)
    {
        // Also when it had timed out already: no other purchase begins while this one is verified.
        underWay ??= purchase;
        App.Current.Log.Info("客户端支付成功");
        Verify(purchase, order_id, OrderChecks);
    }
}
