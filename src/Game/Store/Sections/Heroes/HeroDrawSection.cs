using System.Numerics;

namespace Shanmen.Game.Store;

/// <summary>The booth of the draw whose turn it is, and how far the sure SSR hero is.</summary>
public sealed class HeroDrawSection : StoreSection
{
    const float FingerSeconds = 4, FingerBeat = 0.5f;

    static readonly Vector2 FingerRest = new(50, -56), FingerWay = new(20, -20);

    [Node] public PriceButton getHaojieBtn;
    [Node] PriceButton getYingXiongBtn, haoJieFreeGet, yingXiongFreeGet;
    [Node] Node getHaoJie, getYingXiong, finger;
    [Node] Label haoJieTime, heroTime, minDes;
    [Node] Image upHeroIcon;
    [Node] Button explainBtn;

    /// <summary>In this visit the heroes' tutorial has given its lot: the booth behind the show has its price again.</summary>
    bool isGiftDrawn;

    protected override void Wake()
    {
        getHaojieBtn.Clicked += GetHaoJieEvent;
        getYingXiongBtn.Clicked += GetYingXiongEvent;
        explainBtn.Clicked += Draws.OpenExplain;
        CountTurn(haoJieTime, "英雄签倒计时：");
        CountTurn(heroTime, "限时好签：");
    }

    void CountTurn(Label label, string words) => label.CountDown(static () => TimeUtil.GetTimeStamp() + HeroLots.SecondsLeft,
        left => $"{words}{left / 60 % 60:00}:{left % 60:00}", ticked: _ => RefreshGetHeroLabel());

    protected override void Enabled()
    {
        isGiftDrawn = false;
        RefreshGetHeroLabel();
        // The explanation shows all of them at once.
        HeroShow.ReadAhead(StaticData.Rows<HeroInfo>());
    }

    void RefreshGetHeroLabel()
    {
        var isCommon = HeroLots.OnOffer == GetHeroType.haojie;
        getHaoJie.Active = isCommon;
        getYingXiong.Active = !isCommon;
        ShowPrice(getHaojieBtn, GetHeroType.haojie);
        ShowPrice(getYingXiongBtn, GetHeroType.yingxiong);
        if (!isCommon) upHeroIcon.Sprite = "StorePanel/" + HeroLots.Featured().ShopIcon;
        minDes.Text = $"抽签奖励：再抽签{Player.GetHeroCount}/{HeroRolls.Row(HeroLots.OnOffer).Minimum}次后，下次抽签必得SSR侠客！";
    }

    void ShowPrice(PriceButton button, GetHeroType type)
    {
        var isOpen = Features.CanBeUsed(FunctionType.Hero);
        button.Text = isOpen ? "抽签" : "";
        if (!isOpen) button.ShowSoldOut(Features.LockText(FunctionType.Hero));
        else if (Guides.Runs(GuideType.UnlockTrickGuide) && !isGiftDrawn) button.ShowFree();
        else button.ShowIngots(HeroRolls.Row(type).CostCount);
    }

    void GetHaoJieEvent() => Buy(GetHeroType.haojie);

    void GetYingXiongEvent() => Buy(GetHeroType.yingxiong);

    void Buy(GetHeroType type)
    {
        isGiftDrawn = Guides.Runs(GuideType.UnlockTrickGuide);
        if (HeroLots.Buy(type)) RefreshGetHeroLabel();
    }

    /// <summary>A finger points at a node for a while; without one, at the draw that is on offer.</summary>
    public void PointAt(Node? target)
    {
        RefreshGetHeroLabel();
        StartFingerAnim((target ?? (getHaoJie.Active ? getHaojieBtn : getYingXiongBtn).Node).WorldPosition, FingerRest);
        Later(FingerSeconds, CloseFingerAnim);
    }

    public void StartFingerAnim(Vector2 position, Vector2 offset)
    {
        finger.KillTweens();
        finger.Active = true;
        finger.WorldPosition = position + offset;
        finger.MoveBy(FingerWay, FingerBeat).Endless(Loop.Return);
    }

    public void CloseFingerAnim()
    {
        finger.KillTweens();
        finger.Active = false;
    }

    protected override void Disabled() => CloseFingerAnim();

    // The draws for a video. The store doesn't offer them, so their buttons stay hidden.

    public void InitGetHero_Hero()
    {
        DayFreeGetHeroHaoJie();
        DayFreeGetHeroYingXiong();
    }

    public void DayFreeGetHeroHaoJie() => OfferFreeDraw(GetHeroType.haojie, haoJieFreeGet, HeroLots.GetHaoJieFreeEvent);

    public void DayFreeGetHeroYingXiong() => OfferFreeDraw(GetHeroType.yingxiong, yingXiongFreeGet, HeroLots.GetYingXiongFreeEvent);

    void OfferFreeDraw(GetHeroType type, PriceButton button, Action draw)
    {
        var left = HeroLots.SecondsToFree(type);
        button.Active = true;
        if (GameData.Lv < HeroLots.FreeFromLevel) button.ShowSoldOut($"{HeroLots.FreeFromLevel}级解锁");
        else if (left >= 0) button.ShowSoldOut(Waits.UntilFree(left));
        else button.ShowVideo();
        button.OnClick = draw + InitGetHero_Hero;
    }
}
