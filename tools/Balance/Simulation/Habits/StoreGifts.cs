namespace Shanmen.Game.Balance;

/// <summary>What the store gives away: ingots, coin tickets, the three supply boxes and the free pack.</summary>
sealed class StoreGifts(AveragePlayer player) : Habit(player)
{
    const int FewestIngots = 20, MostIngots = 50, FreePack = 10;
    const double SpeedUp = 4 * Calendar.Hour;

    sealed record Supply(Wait Wait, int Ingots, int GoldHours, int Stones);

    readonly Allowance ingots = new(player.Calendar, 20), tickets = new(player.Calendar, 5), speedUps = new(player.Calendar, 10);
    readonly Allowance pack = new(player.Calendar, 1);

    readonly Supply[] supplies =
    [
        new(new(player.Calendar, 4 * Calendar.Hour), 15, 4, 3),
        new(new(player.Calendar, 8 * Calendar.Hour, isReady: false), 25, 8, 5),
        new(new(player.Calendar, Calendar.WholeDay, isReady: false), 40, 12, 10),
    ];

    public override bool IsOpen => Player.Has(FunctionType.Shop) && Player.Uses(Pursuit.Gifts);

    public override void Look()
    {
        Repeat(ingots.Take(), () =>
            Player.TakeForVideo(new Goods(GoodsKind.Ingots, App.Current.Random.Next(FewestIngots, MostIngots + 1))));
        Repeat(tickets.Take(), () => Player.TakeForVideo(new Goods(GoodsKind.GoldHours, 2)));
        Repeat(pack.Take(), () => Player.Take(StaticData.GetInfo<ShopList_Libao>(FreePack)!.ToGoods()));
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
        foreach (var supply in supplies.Where(supply => supply.Wait.Take()))
            Player.TakeForVideo(new(GoodsKind.Ingots, supply.Ingots),
                App.Current.Random.Next(2) == 0 ? new(GoodsKind.GoldHours, supply.GoldHours) : new(GoodsKind.ForgeStones, supply.Stones));
    }
}
