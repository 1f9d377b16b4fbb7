/*
 * Each look takes what the daily allowances still hold, then opens the supply boxes whose waits
 * are over. The speed-ups come last: each costs a video, shortens the waits of all boxes at once
 * and is followed by another round of opening.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>What the store gives away: ingots, coin tickets, the three supply boxes and the free pack.</summary>
sealed class StoreGifts(AveragePlayer player) : Habit(player)
{
    public const int FreePack = 10;
    const double SpeedUp = 4 * Calendar.Hour;

    readonly Allowance ingots = new(player.Calendar, IngotSection.FreeADay), tickets = new(player.Calendar, CoinTicket.FreeADay);
    readonly Allowance speedUps = new(player.Calendar, SupplySection.SpeedUpsADay), pack = new(player.Calendar, 1);

    /// <summary>
    /// Only the box of size 1 is ready from the start.
    /// </summary>
    readonly (SupplyBox Box, Wait Wait)[] supplies =
        [.. SupplyBox.All.Select(box => (box, new Wait(player.Calendar, box.WaitHours * Calendar.Hour, isReady: box.Size == 1)))];

    public override bool IsOpen => Player.Has(FunctionType.Shop) && Player.Uses(Pursuit.Gifts);

    public override void Look()
    {
        // The upper bound of Next is exclusive, so the 1 lets MostFree itself come up.
        Repeat(ingots.Take(), () =>
            Player.TakeForVideo(new Goods(GoodsKind.Ingots, App.Current.Random.Next(IngotSection.FewestFree, IngotSection.MostFree + 1))));
        Repeat(tickets.Take(), () => Player.TakeForVideo(new Goods(GoodsKind.GoldHours, 2)));
        Repeat(pack.Take(), () => Player.Take(StaticData.GetInfo<ShopList_Libao>(FreePack)!.ToGoods()));
        // Opened before the speed-ups, so that none is spent on a box that is due already.
        OpenSupplies();
        Repeat(speedUps.Take(), () =>
        {
            Player.TakeForVideo();
            foreach (var supply in supplies) supply.Wait.Shorten(SpeedUp);
            OpenSupplies();
        });
    }

    void OpenSupplies()
    {
        // The filter does the taking: it asks each wait just as the loop gets to its box, so run
        // through it only once.
        foreach (var (box, _) in supplies.Where(supply => supply.Wait.Take()))
        {
            box.Pay();
            Player.TakeForVideo();
        }
    }
}
