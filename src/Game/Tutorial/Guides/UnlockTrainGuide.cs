using Shanmen.Game.Bars;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads through a focused cultivation, which is free this once, and lets its medals buy a manual's first level.</summary>
public sealed class UnlockTrainGuide : GuideBace
{
    const int MedalsStep = 2, GateStep = 3, ResultStep = 6, ManualStep = 9, LevelUpStep = 10, PraiseStep = 13;
    const float BeginAfterSeconds = 0.5f, GateTipHeight = 300, FocusTipHeight = 100;

    static UITrainPanel Hall => UITrainPanel.Instance!;

    public override void Init()
    {
        base.Init();
        actionList.AddRange(
        [
            // 0: the hall and its medals
            LeadToHall, () => Explain(), RevealMedals,
            // 3: a focused cultivation
            OpenGate, ChooseFocus, () => LeadTo(Shown<UIXiuLianPop>().QXXiuLianBtn),
            // 6: its result
            () => AskFor(Shown<UIXLCompeletPop>().yseBtn), () => Explain(), () => LeadTo(Menu.drill),
            // 9: a level of a manual
            () => AskFor(Hall.cards[0]), () => AskFor(Shown<UIUpTrainPop>().levelUpBtn),
            () => AskFor(Shown<UIUpTrainPop>().closeBtn), WaitForNewManuals,
            // 13: praise
            () => Explain(), () => Explain(), () => LeadBack(Menu.battle),
        ]);
        GoOn();
    }

    public override void Rollback(GuideState saved)
    {
        var step = saved.actionStepIndex;
        if (step is < ResultStep or >= ManualStep) Menu.OpenDrill();
        if (step > MedalsStep) UICurrencyPnael.Instance.addMedalBtn.Active = true;

        if (step is > GateStep and < ResultStep) GoBack(saved, GateStep, tip: 2);
        else if (step == ResultStep) saved.actionStepIndex++;
        else if (step == LevelUpStep) saved.actionStepIndex = ManualStep;
        else if (step is > LevelUpStep and < PraiseStep) saved.actionStepIndex = PraiseStep;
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

    /// <summary>A player who has held the button may have opened further manuals, whose announcements he must be able to close.</summary>
    void WaitForNewManuals()
    {
        CloseAll();
        WaitUntil(static () => !UIManager.Instance.IsShown<UIGetNewMijiPop>());
    }
}
