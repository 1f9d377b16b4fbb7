/*
 * Draws one fragment offer as a tile and leaves the purchase to a pop-up. Init keeps the offer and
 * draws it; a click hands the offer to the pop-up together with RefreshUI, which reads IsBuy anew
 * when called back.
 */
namespace Shanmen.Game.Store;

/// <summary>An offer of fragments, to be bought once.</summary>
public sealed class UITreasureStoreItem : Component
{
    [Node] Label NameTF;
    [Node] RewardTile Icon;
    [Node] PriceButton BuyBtn;
    TreasureStoreItemData data = null!;
    bool isForSale;

    protected override void Wake() => BuyBtn.Clicked += ClickEvent;

    /// <param name="isForSale">Not before the training hall, where the treasures lie, is open.</param>
    public void Init(TreasureStoreItemData offer, bool isForSale)
    {
        data = offer;
        this.isForSale = isForSale;
        RefreshUI();
    }

    void ClickEvent()
    {
        var question = UIManager.Instance.ShowPopUp<DebirsBuySurePop>();
        question.Init(data);
        question.SetBuyCallBack(RefreshUI);
    }

    void RefreshUI()
    {
        var row = StaticData.GetInfo<TreasureStoreInfo>(data.ID)!;
        var line = DebirsBuySurePop.LineOf(row);
        NameTF.Text = DebirsBuySurePop.TitleOf(row);
        Icon.Fill(line.Sprite, "x" + row.Num);
        Icon.Taken = data.IsBuy;
        // The lock is tested before the purchase, so a bought offer still shows the lock text
        // while locked; only an open, unbought one shows its price.
        if (!isForSale) BuyBtn.ShowSoldOut(Features.LockText(FunctionType.Drill));
        else if (data.IsBuy) BuyBtn.ShowSoldOut();
        else BuyBtn.ShowCost(EctypeGoodsType.XiaKeLing, row.Price);
    }
}
