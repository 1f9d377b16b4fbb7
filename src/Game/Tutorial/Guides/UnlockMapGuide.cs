namespace Shanmen.Game.Tutorial;

/// <summary>One tip over the world map, the first time that it opens.</summary>
public sealed class UnlockMapGuide : GuideBace
{
    const float LookingSeconds = 0.5f, TipHeight = 400;

    public override void Init()
    {
        base.Init();
        actionList.Add(TellOfRewards);
        GoOn();
    }

    public override void Rollback(GuideState saved)
    {
        if (saved.actionStepIndex > 0) saved.actionStepIndex = PastTheEnd;
    }

    void TellOfRewards() => Pause(LookingSeconds, () => Tell(TipHeight));
}
