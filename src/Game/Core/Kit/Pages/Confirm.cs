namespace Shanmen.Game;

/// <summary>Asks before something is done that can't be taken back.</summary>
public sealed class Confirm : UIBase, IGalleryScreen
{
    [Node] Button yes, no;
    [Node] Label title, message;
    Action? action, refusal;

    /// <summary>Shows the question; the action runs when the player agrees, after the pop-up has gone.</summary>
    public static void Ask(string question, Action agreed, Action? refused = null, string title = "提示", string yes = "确定",
        string no = "取消") =>
        UIManager.Instance.ShowPopUp<Confirm>().Fill(question, agreed, refused, title, yes, no);

    protected override void Wake()
    {
        yes.Clicked += () => Answer(action);
        no.Clicked += () => Answer(refusal);
    }

    void Fill(string question, Action agreed, Action? refused, string heading, string yesText, string noText)
    {
        action = agreed;
        refusal = refused;
        title.Text = heading;
        message.Text = question;
        yes.Node.Child("caption")!.Get<Label>()!.Text = yesText;
        no.Node.Child("caption")!.Get<Label>()!.Text = noText;
    }

    void Answer(Action? chosen)
    {
        action = null;
        refusal = null;
        Hide();
        chosen?.Invoke();
    }

    void IGalleryScreen.FillForGallery() => Fill("是否花费180元宝抽取一位侠客？", () => { }, null, "提示", "确定", "取消");
}
