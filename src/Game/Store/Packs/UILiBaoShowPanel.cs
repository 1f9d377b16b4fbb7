using System.Numerics;
using Shanmen.Game.Battle;
using Shanmen.Game.Moments;

namespace Shanmen.Game.Store;

/// <summary>Offers the gift pack that has just come to fit. It grows out of the battle page's gift button and goes back into it.</summary>
public sealed class UILiBaoShowPanel : UIBase, IGalleryScreen
{
    [Node] PopIn body;
    [Node] Button closeBtn, cancelBtn, xinShouBuyBtn, xinShouCancelBtn;
    [Node] PriceButton buyBtn;
    [Node] UILiBaoItem liBaoItem;
    [Node] Label giftTimeText;
    [Node] Node noCharge;

    /// <summary>New features come first. While it waits, its pack can be bought in the store, or run out.</summary>
    public override bool CanShow =>
        FreeMoment.IsForOffers && !Features.Waiting.Any() && !Announcement.IsAnyOpen && GiftPack.Featured() is not null;

    static Vector2 GiftButton => UIGamePanel.Instance.GiftButtonPoint;

    /// <summary>Offers it unasked.</summary>
    public static void Open() => UIManager.Instance.ShowPopUp<UILiBaoShowPanel>(isQueue: true);

    protected override void Wake()
    {
        closeBtn.Clicked += Leave;
        cancelBtn.Clicked += Leave;
        xinShouCancelBtn.Clicked += Hide;
        xinShouBuyBtn.Clicked += buyBtn.Click;
        ShowGiftTime();
        ListenAlways(LibaoRefresh, Const.Event_Pay_LibaoGet);
        // Another pack can be featured while this one shows.
        Listen(Refresh, Const.Event_LiBaoChange);
    }

    public override void Show()
    {
        base.Show();
        OpenAnim();
        AudioManager.Play("giftbag");
    }

    public override void Hide()
    {
        if (Active) Breath.Begin();
        base.Hide();
    }

    public override void Refresh()
    {
        if (GiftPack.Of(GameData.PlayerInfo.NowShowLiBao) is not { } pack || !pack.Renew())
        {
            Hide();
            return;
        }
        var offer = pack.GetLiBaoGoodsData()!;
        liBaoItem.Init(pack, timeIsUp: Refresh);
        offer.ShowPrice(buyBtn, struck: offer.FakeCost);
        noCharge.Active = offer.IsForMoney;
        buyBtn.OnClick = () => pack.Buy(offer);
    }

    void ShowGiftTime() => giftTimeText.CountDown(static () => GameData.PlayerInfo.ShowLiBaoTime + GiftPack.FeaturedSeconds,
        static left => "超值倒计时：" + TimeUtil.GetSecondClock(left));

    void OpenAnim() => body.From(GiftButton);

    void Leave() => body.Back(GiftButton, then: Hide);

    void LibaoRefresh()
    {
        UIGamePanel.Instance.SetGiftBtn(false);
        Hide();
    }

    double IGalleryScreen.ShowSeconds => 1;

    void IGalleryScreen.PrepareForGallery() =>
        GameData.PlayerInfo.NowShowLiBao = GiftPack.SwichLibaoLockOrNo().Last(pack => pack.Row.IsShowRole).ID;
}
