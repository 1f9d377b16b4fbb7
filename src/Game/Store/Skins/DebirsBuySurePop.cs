/*
 * Shows one fragment offer with its price and buys it on confirmation. Init must come first, since
 * the table row is looked up through the offer it stores; SetBuyCallBack may then add an action
 * that runs after a successful purchase.
 */
namespace Shanmen.Game.Store;

/// <summary>Asks before fragments are paid for.</summary>
public sealed class DebirsBuySurePop : UIBase, IGalleryScreen
{
    [Node] Label NameTF;
    [Node] RewardTile Icon;
    [Node] PriceButton BuyBtn;
    [Node(Id = "closeBtn")] Button CloseBtn;
    TreasureStoreItemData data = null!;
    Action? buyCallBack;

    TreasureStoreInfo Row => StaticData.GetInfo<TreasureStoreInfo>(data.ID)!;

    /// <summary>
    /// Serves both the question and the reward, so the two show the same icon and number.
    /// </summary>
    internal static StoreOneGoods LineOf(TreasureStoreInfo offer)
    {
        var treasure = StaticData.GetInfo<TreasureInfo>(offer.DebirsID)!;
        return new(treasure.Icon, offer.Num, treasure.Name, AtlasType.TreasurePanel);
    }

    /// <summary>Names the treasure, and says so when it needs no more fragments.</summary>
    internal static string TitleOf(TreasureStoreInfo offer)
    {
        var treasure = TreasureCtro.TreasureData.TreasureInfo[offer.DebirsID];
        return treasure.GetBaseInfo().Name + (treasure.IsMaxLevel() ? "(已满级)" : "");
    }

    protected override void Wake()
    {
        CloseBtn.Clicked += Hide;
        BuyBtn.Clicked += BuyEvent;
    }

    public void Init(TreasureStoreItemData offer)
    {
        data = offer;
        // Drops the action of an earlier offer, so SetBuyCallBack has to be called after Init, not
        // before.
        buyCallBack = null;
        var line = LineOf(Row);
        NameTF.Text = TitleOf(Row);
        Icon.Fill(line.Sprite, "x" + Row.Num);
        BuyBtn.ShowCost(EctypeGoodsType.XiaKeLing, Row.Price);
    }

    public void SetBuyCallBack(Action callBack) => buyCallBack = callBack;

    void BuyEvent()
    {
        // The purchase reports whether it went through. Either way the pop-up closes, but only a
        // success runs the action and shows the goods.
        if (TreasureCtro.BuyTreasureDebires(data))
        {
            buyCallBack?.Invoke();
            Draws.Show([LineOf(Row)]);
            ADManager.UMSengEvent("llsc_exchange", NameTF.Text);
        }
        else UIStoreTipsPop.Say("侠客令不足");
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(new(2));
}
