namespace Shanmen.Game.Store;

/// <summary>The coin tickets, whose gold follows the player's level.</summary>
public sealed class TicketSection : StoreSection
{
    [Node] ItemList<StoreTimeTicketItem> tickets;

    public static bool HasFreeOnes => CoinTicket.FreeLeft > 0;

    // A ticket that was taken sends the second event.
    protected override void Wake() => this.Listen(InitShopList_Ticket, Const.Event_LevelChange, Const.Event_CurrencyChange);

    protected override void Enabled() => InitShopList_Ticket();

    public void InitShopList_Ticket() =>
        tickets.Fill(StaticData.Rows<ShopList_Ticket>(), static (tile, row) => tile.Init(new(row)));
}
