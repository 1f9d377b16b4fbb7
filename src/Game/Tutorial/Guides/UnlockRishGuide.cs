using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Store;

namespace Shanmen.Game.Tutorial;

/// <summary>The first run: a prayer, a blessing, a line-up and one point, won or lost; then a skin from the exchange as a gift.</summary>
public sealed class UnlockRishGuide : GuideBace<UnlockRishGuide.Steps>
{
    public enum Steps
    {
        Begin,
        [Tip] Welcome,
        SetOut,
        AskToEnter,
        [Tip] TellOfPrayer,
        Pray,
        [Tip] PraisePrayer,
        ClosePrayer,
        GoToPoint,
        WaitForBlessings,
        [Tip] TellOfBlessings,
        ChooseBlessing,
        TakeBlessing,
        [Tip] TellOfHeroes,
        FillLineUp,
        Fight,
        WaitForResult,
        [Tip] TellOfResult,
        LeaveResult,
        AwaitReturn,
        [Tip] AskForStore,
        EnterStore,
        [Tip] ShowGift,
        ChooseGift,
        TakeGift,
        WaitForGift,
        WearGift,
        [Tip] AskToLeaveStore,
    }

    const float ListAfter = 0.1f;

    /// <summary>Heights at which a tip leaves in view what it speaks of.</summary>
    const float TipBelowTheShortcuts = 300, TipBelowTheMiddle = -280, TipAtTheFoot = -450;

    static UIEctypePanel Panel => UIEctypePanel.Instance;

    static UIEctypeHeroUp Deployment => UIGamePanel.Instance.uiEctypeHeroUp;

    static UISkinShopItem Gift => Shown<UISkinShopPop>().skinItem1[1];

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.Begin, GoOn),
            (Steps.Welcome, () => Explain()),
            (Steps.SetOut, () => LeadTo(Panel.goBtn)),
            (Steps.AskToEnter, AskToEnter),
            (Steps.TellOfPrayer, () => Explain()),
            (Steps.Pray, () => LeadTo(Shown<UITurbulentBlessPop>().pray)),
            (Steps.PraisePrayer, () => Explain()),
            (Steps.ClosePrayer, () => LeadTo(Shown<UITurbulentBlessPop>().close)),
            (Steps.GoToPoint, () => LeadTo(Panel.fightBtn)),
            (Steps.WaitForBlessings, Pause),
            (Steps.TellOfBlessings, () => Explain(TipBelowTheMiddle)),
            (Steps.ChooseBlessing, () => LeadTo(Shown<UIEctypeBlessPop>().itemBtnList[1])),
            (Steps.TakeBlessing, () => LeadTo(Shown<UIEctypeBlessPop>().selectBtn)),
            (Steps.TellOfHeroes, () => Explain()),
            (Steps.FillLineUp, () => LeadTo(Deployment.oneKeyUp)),
            (Steps.Fight, () => LeadTo(Deployment.battleBtn)),
            (Steps.WaitForResult, CloseAll),
            (Steps.TellOfResult, () => Explain(TipAtTheFoot)),
            (Steps.LeaveResult, GoOn),
            (Steps.AwaitReturn, AwaitReturn),
            (Steps.AskForStore, AskForStore),
            (Steps.EnterStore, GoOn),
            (Steps.ShowGift, ShowGift),
            (Steps.ChooseGift, () => LeadTo(Gift.freeBuy)),
            (Steps.TakeGift, () => LeadTo(Shown<UISkinShopSurePop>().freeBtn)),
            (Steps.WaitForGift, GoOn),
            (Steps.WearGift, () => LeadTo(Shown<UISkinAwardPop>().wear)),
            (Steps.AskToLeaveStore, AskToLeaveStore));
        GoOn();
    }

    protected override Steps? Rollback(Steps saved)
    {
        if (saved >= Steps.WaitForGift) return null;
        UIEctypePanel.Open();
        var step = saved switch
        {
            Steps.AskToEnter => DungeonRun.IsOn ? Steps.TellOfPrayer : Steps.SetOut,
            >= Steps.ClosePrayer and < Steps.TellOfHeroes => Steps.GoToPoint,
            >= Steps.TellOfHeroes => Steps.AwaitReturn,
            _ => saved,
        };
        if (step is >= Steps.TellOfPrayer and < Steps.ClosePrayer) Shown<UITurbulentBlessPop>();
        return step;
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
