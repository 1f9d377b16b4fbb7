/*
 * Checks what the Escape key closes, confirms or leaves alone, by pressing it in a running game
 * and looking at which panels still show. PressEscape sends the key and then runs half a second,
 * so that a panel has time to close and the next to appear before anything is asserted. The
 * starting player matters: MidGame.Fill gives one with gear and heroes, while an untouched one
 * runs into the tutorial.
 */
namespace Shanmen.Game.Tests;

public sealed class EscapeTests
{
    static void PressEscape(TestGame game)
    {
        game.App.Input.SendKey(EscapeKey.Name);
        game.Run(0.5);
    }

    [Fact]
    public void OneAfterAnotherClosesAsWithItsCross()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1);
        game.TapAndWait("PlantItem/plantManageBtn");
        UISoldierEquipUpStarPop.Open(GearPiece.AllOwned(isArms: true).First());
        game.Run(0.5);

        // Each press goes back a single step: from the star popup to the info popup, from there to
        // the soldier panel, and from there to the free battle.
        PressEscape(game);
        Assert.True(game.Shows("UISoldierEquipInfoPop") && !game.Shows("UISoldierEquipUpStarPop"));
        PressEscape(game);
        Assert.True(game.Shows("UISoldierPanel") && !UIManager.Instance.IsAnyPopUpOpen);
        PressEscape(game);
        Assert.True(UIMainPanel.IsBattleFree);
        // With nothing left to close, one more press must change nothing.
        PressEscape(game);
        Assert.True(UIMainPanel.IsBattleFree);
    }

    [Fact]
    public void WithoutACrossItConfirms()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1);
        UIUpStarBuffSurePop.Open(GearPiece.AllOwned(isArms: true).Last(static piece => piece.Quality > 1));
        game.Run(0.5);
        PressEscape(game);
        // The test never opened the star popup itself. That it shows now proves that the key
        // confirmed, for a mere dismissal would not lead there.
        Assert.True(game.Shows("UISoldierEquipUpStarPop") && !game.Shows("UIUpStarBuffSurePop"));
    }

    [Fact]
    public void WhatATapAnywherePutsAwayItPutsAwayToo()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1);
        UIManager.Instance.ShowPopUp<UIGoldSpeedUpPanel>();
        game.Run(0.5);
        game.TapAndWait("UIGoldSpeedUpPanel/speedUpBtn");
        // The result has to be up first, since it is this state that the key must put away
        // together with its panel.
        Assert.True(game.Shows("UIGoldSpeedUpPanel/succeed"));
        PressEscape(game);
        Assert.False(game.Shows("UIGoldSpeedUpPanel"));
    }

    /// <summary>The show, the hero, and the fragments into which he turns when the player has him already.</summary>
    [Fact]
    public void ADrawGoesOnPageByPage()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1);
        // A hero from the player's own list makes sure that the page with the fragments comes.
        // Each press may turn one page only, so every page is checked before the next press.
        Draws.Heroes([GameData.PlayerInfo.HeroListInfo.Keys.First()]);
        game.Run(0.5);
        PressEscape(game);
        Assert.True(game.Shows("UIGetNewHeroPop/yesBtn"));
        PressEscape(game);
        Assert.True(game.Shows("UIGetNewHeroPop/exchangeYesBtn"));
        PressEscape(game);
        Assert.False(game.Shows("UIGetNewHeroPop"));
    }

    [Fact]
    public void WhatWouldBeLostStays()
    {
        using var game = new TestGame();
        game.Run(1);
        UIGetNewStonePop.Open(4);
        game.Run(0.5);
        PressEscape(game);
        Assert.True(game.Shows("UIGetNewStonePop"));
    }

    [Fact]
    public void ATutorialIsNotLeft()
    {
        // The empty callback leaves the player new, so a guide starts by itself. The test waits
        // for it, because without a running guide the key would be free to close the popup.
        using var game = new TestGame(player: static _ => { });
        game.RunUntil(static () => Guides.IsRunning);
        UIManager.Instance.ShowPopUp<UISetPanel>();
        game.Run(0.5);
        PressEscape(game);
        Assert.True(game.Shows("UISetPanel"));
    }

    /// <summary>The first press only gives the keyboard back.</summary>
    [Fact]
    public void AFieldComesBeforeItsPopUp()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1);
        UIManager.Instance.ShowPopUp<UIArenaNamePop>();
        game.Run(0.5);
        // The tap gives the keyboard to the name field, and Input.Field stays set until the first
        // press.
        game.Tap("UIArenaNamePop/name");
        PressEscape(game);
        Assert.True(game.Shows("UIArenaNamePop") && game.App.Input.Field is null);
        PressEscape(game);
        Assert.False(game.Shows("UIArenaNamePop"));
    }
}
