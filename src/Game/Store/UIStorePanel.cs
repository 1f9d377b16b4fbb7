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

/// <summary>The store: a clerk, three tabs, and the sections that sell. It begins each new day for them while it shows.</summary>
public sealed class UIStorePanel : UIBase, IGalleryScreen
{
    const float SlideWidth = 60, SlideSeconds = 0.8f, SlidesApart = 0.15f;

    [Node] public ScrollView scroll;
    [Node] public HeroDrawSection heroDraws;
    [Node] public BoxSection boxes;
    [Node] Node ingots, dailyStore;
    [Node] Toggle[] tabs;
    [Node] Node[] pages;
    [Node] Node goodsRedPoint, monthCardRedPoint;

    StoreTab openTag = StoreTab.Goods;
    long lookedAt;

    /// <summary>It stands in the main scene, shown or not.</summary>
    public static UIStorePanel Instance => UIManager.Instance.GetBase<UIStorePanel>()!;

    /// <summary>True when something free waits in the store.</summary>
    public static bool RedPointOn() => MonthCard.HasReward || StoreRedPoint();

    static bool StoreRedPoint() => IngotSection.HasFreeOnes || TicketSection.HasFreeOnes || DailyStore.HasFreeOnes;

    protected override void Wake()
    {
        for (var i = 0; i < tabs.Length; i++)
        {
            var tab = StoreTab.Goods + i;
            tabs[i].Clicked += () => ChangeToggle(tab);
        }
        SlideInSections();
    }

    public override void Show()
    {
        StoreDay.Renew();
        GiftPack.LibaoRefresh();
        base.Show();
        ADManager.UMSengEvent("shop_show");
    }

    protected override void Step()
    {
        goodsRedPoint.Active = StoreRedPoint();
        monthCardRedPoint.Active = MonthCard.HasReward;
        if (lookedAt == TimeUtil.GetTimeStamp()) return;
        lookedAt = TimeUtil.GetTimeStamp();
        if (StoreDay.Renew()) RefreshSections();
    }

    void RefreshSections()
    {
        foreach (var section in Node.All<StoreSection>().Where(static section => section.Running).ToArray()) section.Refresh();
    }

    /// <summary>Opens a page, and goes on from it at the next visits.</summary>
    public void SetLabelIndex(StoreTab tab)
    {
        if (tab != StoreTab.InTurn) ChangeToggle(openTag = tab);
        else
        {
            ChangeToggle(openTag);
            openTag = openTag == StoreTab.Packs ? StoreTab.Goods : openTag + 1;
        }
    }

    public void ChangeToggle(StoreTab tab)
    {
        var chosen = tab - StoreTab.Goods;
        tabs[chosen].IsOn = true;
        for (var i = 0; i < pages.Length; i++) pages[i].Active = i == chosen;
        ADManager.UMSengEvent(tab switch
        {
            StoreTab.Goods => "shop_store_show",
            StoreTab.MonthCard => "shop_monthly_show",
            _ => "shop_gift_show",
        });
    }

    public void ShowIngots() => ShowSection(ingots);

    public void ShowHeroDraws() => ShowSection(heroDraws.Node);

    /// <summary>Brings the draw of heroes into view and points at it for a while.</summary>
    public static void ShowFingerAnimToHero()
    {
        Instance.ShowHeroDraws();
        Instance.heroDraws.PointAtDraw();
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
        ShowIngots();
    }

    [GalleryState]
    void Boxes()
    {
        GameData.BoxBuyRecord(1, isBuy: true);
        Visit(StoreTab.Goods);
        ShowSection(boxes.Node);
    }

    [GalleryState]
    void DailyGoods()
    {
        GameData.RecordXiaKeIsBuy(1, isBuy: true);
        Visit(StoreTab.Goods);
        RefreshSections();
        ShowSection(dailyStore);
    }

    [GalleryState]
    void Packs() => Visit(StoreTab.Packs);

    [GalleryState]
    void PacksBought()
    {
        GameData.GetNewLibao(GiftPack.LibaoRefresh()[2].ID);
        Visit(StoreTab.Packs);
        pages[^1].Find<ScrollView>()!.VerticalPosition = 0.62f;
    }

    [GalleryState]
    void CardAndSupply() => Visit(StoreTab.MonthCard);
}
