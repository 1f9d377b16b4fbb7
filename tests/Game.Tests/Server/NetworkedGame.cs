namespace Shanmen.Game.Tests;

using Task = System.Threading.Tasks.Task;

/// <summary>A game that speaks real HTTP as it does in play, so that its answers come when they come.</summary>
sealed class NetworkedGame : IDisposable
{
    /// <summary>Its clock creeps, so that it gives up on no request because the machine is busy.</summary>
    const double Step = 0.0005;

    /// <param name="server">None for the one inside the game.</param>
    public NetworkedGame(Uri? server)
    {
        App = GameStart.Start(TestGame.Content, new AppOptions { Server = server?.ToString() }, "QuietScene");
        GameData.SavePlayerId("259918");
    }

    public App App { get; }

    public async Task Until(Func<bool> condition)
    {
        App.MakeCurrent();
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(steps < 15_000, string.Join('\n', App.Log.Lines));
            await Task.Delay(2);
            App.Step(Step);
        }
    }

    /// <summary>Sends a request and waits for what its handler is given.</summary>
    public async Task<T> Answer<T>(Action<Action<T>> ask)
    {
        App.MakeCurrent();
        var answers = new List<T>();
        ask(answers.Add);
        await Until(() => answers.Count > 0);
        return answers[0];
    }

    public void Dispose() => App.Dispose();
}
