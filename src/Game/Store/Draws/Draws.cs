namespace Shanmen.Game.Store;

/// <summary>
/// How features hand things to the player. Callers take the price and count for tasks and achievements; rolling, giving and
/// showing happen here. A box or lot is given when its show begins.
/// </summary>
public static class Draws
{
    /// <summary>What the tutorials of the store and of the heroes draw: a weapon's row and a hero.</summary>
    public const int TutorialWeapon = 2, TutorialHero = 5;
    const float RedrawShare = 0.9f;

    /// <summary>What drawing again would cost. The results have a button for it, but don't offer it.</summary>
    public static int RedrawPrice(int cost) => (int)(cost * RedrawShare);

    /// <summary>Pays goods and shows them.</summary>
    public static void Give(IEnumerable<Goods> goods, GoodsSource source) => Show(Goods.Pay(goods, source));

    /// <summary>Shows what was paid. Boxes and lots among it are opened afterwards.</summary>
    public static void Show(IReadOnlyList<StoreOneGoods> lines) => UICongarGetPop.Open(lines);

    /// <summary>Opens the boxes and lots that <see cref="Goods"/> has paid, one after another, and after those that are on show.</summary>
    /// <param name="isLotPriced">A lot's result names what it costs in the store.</param>
    public static void OpenWaiting(bool isLotPriced = false)
    {
        if (DrawPop.IsAnyOpen || GameData.TakeWaitingDraw() is not { } draw) return;
        var lot = draw.Hero ?? GetHeroType.haojie;
        if (draw.Box is { } box) Box(box, draw.Source, cost: PriceOfGift(box, draw.Source));
        else Hero(lot, cost: isLotPriced ? HeroRolls.Row(lot).CostCount : 0);
    }

    /// <summary>The boxes of map, sign-in and tasks are the table's first three; those of packs and arena have no price.</summary>
    static int PriceOfGift(BoxGetType box, BoxSourceType source) => source is BoxSourceType.Map or BoxSourceType.Other
        ? StaticData.GetInfo<ShopList_Box>(box - BoxGetType.青铜宝箱 + 1)?.CostCount ?? 0
        : 0;

    /// <summary>At the start: the rest of a draw of ten is given, and what waits unopened is shown again.</summary>
    public static void Resume()
    {
        PendingDraws.GiveAll();
        var waiting = GameData.PlayerInfo.WaitingDraws;
        if (waiting.Count > 0 && !DrawPop.IsAnyOpen) UICongarGetPop.Open(waiting.ConvertAll(draw => draw.ToGoods().Line()), isQueue: true);
    }

    /// <summary>Opens one box.</summary>
    /// <param name="cost">Its price in ingots, which is only shown.</param>
    public static void Box(BoxGetType type, BoxSourceType source = BoxSourceType.Shop, bool isLimit = false, int cost = 0)
    {
        var piece = GearRolls.GetRandomEquip(type, source);
        if (Guides.Runs(GuideType.UnlockStoreGuide)) piece = GearPiece.OfRow(TutorialWeapon, isArms: true);
        UIOpenBoxPop.Open(OpenedBox.Give(type, piece, isLimit) with { Cost = cost });
    }

    /// <summary>Opens ten boxes of the pavilion's normal or limited pool.</summary>
    public static void TenBoxes(bool isLimit)
    {
        PendingDraws.Keep(GearRolls.EquipTenGetRandom(isLimit), isLimit);
        GoOn(new BoxRun(isLimit));
    }

    /// <summary>Draws one lot, which brings this hero if one is named.</summary>
    /// <param name="cost">Its price in ingots, which is only shown.</param>
    public static void Hero(GetHeroType type, int heroID = 0, int cost = 0)
    {
        var hero = Guides.Runs(GuideType.UnlockTrickGuide) ? TutorialHero : heroID;
        if (hero == 0) hero = HeroRolls.GetRandomEquip(type);
        UIOpenHeroPop.Open(DrawnLot.Give(type, hero) with { IsRolled = heroID == 0, Cost = cost });
    }

    /// <summary>Draws ten lots of the pavilion's normal or limited pool.</summary>
    public static void TenHeroes(bool isLimit) => Heroes(HeroRolls.HeroTenGetRandom(isLimit));

    /// <summary>Draws lots that bring these heroes.</summary>
    public static void Heroes(List<int> heroes)
    {
        PendingDraws.Keep(heroes);
        GoOn(new LotRun());
    }

    /// <summary>Shows the chances of the two lots and all heroes by rarity.</summary>
    public static void OpenExplain() => UIManager.Instance.ShowPopUp<UIHeroDrawTipsPop>();

    internal static void GoOn(BoxRun? run)
    {
        if (run?.Next() is { } box) UIOpenBoxPop.Open(box);
        else OpenWaiting();
    }

    internal static void GoOn(LotRun? run)
    {
        if (run?.Next() is { } lot) UIOpenHeroPop.Open(lot);
        else OpenWaiting();
    }
}
