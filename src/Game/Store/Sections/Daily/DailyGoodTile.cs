namespace Shanmen.Game.Store;

/// <summary>A good of the daily store.</summary>
public sealed class DailyGoodTile : Button
{
    [Node] Label nameText;
    [Node] RewardTile goodsTile;
    [Node] HeroFrame head;
    [Node] PriceButton price;
    [Node] Node redPoint;

    public void Fill(DailyGood good)
    {
        var goods = good.Goods;
        var line = good.Pictured(goods.Line());
        // Where the row leaves open what it is, that stands below the picture.
        var detail = good.IsGear || goods.Kind is GoodsKind.HeroFragments or GoodsKind.StoneBatch ? line.name : "";
        if (!good.IsBought && goods.DuplicateText is { Length: > 0 } duplicate) detail = duplicate;
        if (good.Locked is { } feature) detail = Features.LockText(feature);
        else if (!goods.IsOfUse) detail = "已满星";
        nameText.Text = good.Row.Name;
        goodsTile.Fill(line.Sprite, good.IsGear ? "" : line.CountText, detail, line.Quality);
        goodsTile.Taken = good.IsBought;
        head.Active = good.IsGear;
        if (good.IsGear) ShowWearer(GearPiece.OfRow(goods.Parameter, isArms: goods.Kind == GoodsKind.Weapon));
        redPoint.Active = good.Slot < DailyStore.FreeSlots && !good.IsBought;
        Interactable = !good.IsBought;

        if (good.IsBought) price.ShowSoldOut();
        else if (good.Row.Cost > 0) price.ShowIngots(good.Row.Cost);
        else if (good.NeedsVideo) price.ShowVideo();
        else price.ShowFree();
    }

    void ShowWearer(GearPiece piece) => head.Picture = StaticData.GetInfo<OccupationInfo>(piece.SoldierID)!.Portrait();
}
