using Shanmen.Game.Battle;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads from the first workshop into the soldier screen, explains it, and leads back.</summary>
public sealed class UnlockSoldierManageGuide : GuideBace
{
    const float ScrollSeconds = 0.5f, OpeningSeconds = 0.5f;

    /// <summary>The elder stands before the tabs, where he hides nothing that he talks about.</summary>
    const float TipHeight = -250;

    static PlantItem Workshop => PlantManage.Instance!.plantItemList[0];

    static UISoldierPanel Soldier => UISoldierPanel.Instance!;

    public override void Init()
    {
        base.Init();
        actionList.AddRange([LeadToWorkshop, ExplainValues, ExplainSkills, ExplainInnerPower, () => LeadBack(Soldier.close), PointAtUpgrade]);
        GoOn();
    }

    public override void Rollback(GuideState saved) => GoBack(saved, step: 0, tip: 0);

    void LeadToWorkshop()
    {
        Screen.CanScroll = false;
        LeadToSoldierScreen(Workshop.plantId, ScrollSeconds);
    }

    void ExplainValues() => Pause(OpeningSeconds, () => Explain(Soldier.valueScroll));

    void ExplainSkills() => Explain(Soldier.skillGroup.Node);

    void ExplainInnerPower() => Explain(Soldier.inPowerBtn.Node);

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
