using Shanmen.Game.Heroes;
using Shanmen.Gallery;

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

    /// <summary>Taps, and waits until what opens has settled.</summary>
    public static void Press(this TestGame game, string path)
    {
        game.Tap(path);
        game.Run(0.4);
    }

    /// <summary>Reads the toast and waits until it has gone.</summary>
    public static string ReadToast(this TestGame game)
    {
        var text = game.Text("UIStoreTipsPop/text");
        game.RunUntil(() => !game.Shows("UIStoreTipsPop"), 3);
        return text;
    }

    public static void TurnTo(this TestGame game, int hero)
    {
        game.Press("UIHeroPanel/heroListBtn");
        var card = "UIHeroListPop/" + KnownHero.Of(hero).Row.PrefabName;
        game.Press(card);
        game.Press(card + "/infoBtn");
    }
}
