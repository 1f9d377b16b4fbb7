/*
 * Sells one box from its table row: Init draws it, and Buy takes the price before it gives
 * anything.
 */
namespace Shanmen.Game.Store;

/// <summary>A box of gear for 侠客令.</summary>
public sealed class UISkinShopBoxItem : Component
{
    [Node] Label name;
    [Node] Image icon;
    [Node] PriceButton buy;
    ShopBox info = null!;

    /// <summary>
    /// Hooked up once here; Buy reads the stored row, so filling the tile again changes what it
    /// sells without adding a second handler.
    /// </summary>
    protected override void Wake() => buy.Clicked += Buy;

    public void Init(ShopBox box)
    {
        info = box;
        name.Text = box.GoodsName;
        icon.Sprite = "StorePanel/" + box.icon;
        buy.ShowCost(EctypeGoodsType.XiaKeLing, box.Cost);
    }

    void Buy()
    {
        // The call both checks and takes the price, so a refusal leaves nothing to undo.
        if (!GameData.UseEctypeGoods(EctypeGoodsType.XiaKeLing, info.Cost))
        {
            UIStoreTipsPop.Say("侠客令不足，前往闯荡");
            return;
        }
        Draws.Give([info.ToGoods()], GoodsSource.Store);
        ADManager.UMSengEvent("llsc_exchange", info.GoodsName);
    }
}
