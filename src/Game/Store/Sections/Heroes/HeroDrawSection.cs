using System.Numerics;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Store;

/// <summary>The booth of the draw whose turn it is, and how far the sure SSR hero is.</summary>
public sealed class HeroDrawSection : StoreSection
{
    const float FingerSeconds = 4, FingerBeat = 0.5f;

    static readonly Vector2 FingerRest = new(50, -56), FingerWay = new(20, -20);

    [Node] public PriceButton getHaojieBtn, getYingXiongBtn;
    [Node] Node getHaoJie, getYingXiong, finger;
    [Node] Label haoJieTime, heroTime, minDes;
    [Node] Image upHeroIcon;
    [Node] Button explainBtn;

    protected override void Wake()
    {
        getHaojieBtn.Clicked += () => Buy(GetHeroType.haojie);
        getYingXiongBtn.Clicked += () => Buy(GetHeroType.yingxiong);
        explainBtn.Clicked += Draws.ShowOdds;
        CountTurn(haoJieTime, "英雄签倒计时：");
        CountTurn(heroTime, "限时好签：");
    }

    void CountTurn(Label label, string words) => label.CountDown(static () => TimeUtil.GetTimeStamp() + HeroLots.SecondsLeft,
        left => $"{words}{left / 60 % 60:00}:{left % 60:00}", ticked: _ => ShowBooth());

    public override void Refresh()
    {
        ShowBooth();
        ShowPity(GetHeroType.haojie);
    }

    void ShowBooth()
    {
        var isCommon = HeroLots.OnOffer == GetHeroType.haojie;
        getHaoJie.Active = isCommon;
        getYingXiong.Active = !isCommon;
        ShowPrice(getHaojieBtn, GetHeroType.haojie);
        ShowPrice(getYingXiongBtn, GetHeroType.yingxiong);
        if (!isCommon) upHeroIcon.Sprite = "StorePanel/" + HeroLots.Featured().ShopIcon;
    }

    static void ShowPrice(PriceButton button, GetHeroType type)
    {
        var isOpen = UIFunctionNotice.IsUnlockModule(FunctionType.Hero);
        button.Text = isOpen ? "抽签" : "";
        if (!isOpen) button.ShowSoldOut(UIFunctionNotice.GetUnlockModuleLevel(FunctionType.Hero) + "关解锁");
        else if (GuideManager.Runs(GuideType.UnlockTrickGuide)) button.ShowFree();
        else button.ShowIngots(HeroRolls.Row(type).CostCount);
    }

    void ShowPity(GetHeroType type) => minDes.Text = $"抽签奖励：再抽签{Player.GetHeroCount}/{HeroRolls.Row(type).Minimum}次后，下次抽签必得SSR侠客！";

    void Buy(GetHeroType type)
    {
        if (HeroLots.Buy(type)) ShowPity(type);
    }

    /// <summary>A finger points at the draw that is on offer, for a while.</summary>
    public void PointAtDraw()
    {
        ShowBooth();
        finger.KillTweens();
        finger.Active = true;
        finger.WorldPosition = (getHaoJie.Active ? getHaojieBtn : getYingXiongBtn).Node.WorldPosition + FingerRest;
        finger.MoveBy(FingerWay, FingerBeat).Repeat((int)(FingerSeconds / FingerBeat), Loop.Return).OnComplete(() => finger.Active = false);
    }
}
