namespace Shanmen.Game.Store;

/// <summary>Ingots for real money. The first purchase of each pack brings twice as many.</summary>
/// <param name="Number">From 1, the smallest.</param>
public sealed record IngotPack(int Number)
{
    /// <summary>The table's first row belongs to the free tile.</summary>
    public static IEnumerable<IngotPack> All =>
        Enumerable.Range(1, StaticData.Rows<ShopList_Yuanbao>().Length - 1).Select(static number => new IngotPack(number));

    public ShopList_Yuanbao Row => StaticData.Rows<ShopList_Yuanbao>()[Number];

    public bool IsDoubled => !GameData.PlayerInfo.YuanbaoShouChongDouble[Number];

    /// <summary>The pack that covers what is missing most closely, with or without its bonus; the largest if none does.</summary>
    public static IngotPack Covering(int missing) =>
        All.Where(pack => pack.Excess(missing) >= 0).MinBy(pack => pack.Excess(missing)) ?? All.Last();

    /// <summary>What it brings beyond the missing ingots. Its bonus counts only where it wouldn't be enough without.</summary>
    int Excess(int missing) => (Row.GetCount >= missing ? Row.GetCount : Ingots) - missing;

    int Ingots => IsDoubled ? 2 * Row.GetCount : Row.GetCount;

    public void Buy() => Payments.Pay(Row.PayID, Row.Cost, "元宝" + Row.GetCount);

    internal void HandOut()
    {
        var ingots = Ingots;
        GameData.RecordYuanbaoShouChong(Number);
        Give(ingots, Row.Cost);
    }

    internal static void Give(int ingots, int yuan)
    {
        Draws.Give([new(GoodsKind.Ingots, ingots)], new(GetDiamondMethod.Recharge));
        GameData.AddRechargeCount(yuan);
        EventSystem.Broadcast(Const.Event_Pay_YuanbaoGet);
    }
}
