using Shanmen.Game.Battle;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads from the first workshop into the soldier screen, explains it, and leads back.</summary>
public sealed class UnlockSoldierManageGuide : GuideBace<UnlockSoldierManageGuide.Steps>
{
    public enum Steps
    {
        LeadToWorkshop,
        [Tip] ExplainValues,
        [Tip] ExplainSkills,
        [Tip] ExplainInnerPower,
        LeaveWorkshop,
        PointAtUpgrade,
    }

    const float ScrollSeconds = 0.5f, OpeningSeconds = 0.5f;

    /// <summary>The elder stands before the tabs, where he hides nothing that he talks about.</summary>
    const float TipHeight = -250;

    static PlantItem Workshop => PlantManage.Instance!.plantItemList[0];

    static UISoldierPanel Soldier => UISoldierPanel.Instance!;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.LeadToWorkshop, LeadToWorkshop),
            (Steps.ExplainValues, () => Pause(OpeningSeconds, () => Explain(Soldier.valueScroll))),
            (Steps.ExplainSkills, () => Explain(Soldier.skillGroup.Node)),
            (Steps.ExplainInnerPower, () => Explain(Soldier.inPowerBtn.Node)),
            (Steps.LeaveWorkshop, () => LeadBack(Soldier.close)),
            (Steps.PointAtUpgrade, PointAtUpgrade));
        GoOn();
    }

    protected override Steps? Rollback(Steps saved) => Steps.LeadToWorkshop;

    void LeadToWorkshop()
    {
        Screen.CanScroll = false;
        LeadToSoldierScreen(Workshop.plantId, ScrollSeconds);
    }

    void Explain(Node part)
    {
        CloseHeroAndTip();
        BlockTaps();
        ShowGuideView(part, () => Tell(TipHeight));
    }

    void PointAtUpgrade()
    {
        CloseAll();
        Screen.CanScroll = true;
        ShowFingerAnim(Workshop.upgrade.Node);
        OpenLastNextBtn();
    }
}
