namespace Shanmen.Game.Tests;

/// <summary>A player half the way who has just opened the hero screen.</summary>
static class HeroGame
{
    public static TestGame Open(Action<PlayerInfo>? change = null, string? folder = null)
    {
        var game = new TestGame(folder, player: player =>
        {
            MidGame.Fill(player);
            change?.Invoke(player);
        });
        game.Tap("UIMainPanel/hero");
        return game;
    }

    public static int Shown => UIHeroPanel.Instance.Current.ID;

    /// <summary>Reads the toast and waits until it has gone.</summary>
    public static string ReadToast(this TestGame game)
    {
        var text = game.Toast;
        game.RunUntil(() => !game.Shows("UIStoreTipsPop"), 3);
        return text;
    }

    public static void TurnTo(this TestGame game, int hero)
    {
        game.TapAndWait("UIHeroPanel/heroListBtn");
        var card = "UIHeroListPop/" + KnownHero.Of(hero).Row.PrefabName;
        game.TapAndWait(card);
        game.TapAndWait(card + "/infoBtn");
    }
}
