namespace Shanmen.Game.Arena;

/// <summary>A question with two answers, which the player may also leave unanswered.</summary>
public sealed class UIArenaHeroLackPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, arrayBtn, challengeBtn;
    [Node] Label text;

    public static void Ask(string question, string left, string right, Action? onLeft, Action onRight) =>
        UIManager.Instance.ShowPopUp<UIArenaHeroLackPop>().Init(question, left, right, onLeft, onRight);

    protected override void Wake() => closeBtn.Clicked += Hide;

    void Init(string question, string left, string right, Action? onLeft, Action? onRight)
    {
        text.Text = question;
        Offer(arrayBtn, left, onLeft);
        Offer(challengeBtn, right, onRight);
    }

    void Offer(Button button, string answer, Action? action)
    {
        button.Node.Child("caption")!.Get<Label>()!.Text = answer;
        button.OnClick = () =>
        {
            Hide();
            action?.Invoke();
        };
    }

    void IGalleryScreen.FillForGallery() => Init("上阵的侠客未满，是否继续挑战？", "上阵", "挑战", null, null);
}
