namespace Shanmen.Game;

/// <summary>A question with one answer, besides closing it. It lies above everything, also a tutorial.</summary>
public sealed class UIHintGoPanel : UIBase, IGalleryScreen
{
    [Node(Id = "closeBtn")] Button close;
    [Node] Button confirm;
    [Node] Label hint, btnHint;
    Action? closeAction;

    protected override void Wake()
    {
        close.Clicked += Hide;
        confirm.Clicked += Confirm;
    }

    /// <summary>The action runs when the button is pressed, and not when the panel is closed.</summary>
    public void Hint(string hintStr, string btnStr, Action? action = null)
    {
        Show();
        btnHint.Text = btnStr;
        hint.Text = hintStr;
        closeAction = action;
    }

    public void Confirm()
    {
        Hide();
        closeAction?.Invoke();
    }

    void IGalleryScreen.FillForGallery() => Hint(
        "进度保存不了，\n现在离开就会丢失。\n\n磁盘空间不足：\n/home/player/.config/Shanmen", "仍要离开");
}
