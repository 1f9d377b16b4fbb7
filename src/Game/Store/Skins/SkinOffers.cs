namespace Shanmen.Game.Store;

/// <summary>What the shop's screens say of a skin on offer.</summary>
static class SkinOffers
{
    public static SoldierSkin Skin(this ShopSkin offer) => StaticData.GetInfo<SoldierSkin>(offer.ID)!;

    /// <summary>Of the offer's line; 0 while the player has none of it.</summary>
    public static int OwnedQuality(this ShopSkin offer) =>
        GameData.PlayerInfo.soldierBodyList.GetValueOrDefault(GameData.GearKey(offer.ID))?.quality ?? 0;

    public static string Bonus(this SoldierSkin skin) => "+" + Tools.ToPercent(skin.Addition_n * 100);

    public static string BonusIcon(this SoldierSkin skin) => "SoldierPanel_new/" + skin.BuffIcon;

    public static void ShowCost(this PriceButton button, EctypeGoodsType type, int price) =>
        button.ShowCost(Goods.Dungeon(type, price).Line().Sprite, $"{price}", GameData.IsHaveEctypeGoods(type, price));

    public static void ShowCost(this PriceButton button, ShopSkin offer) =>
        button.ShowCost((EctypeGoodsType)offer.MS_ID, offer.MS_quantity);
}
