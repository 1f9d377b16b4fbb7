using System.Net;

namespace Shanmen.Server;

/// <summary>
/// The game server: tells the time and keeps what players leave with it. It runs inside a game, which lends it its
/// clock, or alone for several games.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>Header with a secret of the game that asks. The first game to name a player with its key owns that player.</summary>
    public const string KeyHeader = "X-Player-Key";

    public const string BasePath = "/api/apps/game/";

    readonly WebApplication app;
    readonly Storage storage;

    /// <param name="file">The database; null keeps everything in memory.</param>
    internal GameServer(WebApplicationBuilder builder, TimeProvider time, string? file)
    {
        builder.Services.AddRoutingCore();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Limits.MaxRequestBodySize = Methods.LargestBody);
        app = builder.Build();
        storage = new Storage(file);
        app.UseRouting();
        var routes = app.MapGroup(BasePath);
        // A JSON text; asked for every few seconds, it needs neither key nor database.
        routes.MapGet("timestamp.action", context => context.Response.WriteAsync($"\"{time.GetUtcNow().ToUnixTimeMilliseconds()}\""));
        var methods = new Methods(routes, storage, app.Logger);
        Accounts.Add(methods, storage);
        Records.Add(methods, storage);
        Orders.Add(methods, storage, time);
        app.UseEndpoints(static _ => { });
    }

    /// <summary>A server for the game that makes it. It answers once it listens, or at once through <see cref="WithoutNetwork"/>.</summary>
    public static GameServer ForGame(TimeProvider time, string? file)
    {
        // Empty: no settings of the machine or of the folder that the game was started in reach it.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(static kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        builder.Services.AddSingleton<IHostLifetime, EndsWithItsGame>();
        return new GameServer(builder, time, file);
    }

    /// <summary>Opens a free port of this machine, for this machine only, and gives the address.</summary>
    public async Task<Uri> Listen()
    {
        await app.StartAsync();
        return new Uri(app.Urls.First());
    }

    /// <summary>Answers requests inside the call that sends them.</summary>
    public HttpMessageHandler WithoutNetwork() => new DirectHandler(((IApplicationBuilder)app).Build(), app.Services);

    internal Task Run() => app.RunAsync();

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        storage.Dispose();
    }

    /// <summary>Ctrl-C and a polite kill are the game's business.</summary>
    sealed class EndsWithItsGame : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
