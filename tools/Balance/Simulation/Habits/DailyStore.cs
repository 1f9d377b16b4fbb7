/*
 * Simulates the daily store by drawing one good for each slot at every roll, taking it if it is
 * free and otherwise buying it only if it is wanted and the surplus covers it.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>The store's six changing goods, rolled anew five times a day. He takes the free ones, and buys ore and fragments.</summary>
sealed class DailyStore(AveragePlayer player) : Habit(player)
{
    const int BatchLevel = 5;

    /// <summary>
    /// Six rolls spread over twenty looks fall on looks 1, 4, 7, 11, 14 and 17.
    /// </summary>
    readonly Allowance rolls = new(player.Calendar, 6);

    public override bool IsOpen => Player.Has(FunctionType.Shop) && Player.Uses(Pursuit.Gifts);

    public override void Look() => Repeat(rolls.Take(), () =>
    {
        foreach (var slot in StaticData.Rows<ShopList_XiaKeStorePos>())
        {
            var row = StaticData.GetInfoListInId<ShopList_XiaKeStore>(slot.Goods)
                .Pick(good => slot.RandomNum[slot.Goods.IndexOf(good.ShopListID)])!;
            if (row.Cost == 0) Player.Take(row.ToGoods());
            else if (Wanted(row) is { } goods && Player.PayFromSurplus(row.Cost, "daily store")) Player.Take(goods);
        }
    });

    /// <summary>
    /// Ids 7, 8 and 9 draw a hero with 3, 2 and 1, and count only if he is in nowHeroID.
    /// </summary>
    Goods? Wanted(ShopList_XiaKeStore row) => row.ShopListID switch
    {
        7 or 8 or 9 when HeroRolls.Pick(10 - row.ShopListID) is var hero && Record.nowHeroID.Contains(hero) => row.ToGoods(hero),
        13 or 14 when Player.Uses(Pursuit.Gear) => row.ToGoods(),
        15 or 16 when Player.Has(FunctionType.Forge) && Player.Uses(Pursuit.Forge) && Record.NowCanCreateStoneCount == 0 =>
            row.ToGoods(BatchLevel),
        _ => null,
    };
}
