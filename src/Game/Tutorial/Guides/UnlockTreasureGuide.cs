using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Shows the altar and gives the first treasure its first levels.</summary>
public sealed class UnlockTreasureGuide : GuideBace
{
    const int FreeLevelsStep = 5;
    const float PauseSeconds = 0.5f, DetailTipHeight = 300, FreeTipHeight = 500;

    static UITreasurePanel Altar => UITrainPanel.Instance!.treasurePanel;

    static bool HasFreeLevels => TreasureCtro.Of(TreasureType.TuLongDao).Level >= UITreasureUpPop.LastFreeLevel;

    public override void Init()
    {
        base.Init();
        actionList.AddRange(
        [
            TurnToAltar, () => Tell(), AfterPause(() => AskFor(Altar.TreasureItems[0].Btn)), AfterPause(ExplainDetails),
            AfterPause(() => AskFor(Altar.DetailUpBtn)), AfterPause(GiveLevels), AfterPause(() => Tell(FreeTipHeight)),
        ]);
        GoOn();
    }

    public override void Rollback(GuideState saved)
    {
        if (saved.actionStepIndex > FreeLevelsStep) saved.actionStepIndex = PastTheEnd;
        else
        {
            Menu.OpenDrill();
            GoBack(saved, step: 0, tip: 0);
        }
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
