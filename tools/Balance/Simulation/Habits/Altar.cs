namespace Shanmen.Game.Balance;

/// <summary>Treasures: the cheapest level first, with missing fragments from the store.</summary>
sealed class Altar(AveragePlayer player) : Habit(player)
{
    const int LevelOfTheLesson = 5, OffersShown = 3;
    /// <summary>The first treasure raises the level from which he may retreat, so he keeps it this far below his best one.</summary>
    const int Headroom = 30;

    readonly Allowance storeRolls = new(player.Calendar, 6);

    public override bool IsOpen => Player.Has(FunctionType.Drill) && Player.Uses(Pursuit.Treasures);

    static IEnumerable<TreasureItemData> Owned => TreasureCtro.TreasureData.TreasureInfo.Values.Where(treasure => !treasure.IsLock);

    static UpTreasureInfo? NextOf(TreasureItemData treasure) => StaticData.GetInfo<UpTreasureInfo>($"{treasure.Id}_{treasure.Level + 1}");

    public override void Look()
    {
        var all = TreasureCtro.TreasureData.TreasureInfo;
        foreach (var row in StaticData.Rows<TreasureInfo>().Where(row => row.UnLock <= Record.MaxLevel && all[row.ID].IsLock))
            (all[row.ID].IsLock, all[row.ID].Level) = (false, 1);
        if (!Player.Has(FunctionType.Things)) return;
        all[1].Level = Math.Max(all[1].Level, LevelOfTheLesson);

        Repeat(storeRolls.Take() * OffersShown, () =>
        {
            var offer = StaticData.Rows<TreasureStoreInfo>().PickAny();
            if (all[offer.DebirsID] is { IsLock: false } treasure && treasure.Debirs < NextOf(treasure)?.TreaCost
                && GameData.UseEctypeGoods(EctypeGoodsType.XiaKeLing, offer.Price)) treasure.Debirs += offer.Num;
        });
        while (Owned.Where(IsWorthRaising).MinBy(treasure => NextOf(treasure)!.XiaKeCost) is { } treasure && NextOf(treasure) is { } next
            && GameData.UseEctypeGoods(EctypeGoodsType.XiaKeLing, next.XiaKeCost))
        {
            treasure.Debirs -= next.TreaCost;
            treasure.Level++;
        }
    }

    bool IsWorthRaising(TreasureItemData treasure) => NextOf(treasure) is { } next && treasure.Debirs >= next.TreaCost
        && (treasure.Id != (int)TreasureType.TuLongDao || next.Effect + Headroom <= Record.MaxLevel);
}
