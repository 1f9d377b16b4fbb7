/*
 * Previews one skin offer with either its price button or the free button, never both. Open shows
 * the pop-up and has Init fill it. A paid click reaches FreeBuy only once the cost is met, a free
 * click goes there directly; FreeBuy grants the skin, shows the award and hides this pop-up.
 */
namespace Shanmen.Game.Store;

/// <summary>Shows a skin on its soldier before it is paid for.</summary>
public sealed class UISkinShopSurePop : UIBase, IGalleryScreen
{
    [Node] public PriceButton freeBtn;
    [Node] PriceButton buy;
    [Node(Id = "closeBtn")] Button close;
    [Node] Label name, quality;
    [Node] SkinModel soldierPos;
    /// <summary>
    /// Null until Init runs, and both purchase handlers read it, so showing the pop-up without Init
    /// breaks them.
    /// </summary>
    ShopSkin info = null!;

    public static void Open(ShopSkin offer, bool isFree) => UIManager.Instance.ShowPopUp<UISkinShopSurePop>().Init(offer, isFree);

    protected override void Wake()
    {
        close.Clicked += Hide;
        buy.Clicked += Buy;
        freeBtn.Clicked += FreeBuy;
        freeBtn.ShowFree();
    }

    void Init(ShopSkin shopSkin, bool isFree)
    {
        info = shopSkin;
        name.Text = info.GoodsName;
        quality.ShowQuality(info.GoodsQuality);
        soldierPos.InitSoldier(info);
        buy.ShowCost(info);
        buy.Active = !isFree;
        freeBtn.Active = isFree;
    }

    void Buy()
    {
        // The row's MS_ID is cast to a dungeon good; on false nothing is granted, a tip appears
        // and the pop-up closes.
        if (GameData.UseEctypeGoods((EctypeGoodsType)info.MS_ID, info.MS_quantity)) FreeBuy();
        else
        {
            UIStoreTipsPop.Say("所需兑换材料不足，请前往闯荡");
            Hide();
        }
    }

    /// <summary>Gives the skin, and takes nothing for it.</summary>
    void FreeBuy()
    {
        GameData.GetNewSoliderBodyEq(info.Skin());
        UIManager.Instance.ShowPopUp<UISkinAwardPop>().Init(info);
        ADManager.UMSengEvent("llsc_exchange", info.GoodsName);
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(StaticData.GetInfo<ShopSkin>(23)!, isFree: false);
}
