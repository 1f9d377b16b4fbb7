namespace Shanmen.Game.Arena;

/// <summary>A question with two answers or one, which the player may also leave unanswered.</summary>
public sealed class UIArenaHeroLackPop : UIBase, IGalleryScreen
{
    /// <summary>How far each of two buttons stands from the middle.</summary>
    const float AsideX = 135;

    [Node] Button closeBtn, arrayBtn, challengeBtn;
    [Node] Label text;

    /// <summary>An answer without an action isn't offered.</summary>
    public static void Ask(string question, string left, string right, Action? onLeft, Action? onRight) =>
        UIManager.Instance.ShowPopUp<UIArenaHeroLackPop>().Init(question, left, right, onLeft, onRight);

    protected override void Wake() => closeBtn.Clicked += Hide;

    void Init(string question, string left, string right, Action? changeArray_Callback, Action? challenge_Callback)
    {
        text.Text = question;
        Offer(arrayBtn, left, changeArray_Callback);
        Offer(challengeBtn, right, challenge_Callback);
        arrayBtn.Active = changeArray_Callback is not null;
        challengeBtn.Active = challenge_Callback is not null || !arrayBtn.Active;
        challengeBtn.Node.X = arrayBtn.Active ? AsideX : 0;
        arrayBtn.Node.X = challengeBtn.Active ? -AsideX : 0;
    }

    void Offer(Button button, string answer, Action? action)
    {
        button.Caption.Text = answer;
        button.OnClick = () =>
        {
            Hide();
            action?.Invoke();
        };
    }

    void IGalleryScreen.FillForGallery() => Init("上阵的侠客未满，是否继续挑战？", "上阵", "挑战", Hide, Hide);

    [GalleryState]
    void OneAnswer() => Init("是否确认购买", "", "确认", null, Hide);
}
