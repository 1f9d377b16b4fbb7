/*
 * Shows one pack; the amount leaves out the first-purchase bonus, which only ShouChong marks,
 * until Fill runs again.
 */
namespace Shanmen.Game.Store;

/// <summary>A pack of ingots with its price.</summary>
public sealed class IngotTile : Button
{
    [Node] Image heap;
    [Node] Price amount;
    [Node] PriceButton price;
    [Node] Node ShouChong;

    public void Fill(IngotPack pack)
    {
        heap.Sprite = $"StorePanel/ingots-{pack.Number}";
        amount.Set($"{pack.Row.GetCount}");
        price.ShowYuan(pack.Row.Cost);
        ShouChong.Active = pack.IsDoubled;
    }
}
