namespace Shanmen.Game.Store;

/// <summary>One skin on its shelf.</summary>
public sealed class UISkinShopItem : Component
{
    [Node] public PriceButton freeBuy;
    [Node] PriceButton buy;
    [Node] Label name, quality, buff;
    [Node] Image stage, buffIcon;
    [Node] SkinModel soldierPos;
    ShopSkin info = null!;
    bool isGift;

    protected override void Wake()
    {
        buy.Clicked += Buy;
        freeBuy.Clicked += FreeBuy;
    }

    void Buy() => UISkinShopSurePop.Open(info, isFree: false);

    void FreeBuy() => UISkinShopSurePop.Open(info, isFree: true);

    /// <param name="isForSale">Not while the player has none of its soldiers.</param>
    public void Init(ShopSkin shopSkin, bool isForSale)
    {
        if (info != shopSkin)
        {
            soldierPos.InitSoldier(shopSkin);
            // Only the quality that the tutorial has shown was given away.
            isGift = false;
        }
        info = shopSkin;
        name.Text = info.GoodsName;
        quality.ShowQuality(info.GoodsQuality);
        stage.Sprite = Qualities.Frame(info.GoodsQuality);
        buff.Text = info.Skin().Bonus();
        buffIcon.Sprite = info.Skin().BonusIcon();
        quality.Active = isForSale;
        // The shelves are filled anew whenever the purse changes.
        freeBuy.Active = isGift && Guides.Runs(GuideType.UnlockRishGuide);
        if (!isForSale) buy.ShowSoldOut("招收后开放");
        else if (info.OwnedQuality() >= info.GoodsQuality) buy.ShowSoldOut();
        else buy.ShowCost(info);
    }

    /// <summary>The dungeon's tutorial gives this one away.</summary>
    public void GuideFreeBuy()
    {
        freeBuy.Active = isGift = true;
        freeBuy.ShowFree();
    }
}
