using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Shanmen.Server;

namespace Shanmen.Game.Tests;

using Task = System.Threading.Tasks.Task;

/// <summary>A server as it runs alone, on a port of this machine, with a clock that a test sets.</summary>
public sealed class TestServer : TimeProvider, IAsyncDisposable
{
    readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });
    GameServer server;

    public DateTimeOffset Now { get; set; } = new(2026, 3, 1, 9, 0, 0, TimeSpan.FromHours(8));

    public Uri Address { get; private set; }

    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(8), null, null);

    public override DateTimeOffset GetUtcNow() => Now.ToUniversalTime();

    /// <summary>Starts it, or starts it again.</summary>
    public async Task Start(string? file = null)
    {
        if (server is not null) await server.DisposeAsync();
        server = GameServer.Alone(this, file, "http://127.0.0.1:0");
        Address = await server.Listen();
    }

    public static string Key(int game) => $"{game:D32}";

    public Task<(HttpStatusCode Status, JsonObject Answer)> Ask(string method, string body, string? key) =>
        Ask(method, Encoding.UTF8.GetBytes(body), key);

    public async Task<(HttpStatusCode Status, JsonObject Answer)> Ask(string method, byte[] body, string? key)
    {
        var address = new Uri(Address, GameServer.BasePath + method);
        using var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = new ByteArrayContent(body) };
        // So that a body which is too large is refused before it is sent.
        request.Headers.ExpectContinue = true;
        if (key is not null) request.Headers.Add(GameServer.KeyHeader, key);
        using var answer = await client.SendAsync(request);
        return (answer.StatusCode, JsonNode.Parse(await answer.Content.ReadAsStringAsync())!.AsObject());
    }

    public async ValueTask DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
    }
}
