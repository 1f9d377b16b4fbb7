namespace Shanmen.Game;

/// <summary>A pop-up that only explains. Its layout is a HelpPage with a few HelpSteps; both buttons close it.</summary>
public abstract class StudyPanel : UIBase
{
    [Node] Button closeBtn, yesBtn;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
    }
}
