using System.Security.Cryptography;
using Shanmen.Server;

namespace Shanmen.Game;

/// <summary>
/// The way to the game server: another machine's, or the one inside this game, which starts with the first request.
/// A run with a seed reaches it without a network.
/// </summary>
public sealed class ServerLink : IDisposable
{
    const string KeyFile = "player.key";
    const int KeyBytes = 32, LargestAnswer = 8 << 20;

    readonly Lock gate = new();
    Task<HttpClient>? client;
    GameServer? inside;
    string? key;

    /// <summary>A start that failed is tried again with the next request.</summary>
    public Task<HttpClient> Client
    {
        get
        {
            lock (gate) return client is null or { IsFaulted: true } ? client = Open() : client;
        }
    }

    /// <summary>Puts something between the game and the server: for a test that disturbs them.</summary>
    public Func<HttpMessageHandler, HttpMessageHandler>? Between { get; init; }

    async Task<HttpClient> Open()
    {
        var app = App.Current;
        var options = app.Options;
        HttpMessageHandler handler;
        Uri address;
        if (options.Server is { } other) (handler, address) = (new SocketsHttpHandler(), new Uri(other));
        else
        {
            var made = GameServer.ForGame(app.Clock, options.SaveFolder is { } folder ? Path.Combine(folder, "server.db") : null);
            if (options.Seed is null) (handler, address) = (new SocketsHttpHandler { UseProxy = false }, await made.Listen());
            else (handler, address) = (made.WithoutNetwork(), new Uri("http://server"));
            inside = made;
        }
        return new HttpClient(Between?.Invoke(handler) ?? handler)
        {
            BaseAddress = new Uri(address, address.AbsolutePath.TrimEnd('/') + GameServer.BasePath),
            // The game counts the seconds itself.
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LargestAnswer,
        };
    }

    /// <summary>A secret of the save folder. It shows the server that a player's things are asked for by his own game.</summary>
    public string Key
    {
        get
        {
            lock (gate) return key ??= ReadKey(App.Current);
        }
    }

    static string ReadKey(App app)
    {
        var made = RandomNumberGenerator.GetHexString(KeyBytes * 2, lowercase: true);
        if (app.Options.SaveFolder is not { } folder) return made;
        var file = Path.Combine(folder, KeyFile);
        try
        {
            if (File.Exists(file) && File.ReadAllText(file) is { Length: KeyBytes * 2 } known) return known;
            Directory.CreateDirectory(folder);
            var only = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) only.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using var to = new StreamWriter(file, only);
            to.Write(made);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { app.Log.Error($"{file}: {failure.Message}"); }
        return made;
    }

    public void Dispose()
    {
        if (client is { IsCompletedSuccessfully: true }) client.Result.Dispose();
        inside?.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(1));
    }
}
