using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Shows the altar and gives the first treasure its first levels.</summary>
public sealed class UnlockTreasureGuide : GuideBace<UnlockTreasureGuide.Steps>
{
    public enum Steps
    {
        TurnToAltar,
        [Tip] Welcome,
        ChooseTreasure,
        [Tip] ExplainDetails,
        OpenLevels,
        [Tip] GiveLevels,
        [Tip] TellOfPrices,
    }

    const float PauseSeconds = 0.5f, DetailTipHeight = 300, FreeTipHeight = 500;

    static UITreasurePanel Altar => UITrainPanel.Instance!.treasurePanel;

    static bool HasFreeLevels => TreasureCtro.Of(TreasureType.TuLongDao).Level >= UITreasureUpPop.LastFreeLevel;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.TurnToAltar, TurnToAltar),
            (Steps.Welcome, () => Tell()),
            (Steps.ChooseTreasure, AfterPause(() => AskFor(Altar.TreasureItems[0].Btn))),
            (Steps.ExplainDetails, AfterPause(ExplainDetails)),
            (Steps.OpenLevels, AfterPause(() => AskFor(Altar.DetailUpBtn))),
            (Steps.GiveLevels, AfterPause(GiveLevels)),
            (Steps.TellOfPrices, AfterPause(() => Conclude(FreeTipHeight))));
        GoOn();
    }

    protected override Steps? Rollback(Steps saved)
    {
        if (saved == Steps.TellOfPrices) return null;
        Menu.OpenDrill();
        return Steps.TurnToAltar;
    }

    Action AfterPause(Action step) => () => Pause(PauseSeconds, step);

    void TurnToAltar()
    {
        UITrainPanel.OpenTreasurePanel();
        GoOn();
    }

    void ExplainDetails()
    {
        ShowGuideView(Altar.DetailBG);
        Tell(DetailTipHeight);
    }

    void GiveLevels()
    {
        PointAt(Shown<UITreasureUpPop>().FreeBtn.Node);
        ShowHeroAndTip(FreeTipHeight);
        WaitFor(Const.Event_TreasureLevelChange, static () => HasFreeLevels);
    }
}
