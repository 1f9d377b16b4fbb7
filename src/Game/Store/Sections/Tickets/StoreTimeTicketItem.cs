/*
 * Draws a ticket with its gold and either its price or the number of free ones left today.
 */
namespace Shanmen.Game.Store;

/// <summary>A coin ticket in the store; a tap opens its pop-up.</summary>
public sealed class StoreTimeTicketItem : Button
{
    [Node] Image icon;
    [Node] Label nameText, goldText;
    [Node] PriceButton price;
    [Node] Node redPoint;

    public void Init(CoinTicket ticket)
    {
        icon.Sprite = ticket.Icon;
        nameText.Text = ticket.Row.Name;
        goldText.Text = Tools.ToFormat(ticket.Gold);
        if (ticket.IsFree) price.ShowVideo($"免费({CoinTicket.FreeLeft}/{CoinTicket.FreeADay})");
        else price.ShowIngots(ticket.Row.CostCount);
        redPoint.Active = ticket.IsFree;
        // Assigned rather than added, so a tile that is filled again still opens one pop-up, for
        // its latest row.
        OnClick = () => BuyTicketEvent(ticket.Row);
    }

    /// <summary>
    /// Hands over the row, from which the pop-up makes its own ticket, and this tile as the place
    /// the coins fly from.
    /// </summary>
    void BuyTicketEvent(ShopList_Ticket row) => UIStoreBuyItemPop.Open(row, this);
}
