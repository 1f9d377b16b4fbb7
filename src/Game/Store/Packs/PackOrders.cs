namespace Shanmen.Game.Store;

/// <summary>Orders of packs that were paid in an earlier run of the game.</summary>
public static class PackOrders
{
    /// <summary>Gives the pack and counts its price. False for a pay id that is no pack's.</summary>
    public static bool HandOut(int payID)
    {
        if (payID == FiveHeroes.Row.PayID)
        {
            FiveHeroes.GetHero(isIngot: false);
            GameData.AddRechargeCount(FiveHeroes.Row.Cost);
            return true;
        }
        var pack = StaticData.Rows<ShopList_Libao>().Where(row => row.PayID == payID).Select(row => new GiftPack(row)).FirstOrDefault();
        if (pack?.GetLiBaoGoodsData() is not { } offer) return false;
        pack.BuySucceed(offer);
        GameData.AddRechargeCount(offer.Cost);
        return true;
    }
}
