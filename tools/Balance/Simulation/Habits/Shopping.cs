/*
 * Each look spends the rolls that the day still allows. A roll replaces the goods on offer, and he
 * goes through them one by one: free ones he takes untested, the others must pass Buy.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>The store's changing goods, rolled anew as often as a day allows. He takes the free ones, and buys ore and fragments.</summary>
sealed class Shopping(AveragePlayer player) : Habit(player)
{
    readonly Allowance rolls = new(player.Calendar, 1 + DailyStore.RollsADay);

    public override bool IsOpen => Player.Has(FunctionType.Shop) && Player.Uses(Pursuit.Gifts);

    /// <summary>
    /// Hero fragments count only for those in the line-up, and a batch of stones only once the
    /// smithy has used up the last.
    /// </summary>
    public static bool IsWorthBuying(Goods goods) => goods.Kind switch
    {
        GoodsKind.HeroFragments => GameData.PlayerInfo.nowHeroID.Contains(goods.Parameter),
        GoodsKind.StoneBatch => GameData.PlayerInfo.NowCanCreateStoneCount == 0,
        GoodsKind.WeaponFragments or GoodsKind.ArmourFragments => true,
        _ => false,
    };

    public override void Look() => Repeat(rolls.Take(), () =>
    {
        DailyStore.RollAgain();
        foreach (var good in DailyStore.Goods)
            if (good.Row.Cost == 0 || Buy(good.Goods, good.Row.Cost)) Player.Take(good.Goods);
    });

    /// <summary>
    /// Payment comes last, because it spends ingots: goods that fail either test before it cost
    /// nothing.
    /// </summary>
    bool Buy(Goods goods, int price) => IsWorthBuying(goods) && HasUseFor(goods) && Player.PayFromSurplus(price, "daily store");

    /// <summary>
    /// Only weapon and armour fragments reach the last case, since IsWorthBuying has turned the
    /// other kinds down.
    /// </summary>
    bool HasUseFor(Goods goods) => goods.Kind switch
    {
        GoodsKind.StoneBatch => Player.Has(FunctionType.Forge) && Player.Uses(Pursuit.Forge),
        GoodsKind.HeroFragments => true,
        _ => Player.Uses(Pursuit.Gear),
    };
}
