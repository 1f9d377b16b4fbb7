/*
 * Shows one ticket, takes a video or ingots for it, and pays its gold. Open leads through ReData
 * to ShowTicket, which ties the buy button to the ticket on show; BuyEvent takes the price and
 * Give hands out the gold and closes. The field tile tells the two uses apart: it is null when the
 * pop-up came from Offer, and only then is the shortage shown.
 */
using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Store;

/// <summary>Sells a coin ticket: one that was tapped in the store, or to a player whose coins have run short in the battle.</summary>
public sealed class UIStoreBuyItemPop : UIBase, IGalleryScreen
{
    const int FewestExtraCoins = 4, FreeTicket = 1, MiddleTicket = 2;

    [Node] Button closeBtn;
    [Node] PriceButton buyBtn;
    [Node] Label title, nowGold, getGoldText;
    [Node] Image icon;
    [Node] Node tongqianTitle;

    ShopList_Ticket row = null!;
    Component? tile;
    /// <summary>
    /// The price the player could not pay; it stays 0 when the ticket was tapped in the store.
    /// </summary>
    BigInteger wanted;

    /// <summary>For a player who is short of coins: the free ticket while the day has one, and then the middle one.</summary>
    static ShopList_Ticket TicketInNeed => StaticData.GetInfo<ShopList_Ticket>(TicketSection.HasFreeOnes ? FreeTicket : MiddleTicket)!;

    /// <summary>Offers a ticket to a player who is short of coins.</summary>
    /// <param name="price">Of what he wanted to buy.</param>
    public static void Offer(BigInteger price)
    {
        // Below a tutorial's highlight it could not be closed.
        if (Guides.IsRunning) UIStoreTipsPop.Say("铜钱不足，请去战斗/商城获取！");
        else Open(TicketInNeed, tile: null, price);
    }

    public static void Open(ShopList_Ticket row, Component? tile, BigInteger wanted = default) =>
        UIManager.Instance.ShowPopUp<UIStoreBuyItemPop>().ReData(row, tile, wanted);

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        Listen(Refresh, Const.Event_GoldChange);
        Listen(BeginDay, Const.Event_NewDay);
    }

    protected override void Enabled() => ADManager.ShowBanner();

    protected override void Disabled() => ADManager.CloseBanner();

    public override void Refresh()
    {
        nowGold.Text = Tools.ToFormat(GameData.PlayerInfo.Gold);
        // With a price of 1000 and 400 in the purse, 600 is missing; zero or less means that he
        // can pay.
        var missing = wanted - Tools.ToBigNum(GameData.PlayerInfo.Gold);
        tongqianTitle.Find<Label>()!.Text = missing > 0 ? $"铜钱还差{Tools.ToFormat(missing)}" : "铜钱够了";
    }

    void ReData(ShopList_Ticket offered, Component? tappedTile, BigInteger price)
    {
        // The fields must be set before the two calls below, which read them.
        row = offered;
        tile = tappedTile;
        wanted = price;
        tongqianTitle.Active = tile is null;
        Refresh();
        ShowTicket();
    }

    /// <summary>
    /// A new day changes how many free tickets are left. An offer made for want of coins is chosen
    /// again, while a tapped ticket keeps its row and only has its price drawn anew.
    /// </summary>
    void BeginDay()
    {
        if (tile is null) row = TicketInNeed;
        ShowTicket();
    }

    void ShowTicket()
    {
        // A ticket fixes its gold and whether it is free when it is made. The button keeps this
        // same one, so what is paid matches what is shown.
        var ticket = new CoinTicket(row);
        title.Text = ticket.Row.Name;
        icon.Sprite = ticket.Icon;
        getGoldText.Text = Tools.ToFormat(ticket.Gold);
        if (ticket.IsFree) buyBtn.ShowVideo();
        else buyBtn.ShowIngots(ticket.Row.CostCount);
        buyBtn.OnClick = () => BuyEvent(ticket, (tile ?? buyBtn).Node);
    }

    void BuyEvent(CoinTicket ticket, Node coinsFrom)
    {
        // The ticket may have been free when it was drawn, so the limit asks again whether the day
        // has free ones left.
        if (ticket.IsFree)
            ADManager.ShowRwAd("tq_video", new(static () => !TicketSection.HasFreeOnes, "今日次数已用完"), () =>
            {
                ADManager.UMSengEvent("tq_add_video");
                // Booked before Give, whose last event makes the store's tiles read the free count
                // again.
                GameData.GetFreeTongQian();
                Give(ticket, coinsFrom);
            });
        else if (GameData.UseDiamond(ticket.Row.CostCount, CostDiamondMethod.Shop_Coins)) Give(ticket, coinsFrom);
        else App.Log.Info("钱不够！！！！！！");
    }

    void Give(CoinTicket ticket, Node coinsFrom)
    {
        AudioManager.Play("gxhd");
        var bar = UICurrencyPnael.Instance;
        // In battle the coins fly to the battle screen's own purse, elsewhere to the currency
        // bar's.
        var purse = UIMainPanel.Module == ModuleType.Battle ? UIGamePanel.Instance.PursePoint : bar.PursePoint;
        // Only the number of coins in the animation, not the gold: a ticket of 2 hours sends 2 +
        // (0 or 1) + 4, so 6 or 7.
        var coins = ticket.Hours + App.Random.Next(ticket.Hours) + FewestExtraCoins;
        FlyingThings.Fly(bar.Node, coinsFrom.WorldPosition, purse, "goldEffect", coins);
        GameData.AddGold(ticket.Gold, GetGoldPos.铜钱补充);
        UIStoreTipsPop.SayAlso("购买成功");
        Hide();
        // TicketSection listens to this and fills its tiles anew.
        EventSystem.Broadcast(Const.Event_CurrencyChange);
    }

    /// <summary>
    /// Asking for twice the gold he owns leaves a shortage to show, unless he owns none.
    /// </summary>
    void IGalleryScreen.FillForGallery() => Offer(2 * Tools.ToBigNum(GameData.PlayerInfo.Gold));

    [GalleryState]
    void FromStore() => ReData(StaticData.Rows<ShopList_Ticket>()[^1], this, price: 0);
}
