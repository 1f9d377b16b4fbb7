namespace Shanmen.Game.Tests;

/// <summary>A player in the training hall. His one workshop beats nobody at his level, so nothing is earned on the side.</summary>
static class TrainingGame
{
    public const int Level = 60;

    public static PlayerInfo Player => GameData.PlayerInfo;

    public static UITrainPanel Hall => UITrainPanel.Instance!;

    /// <summary>Of the treasures only the first is his.</summary>
    public static void Prepare(PlayerInfo player)
    {
        player.Level = player.MaxLevel = FightGame.OpensAt(FunctionType.Drill);
        player.GuideTypes = [.. TestGame.AllTutorials];
        player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
        GameData.UpgradePlant(1);
        player.NowShowLiBao = 0;
        player.FunctionTypes.RemoveAll(static feature => feature is >= FunctionType.HeavenlySword and <= FunctionType.BloodKnife);
        TreasureCtro.UnLockNewTreasure();
    }

    public static TestGame Enter(Action<PlayerInfo>? prepare = null, string? folder = null)
    {
        var game = new TestGame(folder, player: Prepare);
        game.Tap("UIMainPanel/drill");
        // Only now, because in the battle the second treasure would be announced at this level.
        Player.Level = Player.MaxLevel = Level;
        prepare?.Invoke(Player);
        game.Tap("UITrainPanel/trainBtn");
        game.Run(1.1);
        return game;
    }

    public static void Study(int manual, int level)
    {
        while (Manual.Of(manual).Level < level) Manual.Of(manual).Raise();
    }
}
