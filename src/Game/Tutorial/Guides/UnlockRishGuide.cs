using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Store;

namespace Shanmen.Game.Tutorial;

/// <summary>The first run: a prayer, a blessing, a line-up and one point, won or lost; then a skin from the exchange as a gift.</summary>
public sealed class UnlockRishGuide : GuideBace
{
    const int GoStep = 2, EnterStep = 3, PrayerStep = 4, ClosePrayerStep = 7, FightStep = 8,
        DeployStep = 13, ReturnStep = 19, GiftStep = 25;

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
            // 0: setting out
            GoOn, () => Explain(), () => LeadTo(Panel.goBtn), AskToEnter,
            // 4: the prayer
            () => Explain(), () => LeadTo(Shown<UITurbulentBlessPop>().pray),
            () => Explain(), () => LeadTo(Shown<UITurbulentBlessPop>().close),
            // 8: the blessing
            () => LeadTo(Panel.fightBtn), Pause, () => Explain(TipBelowTheMiddle),
            () => LeadTo(Shown<UIEctypeBlessPop>().itemBtnList[1]), () => LeadTo(Shown<UIEctypeBlessPop>().selectBtn),
            // 13: line-up and fight
            () => Explain(), () => LeadTo(Deployment.oneKeyUp), () => LeadTo(Deployment.battleBtn),
            CloseAll, () => Explain(TipAtTheFoot), GoOn,
            // 19: the way to the exchange
            AwaitReturn, AskForStore, GoOn, ShowGift, () => LeadTo(Gift.freeBuy), () => LeadTo(Shown<UISkinShopSurePop>().freeBtn),
            // 25: the gift
            GoOn, () => LeadTo(Shown<UISkinAwardPop>().wear), AskToLeaveStore,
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

    /// <summary>
    /// The prayer, which comes a while after the click, moves the tutorial on. Who lacks rations is let go, and taught when he has some.
    /// </summary>
    void AskToEnter() => Pause(ListAfter, () =>
    {
        var enter = Shown<UIEctypeGradeSelectPop>().itemList[0].EnterBtn;
        PointAt(enter.Node);
        OnClick(enter, () =>
        {
            if (DungeonRun.IsOn) Pause();
            else Postpone();
        });
    });

    void AwaitReturn()
    {
        CloseAll();
        WaitUntil(static () => Panel.Active);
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
        Explain(TipBelowTheMiddle);
    }

    void AskToLeaveStore()
    {
        ShowHeroAndTip();
        AskFor(Shown<UISkinShopPop>().close);
    }
}
