using Shanmen.Server;

namespace Shanmen.Game;

/// <summary>
/// The way to the game server: another machine's, or the one inside this game, which starts with the first request.
/// A run with a seed reaches it without a network.
/// </summary>
public sealed class ServerLink : IDisposable
{
    /// <summary>The file of the server inside the game, in the save folder.</summary>
    public const string Database = "server.db";

    const int LargestAnswer = 8 << 20;

    readonly Lock gate = new();
    Task<HttpClient>? client;
    GameServer? inside;
    string? key;

    /// <summary>A start that failed is tried again with the next request.</summary>
    public Task<HttpClient> Client
    {
        get
        {
            lock (gate)
            {
                if (client is null or { IsFaulted: true }) client = Open();
                return client;
            }
        }
    }

    /// <summary>Puts something between the game and the server: for a test that disturbs them.</summary>
    public Func<HttpMessageHandler, HttpMessageHandler>? Between { get; init; }

    async Task<HttpClient> Open()
    {
        var app = App.Current;
        var options = app.Options;
        HttpMessageHandler? handler = null;
        var address = new Uri(options.Server ?? "http://server");
        if (options.Server is null)
        {
            var database = options.SaveFolder is { } folder ? Path.Combine(folder, Database) : null;
            var made = GameServer.ForGame(app.Clock, database, Key, options.Seed, damage => app.Post(() => TellOf(damage)));
            if (options.Seed is null) address = await made.Listen();
            else handler = made.WithoutNetwork();
            inside = made;
        }
        // A proxy would look for this machine's server on its own machine.
        handler ??= new SocketsHttpHandler { UseProxy = !address.IsLoopback };
        return new HttpClient(Between?.Invoke(handler) ?? handler)
        {
            BaseAddress = MethodsAt(address),
            // The game counts the seconds itself.
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LargestAnswer,
        };
    }

    static void TellOf(Damage damage)
    {
        App.Current.Log.Error($"The arena's file was damaged and now lies in {damage.Aside}.");
        GameData.Tell(damage.IsFromCopy
            ? "竞技场的存档已损坏，\n已恢复上一份完好的存档。"
            : "竞技场的存档已损坏，排名只能重新开始。\n损坏的文件仍保留在存档目录中。");
    }

    /// <summary>Goes with every request about a player. The server inside the game is told a new one at each start.</summary>
    public string Key
    {
        get
        {
            var options = App.Current.Options;
            lock (gate)
                return key ??= options.Server is { } other
                    ? PlayerKey.For(MethodsAt(new Uri(other)), options.SaveFolder)
                    : PlayerKey.Make();
        }
    }

    static Uri MethodsAt(Uri server) => new(server, server.AbsolutePath.TrimEnd('/') + GameServer.BasePath);

    public void Dispose()
    {
        if (client is { IsCompletedSuccessfully: true }) client.Result.Dispose();
        inside?.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(1));
    }
}
