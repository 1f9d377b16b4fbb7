/*
 * Follows the sign-in board through days, midnights and restarts. Each test takes its game from
 * Idle, moves the clock with Leave and then works the board by its buttons. A gift takes two
 * steps: the tap on the board opens it, and closing its window counts the day in signInDay.
 * Several tests cut in between these steps to show that a gift is neither lost nor given twice.
 */
namespace Shanmen.Game.Tests;

public sealed class ComingBackTests : TestsOnDisk
{
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>
    /// Away.Start switches payment for time away on, and it is switched off here so that no offer
    /// covers the board after the long jumps. Changes passed in more are applied last, over the
    /// record that Away.Start prepares.
    /// </summary>
    TestGame Idle(Action<PlayerInfo>? more = null)
    {
        var game = Away.Start(folder, more);
        game.PaysTimeAway = false;
        return game;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SevenDaysBringSevenGifts(bool hasTheHero)
    {
        // Whoever already owns the hero gets fragments of him on the first day.
        using var game = Idle(_ =>
        {
            if (hasTheHero) GameData.UnlockNewHero(Sign.HeroID);
        });
        game.Tap("UIGamePanel/signInBtn");
        game.Run(1);
        Assert.Equal("次日可签", game.Text("UISignInPop/signInBtn"));
        var ingots = GameData.Diamond;
        for (var day = 1; day <= 7; day++)
        {
            game.Leave(TimeUtil.Day);
            game.Tap("UISignInPop/signInBtn");
            game.Run(1);
            // The tap alone has not counted the day yet; the confirmation below does.
            Assert.Equal(day - 1, Player.signInDay);
            if (day == 1) Assert.Equal(hasTheHero ? "侠客碎片" : "侠客", game.Text("UISignInGetPop/goodsName"));
            game.Tap("UISignInGetPop/sureBtn");
            Assert.Equal(day > 2, DrawPop.IsAnyOpen);
            Assert.Equal(day < 7 ? "今日已签" : "已签完", UIManager.Instance.GetBase<UISignInPop>()!.Node.Seek("signInBtn")!.Find<Label>()!.Text);
            if (day == 2) Assert.Equal(ingots + StaticData.GetInfo<Sign>(2)!.GetCount, GameData.Diamond);
            while (DrawPop.IsAnyOpen) UIManager.Instance.HideAllPopUp(typeof(UISignInPop));
        }
        Assert.Contains(Sign.HeroID, Player.HeroListInfo.Keys);
        game.Tap("UISignInPop/closeBtn");
        Assert.False(game.Shows("UIGamePanel/signInBtn"));
    }

    [Theory]
    [InlineData("open"), InlineData("closed"), InlineData("off")]
    public void MidnightBringsOneGiftWhichAKillBeforeItsConfirmationDoesNotCost(string board)
    {
        using var game = Idle(static player => player.signInDay = 1);
        // Leave runs two seconds itself, so of these four seconds two are left. The next Leave and
        // the second after it carry the game past midnight, or the five seconds switched off do.
        game.Leave(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) - 4);
        if (board == "open") game.TapAndWait("UIGamePanel/signInBtn");
        game.Leave(board == "off" ? 5 : 0, board == "off" ? "killed" : "slept");
        game.Run(1);
        Assert.True(game.Shows("UIGamePanel/signInBtn/RedPoint"));
        if (board != "open") game.TapAndWait("UIGamePanel/signInBtn");
        var ingots = GameData.Diamond;
        game.TapAndWait("UISignInPop/signInBtn");
        Assert.True(game.Shows("UISignInGetPop"));

        // The gift is open but not confirmed. The save made here must still offer it, and the taps
        // below collect it once, with the last one opening nothing.
        game.Leave(0, "killed");
        game.TapAndWait("UIGamePanel/signInBtn", "UISignInPop/signInBtn", "UISignInGetPop/closeBtn", "UISignInPop/signInBtn");
        Assert.False(game.Shows("UISignInGetPop"));
        Assert.Equal((2, ingots + StaticData.GetInfo<Sign>(2)!.GetCount), (Player.signInDay, GameData.Diamond));
    }

    [Fact]
    public void AGiftThatIsReadPastMidnightBelongsToTheDayOfItsTap()
    {
        using var game = Idle(static player => player.signInDay = 1);
        // Ends a minute before the midnight after next, because a new player can sign in only from
        // his second day on.
        game.Leave(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) + TimeUtil.Day - 60);
        game.TapAndWait("UIGamePanel/signInBtn", "UISignInPop/signInBtn");
        game.Leave(60);
        game.TapAndWait("UISignInGetPop/sureBtn");
        // The gift counts for the day on which it was tapped, so the new day's gift can be taken
        // at once.
        Assert.Equal((2, "立即签到"), (Player.signInDay, game.Text("UISignInPop/signInBtn")));
    }

    [Fact]
    public void ALotOfTheSignInLeadsToItsHeroWithNothingInFrontOfHim()
    {
        using var game = Idle(static player => player.signInDay = 3);
        GameData.Lv = 4;
        // After this restart the board opens by itself, which is why the first tap goes straight
        // to it.
        game.Leave(TimeUtil.Day, "killed");
        game.TapAndWait("UISignInPop/signInBtn", "UISignInGetPop/sureBtn", "UIOpenHeroPop/skipBtn", "UIGetNewHeroPop/upHeroBtn");
        Assert.Equal((ModuleType.Hero, false), (UIManager.Instance.Module, UIManager.Instance.IsAnyPopUpOpen));
        game.TapAndWait("UIMainPanel/battle");
        Assert.False(game.Shows("UISignInPop"));
    }

    [Fact]
    public void TheDaysTicketsComeBeforeTheSignIn()
    {
        using var game = Idle(static _ => GameData.JoinGuanYingQuanVIP());
        GameData.Lv = 4;
        game.Leave(TimeUtil.Day, "killed");
        // Both windows are due after the restart, but they come one at a time: the sign-in follows
        // once the tickets are confirmed.
        Assert.Equal((true, false), (game.Shows("UICongarGetPop"), game.Shows("UISignInPop")));
        game.Tap("UICongarGetPop/yesBtn");
        game.RunUntil(() => game.Shows("UISignInPop"), 2, "The sign-in");
    }
}
