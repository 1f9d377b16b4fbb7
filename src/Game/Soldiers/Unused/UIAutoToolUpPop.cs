namespace Shanmen.Game.Soldiers;

/// <summary>Asks before a machine is raised; <see cref="UIComToolPop"/> sells without asking.</summary>
public sealed class UIAutoToolUpPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, yesBtn, noBtn;
    [Node] Label levelText;

    ForgeMachine machine;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        noBtn.Clicked += Hide;
        yesBtn.Clicked += YesEvent;
    }

    void YesEvent()
    {
        if (!machine.Upgrade() && !machine.IsAtHighest) App.Log.Error("进这个页面前应该就判断了有没有钱，为什么进来没钱了");
        Hide();
    }

    public void Init(ForgeMachine raised)
    {
        machine = raised;
        levelText.Text = machine.IsMerger ? $"要升级合成机器Lv{machine.Level}吗？" : $"要升级供给机器Lv{machine.Level}吗？";
    }

    void IGalleryScreen.FillForGallery() => Init(ForgeMachine.Merger);
}
