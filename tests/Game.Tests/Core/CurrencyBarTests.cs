/*
 * Drives the currency bar and the developers' test panel by taps on a running game and reads the
 * outcome from labels, GameData and the clock. Start opens the bar for a player who already has
 * StartGameGuide among his guides, and its developer flag decides whether the test panel can be
 * reached.
 */
namespace Shanmen.Game.Tests;

public class CurrencyBarTests
{
    static TestGame Start(bool developer)
    {
        var game = new TestGame(developer: developer, player: static player => player.GuideTypes.Add(GuideType.StartGameGuide));
        UIManager.Instance.Show<UICurrencyPnael>();
        game.Run(0.1);
        return game;
    }

    [Fact]
    public void AmountsRunToWhatTheTestPanelGives()
    {
        using var game = Start(developer: true);
        game.Tap("UICurrencyPnael/test");
        game.Run(0.5);
        game.Tap("UITestPanel/diamond/input");
        game.App.Input.SendText("5000");
        game.Tap("UITestPanel/diamond/button");
        game.Run(0.1);
        // The label must still be on its way: 0 would mean that it has not begun to run, 5000 that
        // it jumped.
        Assert.InRange(int.Parse(game.Text("UICurrencyPnael/diamond")), 1, 4999);

        // Changes on the way don't leave an older amount behind.
        GameData.UseDiamond(int.Parse(game.Text("UICurrencyPnael/diamond")));
        game.Run(0.1);
        // This sets the balance to the very number the label shows now, while the run to the lower
        // amount is still under way. That run has to be dropped, or it would go on to an amount
        // that is no longer true.
        GameData.AddDiamond(int.Parse(game.Text("UICurrencyPnael/diamond")) - GameData.Diamond);
        game.Run(0.5);
        Assert.Equal(GameData.Diamond.ToString(), game.Text("UICurrencyPnael/diamond"));

        game.Tap("UITestPanel/gold/input");
        // Not a number as a whole. Gold is kept as text, so it is compared with a string.
        game.App.Input.SendText("12x");
        game.Tap("UITestPanel/gold/button");
        Assert.Equal("1000", GameData.PlayerInfo.Gold);

        game.Tap("UITestPanel/medal/input");
        // More than an int holds (2,147,483,647), so the medals must stay as they were.
        game.App.Input.SendText("3000000000");
        var medals = GameData.Medal;
        game.Tap("UITestPanel/medal/button");
        Assert.Equal(medals, GameData.Medal);
    }

    [Fact]
    public void PlayersFindNoTestPanelAndNoStoreBeforeItOpens()
    {
        using var game = Start(developer: false);
        // Called directly, past the hidden button: the method itself must refuse players.
        UICurrencyPnael.Instance.OpenTestPanel();
        Assert.False(game.Shows("UICurrencyPnael/test") || game.Shows("UITestPanel"));
        game.Tap("UICurrencyPnael/addDiamondBtn");
        Assert.Equal("未解锁商店功能", game.Toast);

        // Its lesson may still be to come.
        GameData.PlayerInfo.FunctionTypes.Add(FunctionType.Shop);
        game.Tap("UICurrencyPnael/addDiamondBtn");
        Assert.True(game.Shows("UIStorePanel"));
    }

    [Fact]
    public void AWipeForgetsWhatWasReportedOnceAndTheFastClock()
    {
        using var game = Start(developer: true);
        ADManager.UMOneSengEvent("once");
        game.Tap("UICurrencyPnael/cheat");
        // Both must be set before the wipe, or the last assertion would prove nothing.
        Assert.Equal((5, true), (game.App.Clock.Speed, UmengUtill.IsDotList("once")));
        game.Tap("UICurrencyPnael/test");
        game.Run(0.5);
        game.Tap("UITestPanel/cleanSave");
        game.Run(0.2);
        Assert.Equal((1, false), (game.App.Clock.Speed, UmengUtill.IsDotList("once")));
    }
}
