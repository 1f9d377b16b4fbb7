namespace Shanmen.Game.Store;

/// <summary>An offer of fragments, to be bought once.</summary>
public sealed class UITreasureStoreItem : Component
{
    [Node] Label NameTF;
    [Node] RewardTile Icon;
    [Node] PriceButton BuyBtn;

    public void Init(TreasureStoreItemData data)
    {
        var row = StaticData.GetInfo<TreasureStoreInfo>(data.ID)!;
        var line = DebirsBuySurePop.LineOf(row);
        NameTF.Text = line.name;
        Icon.Fill(line.Sprite, "x" + row.Num);
        Icon.Taken = data.IsBuy;
        BuyBtn.OnClick = () => UIManager.Instance.ShowPopUp<DebirsBuySurePop>().Init(data);
        if (data.IsBuy) BuyBtn.ShowSoldOut();
        else BuyBtn.ShowCost(EctypeGoodsType.XiaKeLing, row.Price);
    }
}
