namespace Shanmen.Game.Store;

/// <summary>The three lines of skins for one kind of soldiers, each offered one quality after the other.</summary>
public sealed class SkinShelf : Component
{
    [Node] Section heading;
    [Node] ItemList<UISkinShopItem> offers;

    public IReadOnlyList<UISkinShopItem> Offers => offers;

    public void Fill(OccupationInfo kind)
    {
        var player = GameData.PlayerInfo;
        var hasJoined = player.SoldierList.ContainsKey(kind.SoldierID) || player.MaxSoldierList.ContainsKey(kind.SoldierID);
        var lines = StaticData.GetInfoList<ShopSkin>().Where(row => row.DZ_id == kind.SoldierID && row.GoodsQuality == 1);
        heading.Text = kind.SoldierName;
        offers.Fill(lines, (tile, first) => tile.Init(NextOf(first), hasJoined));
        offers.Node.Grey = !hasJoined;
    }

    /// <summary>The quality after the one that is owned; after the best, the best again.</summary>
    static ShopSkin NextOf(ShopSkin first) =>
        StaticData.GetInfo<ShopSkin>(first.ID + Math.Min(first.OwnedQuality(), Qualities.Highest - 1))!;
}
