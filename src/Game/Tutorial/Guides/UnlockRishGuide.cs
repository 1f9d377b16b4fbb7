using Shanmen.Game.BattleScreen;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Store;

namespace Shanmen.Game.Tutorial;

/// <summary>The first run: a prayer, a blessing, a line-up and one point, won or lost; then a skin from the exchange as a gift.</summary>
public sealed class UnlockRishGuide : GuideBace
{
    const int GoStep = 2, EnterStep = 3, PrayerStep = 4, ClosePrayerStep = 7, FightStep = 8;
    const int DeployStep = 13, ReturnStep = 19, GiftStep = 25;

    /// <summary>How many tips have been said before these steps.</summary>
    const int TipsBeforeGo = 1, TipsBeforeFight = 3, TipsBeforeReturn = 6;

    const float ListAfter = 0.1f;

    /// <summary>Heights at which a tip leaves in view what it speaks of.</summary>
    const float TipBelowTheShortcuts = 300, TipBelowTheMiddle = -280, TipAtTheFoot = -450;

    static UIEctypePanel Panel => UIEctypePanel.Instance;

    static UIEctypeHeroUp Deployment => UIGamePanel.Instance.uiEctypeHeroUp;

    static UISkinShopItem Gift => Shown<UISkinShopPop>().skinItem1[1];

    public override void Init()
    {
        base.Init();
        actionList.AddRange(
        [
            GoOn, Explain, () => Ask(Panel.goBtn), AskToEnter,
            Explain, () => Ask(Shown<UITurbulentBlessPop>().pray), Explain, () => Ask(Shown<UITurbulentBlessPop>().close),
            () => Ask(Panel.fightBtn), Wait,
            ExplainBelow, () => Ask(Shown<UIEctypeBlessPop>().itemBtnList[1]), () => Ask(Shown<UIEctypeBlessPop>().selectBtn),
            Explain, () => Ask(Deployment.oneKeyUp), () => Ask(Deployment.battleBtn),
            CloseAll, () => Explain(TipAtTheFoot), GoOn, AwaitReturn,
            AskForStore, GoOn, ShowGift, () => Ask(Gift.freeBuy), () => Ask(Shown<UISkinShopSurePop>().freeBtn), GoOn,
            () => Ask(Shown<UISkinAwardPop>().wear), AskToLeaveStore,
        ]);
        GoOn();
    }

    public override void Rollback(GuideState saved)
    {
        switch (saved.actionStepIndex)
        {
            case EnterStep: GoBack(saved, DungeonRun.IsOn ? PrayerStep : GoStep, TipsBeforeGo); break;
            case >= ClosePrayerStep and < DeployStep: GoBack(saved, FightStep, TipsBeforeFight); break;
            case >= DeployStep and < GiftStep: GoBack(saved, ReturnStep, TipsBeforeReturn); break;
            case >= GiftStep:
                saved.actionStepIndex = PastTheEnd;
                return;
        }
        UIEctypePanel.Open();
        if (saved.actionStepIndex is >= PrayerStep and < ClosePrayerStep) Shown<UITurbulentBlessPop>();
    }

    void Explain() => Explain(0);

    void ExplainBelow() => Explain(TipBelowTheMiddle);

    void Explain(float height)
    {
        CloseGuideViewAndFingerAnim();
        Tell(height);
    }

    void Ask(Button button)
    {
        CloseHeroAndTip();
        AskFor(button);
    }

    /// <summary>Until the screen that comes next moves the tutorial on.</summary>
    void Wait()
    {
        CloseAll();
        BlockTaps();
    }

    void AskToEnter()
    {
        Wait();
        After(ListAfter, () =>
        {
            var enter = Shown<UIEctypeGradeSelectPop>().itemList[0].EnterBtn;
            PointAt(enter.Node);
            OnClick(enter, Wait);
        });
    }

    void AwaitReturn()
    {
        CloseAll();
        if (Panel.Active) GoOn();
    }

    void AskForStore()
    {
        ShowHeroAndTip(TipBelowTheShortcuts);
        AskFor(Panel.storeBtn);
    }

    void ShowGift()
    {
        Shown<UISkinShopPop>().ShowSkins();
        Gift.GuideFreeBuy();
        Explain();
    }

    void AskToLeaveStore()
    {
        ShowHeroAndTip();
        AskFor(Shown<UISkinShopPop>().close);
    }
}
