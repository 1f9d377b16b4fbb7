using Shanmen.Game.Bars;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads through a focused cultivation, which is free this once, and lets its medals buy a manual's first level.</summary>
public sealed class UnlockTrainGuide : GuideBace<UnlockTrainGuide.Steps>
{
    public enum Steps
    {
        LeadToHall,
        [Tip] Welcome,
        [Tip] RevealMedals,
        [Tip] OpenGate,
        [Tip] ChooseFocus,
        Cultivate,
        TakeResult,
        [Tip] PraiseResult,
        ReturnToHall,
        ChooseManual,
        RaiseManual,
        CloseManual,
        WaitForNewManuals,
        [Tip] PraiseManual,
        [Tip] TellOfLevels,
        LeaveHall,
    }

    const float BeginAfterSeconds = 0.5f, GateTipHeight = 300, FocusTipHeight = 100;

    static UITrainPanel Hall => UITrainPanel.Instance!;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.LeadToHall, LeadToHall),
            (Steps.Welcome, () => Explain()),
            (Steps.RevealMedals, RevealMedals),
            (Steps.OpenGate, OpenGate),
            (Steps.ChooseFocus, ChooseFocus),
            (Steps.Cultivate, () => LeadTo(Shown<UIXiuLianPop>().QXXiuLianBtn)),
            (Steps.TakeResult, () => AskFor(Shown<UIXLCompeletPop>().yseBtn)),
            (Steps.PraiseResult, () => Explain()),
            (Steps.ReturnToHall, () => LeadTo(Menu.drill)),
            (Steps.ChooseManual, () => AskFor(Hall.cards[0])),
            (Steps.RaiseManual, () => AskFor(Shown<UIUpTrainPop>().levelUpBtn)),
            (Steps.CloseManual, AskToClose),
            (Steps.WaitForNewManuals, WaitForNewManuals),
            (Steps.PraiseManual, () => Explain()),
            (Steps.TellOfLevels, () => Conclude()),
            (Steps.LeaveHall, () => LeadBack(Menu.battle)));
        GoOn();
    }

    protected override Steps? Rollback(Steps saved)
    {
        if (saved is < Steps.TakeResult or >= Steps.ChooseManual) Menu.OpenDrill();
        if (saved > Steps.RevealMedals) UICurrencyPnael.Instance.addMedalBtn.Active = true;
        return saved switch
        {
            Steps.ChooseFocus or Steps.Cultivate => Steps.OpenGate,
            Steps.TakeResult => Steps.PraiseResult,
            Steps.RaiseManual => Steps.ChooseManual,
            Steps.CloseManual or Steps.WaitForNewManuals => Steps.PraiseManual,
            _ => saved,
        };
    }

    void LeadToHall() => Pause(BeginAfterSeconds, () => AskFor(Menu.drill));

    void RevealMedals()
    {
        Pause();
        UICurrencyPnael.Instance.RevealMedals(then: InThisStep(() => Tell()));
    }

    void OpenGate()
    {
        // With a mended save he may know the treasures already, and have left the hall on their tab.
        Hall.SwitchPanel(UITrainPanel.PanelType.Train);
        AskFor(Hall.reclusionBtn, succeeds: static () => UIManager.Instance.IsShown<UIReclusionPop>());
        ShowHeroAndTip(GateTipHeight);
    }

    void ChooseFocus()
    {
        AskFor(Shown<UIReclusionPop>().qxxiuLianBtn);
        ShowHeroAndTip(FocusTipHeight);
    }

    /// <summary>Nothing is dark: whoever has medals left may spend them first.</summary>
    void AskToClose()
    {
        CloseAll();
        var close = Shown<UIUpTrainPop>().closeBtn;
        ShowFingerAnim(close.Node);
        WaitFor(close);
    }

    /// <summary>A player who has held the button may have opened further manuals, whose announcements he must be able to close.</summary>
    void WaitForNewManuals()
    {
        CloseAll();
        WaitUntil(static () => !UIManager.Instance.IsShown<UIGetNewMijiPop>());
    }
}
