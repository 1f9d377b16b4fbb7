using Shanmen.Game.BattleScreen;

namespace Shanmen.Game.Tutorial;

/// <summary>Shows how the workshops can be sped up for a while.</summary>
public sealed class SpeedUpGuide : GuideBace
{
    public override void Init()
    {
        base.Init();
        actionList.AddRange([Tell, PointAtButton, PointAtStart, End]);
        Screen.scrollRect.Vertical = false;
        NextAction(null);
    }

    void Tell()
    {
        ShowHeroAndTip();
        OpenNextBtn();
    }

    void PointAtButton()
    {
        CloseHeroAndTip();
        BlockTaps();
        Screen.ScrollTo(0, 0.25f).OnComplete(() =>
        {
            CloseNextBtn();
            Point(Screen.gameSkillPanel.speedUpBtn);
        });
    }

    void PointAtStart()
    {
        CloseGuideViewAndFingerAnim();
        CloseNextBtn();
        var screen = UIManager.Instance.GetBase<UISpeedUpPanel>() is { Active: true } open ? open : UIManager.Instance.ShowPopUp<UISpeedUpPanel>()!;
        Point(screen.speedUp);
    }

    void Point(Button button)
    {
        button.Active = true;
        ShowGuideViewAndFingerAnim(button.Node);
        WaitFor(button);
    }

    void End() => NextAction(null);
}
