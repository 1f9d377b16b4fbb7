using System.Numerics;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Store;

/// <summary>The store's pages.</summary>
public enum StoreTab
{
    /// <summary>Each visit begins on the next page.</summary>
    InTurn,
    Goods,
    MonthCard,
    Packs,
}

/// <summary>The store: a clerk, three tabs, and the sections that sell.</summary>
public sealed class UIStorePanel : UIBase, IGalleryScreen
{
    const float SlideWidth = 60, SlideSeconds = 0.8f, SlidesApart = 0.15f;

    [Node] public ScrollView scroll;
    [Node] public HeroDrawSection heroDraws;
    [Node] public BoxSection boxParent;
    [Node] TicketSection ticketParent;
    [Node] IngotSection yuanbaoParent;
    [Node] DailyStoreSection dimondParent;
    [Node] SupplySection daySupplyParent;
    [Node] Toggle[] tabs;
    [Node] Node[] pages;
    [Node] Node goodsRedPoint, monthCardRedPoint;

    StoreTab openTag = StoreTab.Goods;

    /// <summary>It stands in the main scene, shown or not.</summary>
    public static UIStorePanel Instance => UIManager.Instance.GetBase<UIStorePanel>()!;

    /// <summary>True when something free waits in the store.</summary>
    public static bool RedPointOn() => MonthCard.HasReward || StoreRedPoint();

    public static bool StoreRedPoint() => IngotSection.HasFreeOnes || TicketSection.HasFreeOnes || DailyStore.HasFreeOnes;

    protected override void Wake()
    {
        for (var i = 0; i < tabs.Length; i++)
        {
            var tab = StoreTab.Goods + i;
            tabs[i].Clicked += () => ChangeToggle(tab);
        }
        Listen(RefreshSections, Const.Event_NewDay);
        SlideInSections();
    }

    public override void Show()
    {
        BeginWaits();
        MonthCard.StrikeOut();
        GiftPack.SwichLibaoLockOrNo();
        base.Show();
        ADManager.UMSengEvent("shop_show");
    }

    protected override void Step()
    {
        goodsRedPoint.Active = StoreRedPoint();
        monthCardRedPoint.Active = MonthCard.HasReward;
    }

    /// <summary>The first visit sets the store's clocks going, whichever page it shows.</summary>
    static void BeginWaits()
    {
        if (GameData.PlayerInfo.FirstOpenShop == 0) GameData.SaveOpenShopTime();
        GameData.StartDaySupply();
    }

    void RefreshSections()
    {
        ticketParent.InitShopList_Ticket();
        yuanbaoParent.YuanBaoUIRefresh();
        boxParent.InitShopList_Box();
        dimondParent.RefreshXiaKeStoreUI();
        daySupplyParent.DaySupplyRefresh();
    }

    /// <summary>Opens a page, and goes on from it at the next visits.</summary>
    public void SetLabelIndex(StoreTab tab)
    {
        if (tab != StoreTab.InTurn) openTag = tab;
        ChangeToggle(openTag);
        if (tab == StoreTab.InTurn) openTag = openTag == StoreTab.Packs ? StoreTab.Goods : openTag + 1;
    }

    /// <param name="changeToYuanBao">Scrolls the first page to its ingots.</param>
    public void ChangeToggle(StoreTab tab, bool changeToYuanBao = false)
    {
        var chosen = tab - StoreTab.Goods;
        tabs[chosen].IsOn = true;
        for (var i = 0; i < pages.Length; i++) pages[i].Active = i == chosen;
        if (changeToYuanBao) scroll.ScrollTo(yuanbaoParent.Node);
        ADManager.UMSengEvent(tab switch
        {
            StoreTab.Goods => "shop_store_show",
            StoreTab.MonthCard => "shop_monthly_show",
            _ => "shop_gift_show",
        });
    }

    public void ShowHeroDraws() => ShowSection(heroDraws.Node);

    /// <summary>Brings the draw of heroes into view and points at it for a while.</summary>
    /// <param name="target">What else to point at.</param>
    public static void ShowFingerAnimToHero(Node? target = null)
    {
        Instance.ShowHeroDraws();
        Instance.heroDraws.PointAt(target);
    }

    /// <summary>Opens the store where ingots are sold.</summary>
    public static void LeadToIngots()
    {
        UIMainPanel.Instance.OpenShop();
        Instance.ChangeToggle(StoreTab.Goods, changeToYuanBao: true);
    }

    /// <summary>Opens the store from another module, with the finger on the draw of heroes.</summary>
    public static void LeadToHeroDraws()
    {
        UIMainPanel.Instance.OpenShop(StoreTab.Goods);
        ShowFingerAnimToHero();
    }

    void ShowSection(Node section)
    {
        ChangeToggle(StoreTab.Goods);
        scroll.ScrollTo(section);
    }

    void SlideInSections()
    {
        var sections = scroll.Content.Children;
        for (var i = 0; i < sections.Count; i++)
        {
            sections[i].Position += new Vector2(SlideWidth, 0);
            sections[i].MoveBy(new(-SlideWidth, 0), SlideSeconds).Delay(SlidesApart * i).SetEase(Ease.OutBack);
        }
    }

    double IGalleryScreen.ShowSeconds => 2;

    void IGalleryScreen.FillForGallery() => Visit(StoreTab.Goods);

    static void Visit(StoreTab tab) => UIMainPanel.Instance.OpenShop(tab);

    [GalleryState]
    void BetterLot()
    {
        GameData.AddSecondTime(HeroLots.SecondsLeft);
        Visit(StoreTab.Goods);
        ShowFingerAnimToHero();
    }

    [GalleryState]
    void Ingots()
    {
        Visit(StoreTab.Goods);
        ShowSection(yuanbaoParent.Node);
    }

    [GalleryState]
    void Boxes()
    {
        GameData.BoxBuyRecord(1, isBuy: true);
        Visit(StoreTab.Goods);
        ShowSection(boxParent.Node);
    }

    [GalleryState]
    void DailyGoods()
    {
        GameData.RecordXiaKeIsBuy(1, isBuy: true);
        Visit(StoreTab.Goods);
        RefreshSections();
        ShowSection(dimondParent.Node);
    }

    [GalleryState]
    void Packs() => Visit(StoreTab.Packs);

    [GalleryState]
    void PacksBought()
    {
        GameData.GetNewLibao(GiftPack.SwichLibaoLockOrNo()[2].ID);
        Visit(StoreTab.Packs);
        pages[^1].Find<ScrollView>()!.VerticalPosition = 0.62f;
    }

    [GalleryState]
    void CardAndSupply() => Visit(StoreTab.MonthCard);

    // ---- Nothing in the game calls this.

    /// <summary>Gift packs light no red point, not even the free one.</summary>
    public static bool LibaoRedPoint() => false;
}
