namespace Shanmen.Game;

/// <summary>A text with a button that leads on.</summary>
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

    void IGalleryScreen.FillForGallery() => Hint("元宝不足，是否前往商城？", "前往");
}
