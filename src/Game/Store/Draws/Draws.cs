namespace Shanmen.Game.Store;

/// <summary>
/// How features hand things to the player. Callers take the price and count for tasks and achievements; rolling, giving and
/// showing happen here.
/// </summary>
public static class Draws
{
    /// <summary>Pays goods and shows them.</summary>
    public static void Give(IEnumerable<Goods> goods, GoodsSource source) => Show(Goods.Pay(goods, source));

    /// <summary>Shows what was paid. Boxes and lots among it are opened afterwards.</summary>
    public static void Show(IReadOnlyList<StoreOneGoods> lines) => OpenWaiting();

    /// <summary>Opens the boxes and lots that <see cref="Goods"/> has paid, one after another.</summary>
    public static void OpenWaiting()
    {
        while (GameData.TakeWaitingDraw() is { } draw)
            if (draw.Box is { } box) Box(box, draw.Source);
            else Hero(draw.Hero ?? GetHeroType.haojie);
    }

    /// <summary>Opens one box.</summary>
    public static void Box(BoxGetType type, BoxSourceType source = BoxSourceType.Shop, bool isLimit = false) =>
        Goods.GiveGear(GearRolls.One(type, source));

    /// <summary>Opens ten boxes of the pavilion's normal or limited pool.</summary>
    public static void TenBoxes(bool isLimit)
    {
        PendingDraws.Keep(GearRolls.Ten(isLimit), isLimit);
        PendingDraws.GiveAll();
    }

    /// <summary>Draws one lot, which brings this hero if one is named.</summary>
    public static void Hero(GetHeroType type, int heroID = 0) => Goods.GiveHero(heroID != 0 ? heroID : HeroRolls.One(type));

    /// <summary>Draws ten lots of the pavilion's normal or limited pool.</summary>
    public static void TenHeroes(bool isLimit) => Heroes(HeroRolls.Ten(isLimit));

    /// <summary>Draws lots that bring these heroes.</summary>
    public static void Heroes(List<int> heroes)
    {
        PendingDraws.Keep(heroes);
        PendingDraws.GiveAll();
    }

    /// <summary>Shows the chances of the two lots and all heroes by rarity.</summary>
    public static void ShowOdds() { }
}
