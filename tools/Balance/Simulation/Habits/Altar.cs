/*
 * Keeps a simulated player's treasures growing as his battle level rises. Each look first unlocks
 * treasures, then buys fragments, then raises whatever can be paid, so fragments just bought count
 * at once. Store offers and level costs are both held against the same XiaKeLing tokens, so buying
 * comes first in line for them.
 */
namespace Shanmen.Game.Balance;

/// <summary>Treasures: the cheapest level first, with missing fragments from the store.</summary>
sealed class Altar(AveragePlayer player) : Habit(player)
{
    const int LevelOfTheLesson = 5;

    readonly Allowance storeRolls = new(player.Calendar, 1 + TreasureCtro.RefreshesADay);

    public override bool IsOpen => Player.Has(FunctionType.Drill) && Player.Uses(Pursuit.Treasures);

    /// <summary>The treasure that he would raise now.</summary>
    public static TreasureItemData? Next => TreasureCtro.TreasureData.TreasureInfo.Values
        .Where(treasure => !treasure.IsLock && IsWorthRaising(treasure)).MinBy(treasure => treasure.GetNextUpConfig()!.XiaKeCost);

    static int Tokens => GameData.GetEctypeGoodsCount(EctypeGoodsType.XiaKeLing);

    public override void Look()
    {
        var all = TreasureCtro.TreasureData.TreasureInfo;
        foreach (var row in StaticData.Rows<TreasureInfo>().Where(row => row.UnLock <= Record.MaxLevel && all[row.ID].IsLock))
        {
            all[row.ID].IsLock = false;
            all[row.ID].Level = 1;
        }
        // Unlocking goes on without this function; the lesson's level, the store and the raising
        // wait for it.
        if (!Player.Has(FunctionType.Things)) return;
        all[1].Level = Math.Max(all[1].Level, LevelOfTheLesson);

        Repeat(storeRolls.Take(), () =>
        {
            // The filter runs lazily, so each offer is judged just before it is bought, by what
            // earlier purchases have left.
            foreach (var offer in TreasureCtro.RandomStoreItemData().Where(IsWanted)) TreasureCtro.BuyTreasureDebires(offer);
        });
        // Next is found afresh in each pass, because a raise changes both the tokens and that
        // treasure's next cost.
        while (Next is { } treasure && treasure.GetNextUpConfig() is { } next
            && GameData.UseEctypeGoods(EctypeGoodsType.XiaKeLing, next.XiaKeCost))
        {
            treasure.Debirs -= next.TreaCost;
            treasure.Level++;
        }
    }

    /// <summary>He can pay these fragments, and their treasure lacks them for its next level.</summary>
    public static bool IsWanted(TreasureStoreItemData offer)
    {
        if (StaticData.GetInfo<TreasureStoreInfo>(offer.ID) is not { } row || row.Price > Tokens) return false;
        var treasure = TreasureCtro.Of((TreasureType)row.DebirsID);
        // At the top level there is no next row, and a comparison with null is false, so nothing
        // is bought.
        return treasure.Debirs < treasure.GetNextUpConfig()?.TreaCost;
    }

    static bool IsWorthRaising(TreasureItemData treasure) => treasure.GetNextUpConfig() is { } next
        && treasure.Debirs >= next.TreaCost && Tokens >= next.XiaKeCost;
}
