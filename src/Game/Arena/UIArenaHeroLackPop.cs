/*
 * Puts a question in one shared pop-up, whose static entry points show it and then fill it through
 * Init. Init sets the plain look and gives both buttons their captions and actions; AskToBuy then
 * adds the ware on top with ShowWare. A tap on an answer closes the pop-up and runs its action,
 * while the close button runs neither.
 */
namespace Shanmen.Game.Arena;

/// <summary>A question with two answers or one, which the player may also leave unanswered. Before a purchase it shows the ware.</summary>
public sealed class UIArenaHeroLackPop : UIBase, IGalleryScreen
{
    /// <summary>How far each of two buttons stands from the middle.</summary>
    const float AsideX = 135;
    const float Height = 460, HeightWithWare = 600;

    [Node] Button closeBtn, arrayBtn, challengeBtn;
    [Node] Label text, wareName;
    [Node] Node body, ware;
    [Node] RewardTile picture;
    [Node] Price price;

    /// <summary>An answer without an action isn't offered.</summary>
    public static void Ask(string question, string left, string right, Action? onLeft, Action? onRight) =>
        UIManager.Instance.ShowPopUp<UIArenaHeroLackPop>().Init(question, left, right, onLeft, onRight);

    /// <param name="cost">In prestige.</param>
    public static void AskToBuy(StoreOneGoods line, int cost, Action buy)
    {
        var question = UIManager.Instance.ShowPopUp<UIArenaHeroLackPop>();
        // The empty action keeps the cancel button on offer, since null would hide it. ShowWare
        // must follow Init, which hides the ware and sets the lower height.
        question.Init("是否确认购买", "取消", "确认", static () => { }, buy);
        question.ShowWare(line, cost);
    }

    protected override void Wake() => closeBtn.Clicked += Hide;

    void Init(string question, string left, string right, Action? changeArray_Callback, Action? challenge_Callback)
    {
        text.Text = question;
        ware.Active = false;
        body.Size = body.Size with { Y = Height };
        Offer(arrayBtn, left, changeArray_Callback);
        Offer(challengeBtn, right, challenge_Callback);
        arrayBtn.Active = changeArray_Callback is not null;
        // With no action at all the right button still shows and merely closes the pop-up.
        challengeBtn.Active = challenge_Callback is not null || !arrayBtn.Active;
        // A lone button stands in the middle: without a left action the right one goes to 0, with
        // both they stand at 135 and -135.
        challengeBtn.Node.X = arrayBtn.Active ? AsideX : 0;
        arrayBtn.Node.X = challengeBtn.Active ? -AsideX : 0;
    }

    void ShowWare(StoreOneGoods line, int cost)
    {
        ware.Active = true;
        body.Size = body.Size with { Y = HeightWithWare };
        picture.Fill(line.Sprite, line.CountText, quality: line.Quality);
        wareName.Text = line.name;
        price.Set($"{cost}");
    }

    void Offer(Button button, string answer, Action? action)
    {
        button.Caption.Text = answer;
        button.OnClick = () =>
        {
            // Closing comes first, so that it can't undo what the action shows.
            Hide();
            action?.Invoke();
        };
    }

    void IGalleryScreen.FillForGallery() => Init("上阵的侠客未满，是否继续挑战？", "上阵", "挑战", Hide, Hide);

    [GalleryState]
    void OneAnswer() => Init("没有英雄，请先上阵英雄", "", "确认", null, Hide);

    [GalleryState]
    void Purchase() => AskToBuy(new Goods(GoodsKind.ExpBooks, 100).Line(), cost: 240, buy: Hide);
}
