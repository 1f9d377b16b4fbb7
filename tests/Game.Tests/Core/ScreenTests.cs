namespace Shanmen.Game.Tests;

public class ScreenTests
{
    sealed class First : Screen;
    sealed class Second : Screen;
    sealed class PageA : Screen;
    sealed class PageB : Screen;

    abstract class Screen : UIBase
    {
        public int Shown;

        public override void Refresh() => Shown++;
    }

    static T Place<T>(UIType type) where T : Screen, new()
    {
        var screen = SceneManager.Instance.Current.Add(typeof(T).Name).Add<T>();
        screen.Layer = type;
        UIManager.Instance.Register(screen);
        return screen;
    }

    [Fact]
    public void QueuedPopUpsWaitForTheOpenOne()
    {
        using var game = TestGame.Quiet();
        var (first, second) = (Place<First>(UIType.PopUp), Place<Second>(UIType.PopUp));
        UIStoreTipsPop.Say("购买成功");
        UIManager.Instance.ShowPopUp<First>(isQueue: true);
        UIManager.Instance.ShowPopUp<First>(isQueue: true);
        UIManager.Instance.ShowPopUp<Second>(isQueue: true);
        game.Run(1.3);
        Assert.False(first.Active);
        game.Run(0.3);
        Assert.True(first.Active && !second.Active);
        Assert.Equal(1, first.Shown);
        first.Hide();
        Assert.True(second.Active && !first.Active);

        UIManager.Instance.ShowPopUp<First>(isQueue: true);
        UIManager.Instance.HideAllPopUp();
        Assert.False(first.Active || second.Active);
    }

    /// <summary>Nothing on such a page has woken. Where it can't be drawn, the game logs an error.</summary>
    [Fact]
    public void APressDrawsThePageBehindTheButton()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.App.PictureScale = 0.25f;
        string[] buttons = ["rish", "forge", "drill", "shop", "arenaBtn", "mapBtn", "CangBaoGeBtn", "plantManageBtn", "hero"];
        foreach (var button in buttons) Press(button);
        game.Tap("UIMainPanel/hero");
        Press("heroListBtn");

        void Press(string button)
        {
            Assert.True(game.CanTap(game.Find(button)), button);
            game.App.Input.Send(PointerPhase.Down, GuideView.MiddleOf(game.Find(button)!));
            game.Run(0.1);
            game.App.Input.Send(PointerPhase.Cancel, default);
        }
    }

    [Fact]
    public void OnlyOneFullScreenShows()
    {
        using var game = TestGame.Quiet();
        var (a, b) = (Place<PageA>(UIType.Normal), Place<PageB>(UIType.Normal));
        UIManager.Instance.Show<PageA>();
        UIManager.Instance.Show<PageB>();
        UIManager.Instance.Show<PageB>();
        Assert.True(b.Active && !a.Active);
        Assert.Equal(2, b.Shown);
        Assert.Null(UIManager.Instance.Show<First>());
        game.ClaimError("此UI不存在");
    }

    [Fact]
    public void ASecondMessageTakesThePlaceOfTheFirst()
    {
        using var game = TestGame.Quiet();
        UIStoreTipsPop.Say("已满级");
        game.Run(0.5);
        UIStoreTipsPop.Say("元宝不足");
        Assert.Equal("元宝不足", game.Toast);
        game.Run(0.8);
        Assert.True(game.Shows("UIStoreTipsPop"));
        game.Run(0.2);
        Assert.False(game.Shows("UIStoreTipsPop"));
    }
}
