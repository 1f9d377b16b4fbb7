using Shanmen.Game.Bars;
using Shanmen.Game.Moments;

namespace Shanmen.Game.Store;

/// <summary>Offers a hero for the first payment, and afterwards shows the <see cref="RechargeTiers"/>.</summary>
public sealed class UIShouChongPanel : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, buyBtn1, buyBtn2, buyBtn3, moreBtn, getRewardBtn, getMoreBtn, prizeBtn;
    [Node] WordArt title;
    [Node] HeroShow hero;
    [Node] Node first, NoRecharge, more, getBtnRedPoint;
    [Node] Label promise, hint1, hint2, residue, prizeText;
    [Node] ItemList<RechargeTab> toggles;
    [Node] ItemList<UIShouChongRewardItem> rewardItems;

    ShouChongAwardInfo tier = RechargeTiers.All[0];

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>After the tutorial of heroes it comes unasked, and must not cover what the next tutorial points at.</summary>
    public override bool CanShow => FreeMoment.IsNow;

    public static void Open() => UIManager.Instance.ShowPopUp<UIShouChongPanel>();

    /// <summary>True when a reward waits, or a tier that the player hasn't seen.</summary>
    public static bool IsRedPoint() =>
        !Player.IsGetShouChongReward || !RechargeTiers.HaveBegun || RechargeTiers.All.Any(RechargeTiers.HasNews);

    /// <summary>Lets payments open tiers, also while the screen has never been shown.</summary>
    public static void RegisterEvent(Component owner) => owner.StartListening(RechargeCountChange, Const.Event_RechargeCountChange);

    static void RechargeCountChange()
    {
        if (RechargeTiers.HaveBegun) RechargeTiers.UnlockShowChong();
    }

    protected override void Wake()
    {
        hero.Fill(ShouChongAwardInfo.HeroID);
        closeBtn.Clicked += Hide;
        Sells(buyBtn1, Payments.TrialPayID, Payments.TrialYuan);
        Sells(buyBtn2, IngotPack.All.First().Row);
        Sells(buyBtn3, IngotPack.All.Last().Row);
        moreBtn.Clicked += MoreEvent;
        getRewardBtn.Clicked += GetRewardEvent;
        getMoreBtn.Clicked += GetMore;
        prizeBtn.Clicked += Prize;
        Listen(Refresh, Const.Event_Pay_YuanbaoGet, Const.Event_NewDay);
    }

    static void Sells(Button button, ShopList_Yuanbao pack) => Sells(button, pack.PayID, pack.Cost);

    static void Sells(Button button, int payID, int yuan)
    {
        button.Caption.Text = $"{yuan}元";
        button.Clicked += () => Payments.Pay(payID, yuan, $"首充界面充值{yuan}元");
    }

    public override void Show()
    {
        base.Show();
        ADManager.UMSengEvent("total_pay_show");
    }

    public override void Hide()
    {
        base.Hide();
        EventSystem.Broadcast(Const.Event_ShouChongRedPos);
    }

    public override void Refresh()
    {
        var isTaken = Player.IsGetShouChongReward;
        more.Active = isTaken && RechargeTiers.HaveBegun;
        first.Active = !more.Active;
        title.Word = more.Active ? "Tittle_Leichong" : "Tittle_Shouchong";
        NoRecharge.Active = !isTaken && Player.RechargeCount <= 0;
        getRewardBtn.Active = !isTaken && !NoRecharge.Active;
        getMoreBtn.Active = isTaken;
        promise.Text = isTaken ? "首充好礼 已经收下" : "任意充值 即可领取";
        if (more.Active) UpdateMore(tier);
    }

    void UpdateMore(ShouChongAwardInfo chosen)
    {
        tier = chosen;
        RechargeTiers.LookAt(tier);
        toggles.Fill(RechargeTiers.All, (tab, row) => tab.Fill(row, isOn: row == tier, choose: () => UpdateMore(row)));
        hint1.Text = $"累充{tier.PayCount}元";
        hint2.Text = $"送{tier.ID}星逍遥散人";
        rewardItems.Fill(Enumerable.Range(0, RechargeTiers.Claims), (item, claim) => item.Init(tier, claim));

        ShowPrizeButton();
    }

    void ShowPrizeButton()
    {
        var missing = RechargeTiers.MissingYuan(tier);
        var isGet = RechargeTiers.IsGet(tier);
        residue.Active = missing > 0;
        residue.Text = $"还需充值:{missing}元";
        getBtnRedPoint.Active = isGet;
        prizeBtn.Interactable = missing > 0 || isGet;
        prizeText.Tone = prizeBtn.Interactable ? "on-red" : "on-disabled";
        if (missing > 0) prizeText.Text = "前往充值";
        else if (isGet) prizeText.Text = "领取";
        else prizeText.Text = RechargeTiers.Claimed(tier) == RechargeTiers.Claims ? "已领完" : "明日再来";
    }

    void GetRewardEvent()
    {
        RechargeTiers.TakeFirstReward();
        Hide();
    }

    void GetMore()
    {
        RechargeTiers.Begin();
        Refresh();
    }

    void Prize()
    {
        if (RechargeTiers.MissingYuan(tier) > 0)
        {
            UIStorePanel.LeadToIngots();
            Hide();
        }
        else
        {
            if (RechargeTiers.IsGet(tier)) RechargeTiers.Claim(tier);
            UpdateMore(tier);
        }
    }

    void MoreEvent()
    {
        UIMainPanel.Instance.OpenShopAsItIs();
        UIStorePanel.Instance.ChangeToggle(StoreTab.Goods);
        Hide();
    }

    [GalleryState]
    void Paid()
    {
        GameData.AddRechargeCount(Payments.TrialYuan);
        Refresh();
    }

    [GalleryState]
    void Tiers()
    {
        GameData.AddRechargeCount(RechargeTiers.All[1].PayCount);
        GameData.IsGetShouChongReward();
        RechargeTiers.Begin();
        Refresh();
    }

    [GalleryState]
    void TierUnpaid()
    {
        Tiers();
        UpdateMore(RechargeTiers.All[3]);
    }
}
