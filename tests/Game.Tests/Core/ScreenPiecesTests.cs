/*
 * Checks what a screen and its pieces take care of by themselves: listeners, countdowns, lists,
 * delayed actions, typed text, the popup's motion, tint and grey. SampleScreen is a small screen
 * that only counts the events it hears. The constructor opens it in a new quiet game for each test
 * and gives it 0.3 s to appear. Many checks hide and show it again, since whatever belongs to one
 * showing must not leak into the next.
 */
using SkiaSharp;

namespace Shanmen.Game.Tests;

sealed class SampleScreen : UIBase
{
    [Node] public Label time = null!;
    [Node] public ItemList<Button> offers = null!;

    public int Heard { get; private set; }
    public int HeardAlways { get; private set; }

    protected override void Wake()
    {
        // Two events make two listeners, and ListenAlways adds a third; the test that counts them
        // relies on this.
        Listen(() => Heard++, Const.Event_GoldChange, Const.Event_CurrencyChange);
        ListenAlways(() => HeardAlways++, Const.Event_GoldChange);
    }
}

public sealed class ScreenPiecesTests : IDisposable
{
    readonly TestGame game = TestGame.Quiet();
    readonly SampleScreen screen;

    public ScreenPiecesTests()
    {
        screen = UIManager.Instance.ShowPopUp<SampleScreen>();
        game.Run(0.3);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AScreenHearsOnceWhileItShowsAndLeavesNoListener()
    {
        game.App.MakeCurrent();
        screen.Hide();
        EventSystem.Broadcast(Const.Event_GoldChange);
        screen.Show();
        screen.Show();
        EventSystem.Broadcast(Const.Event_GoldChange);
        EventSystem.Broadcast(Const.Event_CurrencyChange);
        // The first broadcast met a hidden screen and reached only HeardAlways. The next two
        // reached Heard once each, although Show was called twice.
        Assert.Equal((2, 2), (screen.Heard, screen.HeardAlways));
        // Listeners can be added while the screen wakes, but no longer at this point.
        Assert.Throws<InvalidOperationException>(() => screen.Listen(static () => { }, Const.Event_GoldChange));

        var listeners = EventSystem.Count;
        UIManager.Instance.Destroy<SampleScreen>();
        // The two from Listen and the one from ListenAlways all go with the screen.
        Assert.Equal(listeners - 3, EventSystem.Count);
    }

    [Fact]
    public void ACountdownRestsWhileHiddenAndEndsOnceAtNothing()
    {
        var ends = 0;
        var deadline = TimeUtil.GetTimeStamp() + 65;
        // The next call replaces this countdown. Were it still running, it would end within the
        // time played below and add 100.
        screen.time.CountDown(deadline + 100, ended: () => ends += 100);
        screen.time.CountDown(() => deadline, TimeUtil.GetShortClock, () => ends++);
        Assert.Equal("01:05", screen.time.Text);
        game.Run(5);
        Assert.Equal("01:00", screen.time.Text);

        screen.Hide();
        // Far beyond the deadline, yet a hidden countdown does not end; it does so once after the
        // screen shows again.
        game.Run(200);
        Assert.Equal(0, ends);
        screen.Show();
        Assert.Equal("00:00", screen.time.Text);
        game.Run(3);
        Assert.Equal(1, ends);

        // The deadline is asked for anew through the lambda, so moving it wakes the finished
        // countdown, which then ends a second time.
        deadline = TimeUtil.GetTimeStamp() + 2;
        game.Run(5);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void ACountdownToMidnightEndsOnceAndGoesOnToTheNext()
    {
        var ends = 0;
        // Moves the clock to two seconds before midnight, as if the player had been away until
        // then.
        game.App.RegainFocus(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) - 2);
        game.Run(0.1);
        screen.time.CountDown(TimeUtil.NextMidnight, ended: () => ends++);
        game.Run(1);
        Assert.Equal(0, ends);
        game.Run(3);
        Assert.Equal(1, ends);
        // About two seconds past midnight the label already counts towards the next one.
        Assert.StartsWith("23:59:5", screen.time.Text);
        // A whole day away crosses one midnight, so one more end is due.
        game.App.RegainFocus(TimeUtil.Day);
        game.Run(2);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void AListFilledThreeTimesBuysOnce()
    {
        var bought = new List<string>();
        Assert.False(game.Shows("SampleScreen/offer"));
        // Buttons are used again from one filling to the next. The tap on 庚 must reach only the
        // last callback, and the third button, left over from 戊, must be hidden.
        foreach (var rows in new[] { "甲 乙", "丙 丁 戊", "己 庚" })
            screen.offers.Fill(rows.Split(' '), static (button, name) => button.Node.Name = name, bought.Add);
        game.Tap("SampleScreen/庚");
        Assert.Equal(["庚"], bought);
        Assert.False(game.Shows("SampleScreen/戊"));
        Assert.Equal([300, 300], screen.offers.Select(button => button.Node.Size.X));

        // The second filling meets the same button and adds to its Clicked again. The list reports
        // this as an error, which the test claims below.
        for (var round = 0; round < 2; round++) screen.offers.Fill([1], static (button, _) => button.Clicked += static () => { });
        game.ClaimError("each filling adds a listener");
    }

    [Fact]
    public void WhatWaitsEndsWithTheShowingInWhichItBegan()
    {
        var done = "";
        screen.Later(1, () => done += "old");
        screen.Hide();
        screen.Show();
        screen.Later(1, () => done += "new");
        game.Run(2);
        // "old" must be dropped with its showing, not merely put off until the next one.
        Assert.Equal("new", done);
    }

    [Fact]
    public void ATypedTextGivesWayToTheNextOne()
    {
        screen.time.TypeOut("客官<color=#FF0000>请进</color>", 1);
        game.Run(0.8);
        // Of four visible characters, 0.8 s of one second bring three. The colour tags take no
        // time and do not appear.
        Assert.Equal(["客官请"], screen.time.Lines);
        screen.time.Text = "今日已经打烊了";
        game.Run(0.5);
        Assert.Equal(["今日已经打烊了"], screen.time.Lines);
    }

    [Fact]
    public void APanelShrinksIntoAPointAndComesBackWhole()
    {
        var panel = screen.Node.Find<PopIn>()!;
        panel.Back(new(300, 500), screen.Hide);
        game.Run(0.2);
        // While the panel shrinks its buttons are out of reach, so a late tap cannot close it
        // twice.
        Assert.Throws<InvalidOperationException>(() => game.Tap("SampleScreen/closeBtn"));
        game.Run(0.4);
        Assert.False(screen.Active);

        // Hidden at once on its way back, it stays when it is shown again.
        screen.Show();
        panel.Back(new(300, 500), screen.Hide);
        game.Run(0.2);
        screen.Hide();
        screen.Show();
        game.Run(1);
        // Place and scale are whole again, and the interrupted Back has not hidden the screen
        // after all.
        Assert.Equal((0, 1), (panel.Position.Length(), panel.Node.Scale.X));
        game.Tap("SampleScreen/closeBtn");
    }

    [Fact]
    public void ATintLooksTheSameOnceItIsKept()
    {
        screen.Node.Find<Image>()!.Color = new(200, 90, 90, 180);
        using var filtered = game.Picture(0.3f);
        // Ten more frames with the same tint give the renderer time to keep the tinted image. The
        // two ways of drawing may differ by rounding, at most 2 of 255 in any byte.
        for (var frame = 0; frame < 10; frame++) game.Picture(0.3f).Dispose();
        using var kept = game.Picture(0.3f);
        Assert.InRange(filtered.Bytes.Zip(kept.Bytes, static (a, b) => Math.Abs(a - b)).Max(), 0, 2);
    }

    [Fact]
    public void WhatIsGreyHasNoColourAlsoWhenAddedLater()
    {
        var page = game.App.Scene.Root.Add("page");
        page.Size = SceneTree.PageSize;
        page.Add<Fill>().Color = new(200, 30, 30);
        page.Grey = true;
        // Added after the page turned grey, so the card must take this over from its parent.
        Templates.Make(nameof(HeroCard), page)!.Get<HeroCard>()!.Fill(StaticData.Rows<HeroInfo>()[0], stars: 3);
        using var grey = game.Picture(0.5f);
        Assert.DoesNotContain(grey.Pixels, HasColour);
        // Guards against a blank picture, which would have no colour either.
        Assert.True(grey.Pixels.Distinct().Count() > 100);

        page.Grey = false;
        // With a black background, any colour found can only come from the card.
        page.Get<Fill>()!.Color = Color.Black;
        using var coloured = game.Picture(0.5f);
        Assert.Contains(coloured.Pixels, HasColour);

        // Grey has equal red and blue; a difference of up to 2 is left for rounding.
        static bool HasColour(SKColor pixel) => Math.Abs(pixel.Red - pixel.Blue) > 2;
    }
}
