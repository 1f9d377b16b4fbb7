namespace Shanmen.Game.Tests;

/// <summary>A player who leaves his game, in any of the ways there are, and comes back.</summary>
static class Away
{
    /// <summary>At a level where his one disciple beats nobody, so that only an absence earns anything.</summary>
    public const int Level = 60;

    public static TestGame Start(string? folder = null, Action<PlayerInfo>? more = null)
    {
        var game = new TestGame(folder, player: player =>
        {
            player.Level = player.MaxLevel = Level;
            player.GuideTypes = [.. TestGame.AllTutorials];
            player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
            player.SoldierList[1] = new() { ID = 1, Grade = 1 };
            more?.Invoke(player);
        })
        { PaysTimeAway = true };
        game.Run(2);
        return game;
    }

    extension(TestGame game)
    {
        public void Leave(double seconds, string how = "minimised")
        {
            if (how is "minimised" or "closed") game.App.LoseFocus();
            if (how is "killed") GameData.SaveDataImmediate(isAsync: false);
            if (how is "closed" or "killed") game.KillAndRestart(secondsOff: seconds);
            else game.App.RegainFocus(seconds);
            game.Run(2);
        }
    }
}
