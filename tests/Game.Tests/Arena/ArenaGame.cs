namespace Shanmen.Game.Tests;

/// <summary>What a player does in the arena.</summary>
static class ArenaGame
{
    public const string Page = "UIColiseumPanel";

    public static ColiseumInfo Standing => GameData.PlayerInfo.ArenaInfo;

    public static int Rank => UIColiseumPanel.Instance.arenaGroupInfo!.rank;

    /// <summary>Half the way through the game, logged in and named.</summary>
    public static void Contender(PlayerInfo player)
    {
        MidGame.Fill(player);
        GameData.SavePlayerId("259918", name: "孙守拙");
    }

    /// <summary>He beats every rival of the first stage, and skips the duels.</summary>
    public static void Champion(PlayerInfo player)
    {
        Contender(player);
        foreach (var hero in player.HeroListInfo.Values)
        {
            hero.Grade = 60;
            hero.starLevel = 5;
        }
        foreach (var kind in player.SoldierList.Keys) GameData.UpgradePlant(kind, 200);
        GameData.AddChallengesNum(20);
        GameData.YueKaVIP(isOpen: true);
        player.ArenaInfo.isJumpAnim = true;
    }

    public static void EnterArena(this TestGame game)
    {
        // Within one frame, or the earnings of his absence would be offered again.
        UIManager.Instance.HideAllPopUp();
        UIGamePanel.Instance.arenaBtn.Click();
        game.Run(0.6);
    }

    /// <summary>Challenges the best rival on offer.</summary>
    public static void Challenge(this TestGame game)
    {
        game.Tap(Page + "/arenaInfoItems/threat");
        game.Run(0.3);
    }

    public static T[] Shown<T>(this TestGame game, string path) where T : Component =>
        [.. game.Find(path)!.All<T>().Where(static entry => entry.Running)];
}
