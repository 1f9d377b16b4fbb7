using Shanmen.Game.Battle;

namespace Shanmen.Game.Tutorial;

/// <summary>Shows how the workshops can be sped up for a while.</summary>
public sealed class SpeedUpGuide : GuideBace<SpeedUpGuide.Steps>
{
    public enum Steps
    {
        [Tip] Suggest,
        PointAtButton,
        PointAtStart,
        Finish,
    }

    /// <summary>At its usual height the tip would hide the button that it names.</summary>
    const float BelowSkillBar = -260;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.Suggest, () => Tell(BelowSkillBar)),
            (Steps.PointAtButton, PointAtButton),
            (Steps.PointAtStart, PointAtStart),
            (Steps.Finish, GoOn));
        Screen.CanScroll = false;
        GoOn();
    }

    void PointAtButton()
    {
        CloseHeroAndTip();
        BlockTaps();
        var button = Screen.gameSkillPanel.speedUpBtn;
        button.Active = true;
        Screen.ScrollTo(0, 0.25f).OnComplete(() => AskFor(button));
    }

    void PointAtStart() => AskFor(Shown<UISpeedUpPanel>().speedUp);
}
