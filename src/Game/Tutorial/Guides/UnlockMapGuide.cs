namespace Shanmen.Game.Tutorial;

/// <summary>One tip over the world map, the first time that it opens.</summary>
public sealed class UnlockMapGuide : GuideBace<UnlockMapGuide.Steps>
{
    public enum Steps { [Tip] TellOfRewards }

    const float LookingSeconds = 0.5f, TipHeight = 400;

    public override void Init()
    {
        base.Init();
        SetSteps((Steps.TellOfRewards, () => Pause(LookingSeconds, () => Conclude(TipHeight))));
        GoOn();
    }
}
