namespace Shanmen.Game.Soldiers;

/// <summary>Asks before a machine is raised. Nothing opens it: <see cref="UIComToolPop"/> sells without asking.</summary>
public sealed class UIAutoToolUpPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, yesBtn, noBtn;
    [Node] Label levelText;

    ForgeMachine machine;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        noBtn.Clicked += Hide;
        yesBtn.Clicked += () =>
        {
            machine.Upgrade();
            Hide();
        };
    }

    public void Init(ForgeMachine raised)
    {
        machine = raised;
        levelText.Text = $"要升级{machine.Work}机器Lv{machine.Level}吗？";
    }

    void IGalleryScreen.FillForGallery() => Init(ForgeMachine.Merger);
}
