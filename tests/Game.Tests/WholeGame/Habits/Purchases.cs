namespace Shanmen.Game.Tests;

/// <summary>Each pack of ingots. His other habits spend them.</summary>
sealed class IngotPurchase(Newcomer newcomer) : Indulgence(newcomer)
{
    public override bool HasPaidOff => Player.RechargeCount >= 2 * IngotPack.All.Sum(static pack => pack.Row.Cost);

    protected override void Enjoy()
    {
        if (!OpenStore(StoreTab.Goods)) return;
        foreach (var tile in Hands.All<IngotTile>(Store)) Hands.Take(tile);
    }
}

/// <summary>The month card, and its reward of the day.</summary>
sealed class MonthCardPurchase(Newcomer newcomer) : Indulgence(newcomer)
{
    public override bool HasPaidOff => MonthCard.IsActive && !MonthCard.HasReward;

    protected override void Enjoy()
    {
        if (OpenStore(StoreTab.MonthCard))
            Repeat(2, () => (!MonthCard.IsActive || MonthCard.HasReward) && Hands.Take(Store + "/yuekaBuyBtn"));
    }
}

/// <summary>The hero for the first payment, and what is due of each tier that his payments have reached.</summary>
sealed class FirstPurchaseGifts(Newcomer newcomer) : Indulgence(newcomer)
{
    const string Gifts = nameof(UIShouChongPanel);

    /// <summary>A tier that his level reaches later has had fewer days.</summary>
    readonly ShouChongAwardInfo[] reached = [.. RechargeTiers.All.Where(RechargeTiers.IsReached)];

    public override bool HasPaidOff =>
        Player.HeroListInfo.ContainsKey(ShouChongAwardInfo.HeroID) && reached.All(static tier => RechargeTiers.Claimed(tier) == 2);

    protected override void Enjoy()
    {
        if (!Player.IsGetShouChongReward && OpenBySideButton(Page.shouChongBtn, Gifts)) Hands.Take(Gifts + "/getRewardBtn");
        if (!OpenBySideButton(Page.shouChongBtn, Gifts)) return;
        Hands.Tap(Gifts + "/getMoreBtn");
        foreach (var (tab, tier) in Hands.All<RechargeTab>(Gifts).Zip(RechargeTiers.All))
            Repeat(RechargeTiers.Claims, () => RechargeTiers.IsGet(tier) && Hands.Tap(tab) && Hands.Take(Gifts + "/prizeBtn", Gifts));
    }
}

/// <summary>Every gift pack on offer, and the five heroes.</summary>
sealed class PackPurchase(Newcomer newcomer) : Indulgence(newcomer)
{
    const int MostPacks = 20;

    bool hasBoughtAll;

    public override bool HasPaidOff => hasBoughtAll && Player.XiaKeTaskCount > 0;

    /// <summary>A purchase changes the list, so he looks at it anew each time.</summary>
    static GiftPack? Next => GiftPack.SwichLibaoLockOrNo().Find(static pack => !pack.IsSoldOut);

    protected override void Enjoy()
    {
        if (!OpenStore(StoreTab.Packs)) return;
        Hands.Take(Store + "/UIXaiKeLiBaoItem/rmbBuy");
        Repeat(MostPacks, () => Next is { } pack && Hands.Take($"{Store}/pack{pack.ID}/buy"));
        hasBoughtAll = Next is null;
    }
}
