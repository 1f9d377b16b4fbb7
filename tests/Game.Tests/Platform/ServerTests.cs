using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Shanmen.Server;

namespace Shanmen.Game.Tests;

public sealed class ServerTests : IAsyncDisposable
{
    const string Mine = "11111111111111111111111111111111", Foreign = "22222222222222222222222222222222";

    readonly string folder = Directory.CreateTempSubdirectory("shanmen-server").FullName;
    GameServer server;
    HttpClient client;

    public ServerTests() => Start();

    void Start()
    {
        server = GameServer.ForGame(TimeProvider.System, Path.Combine(folder, "server.db"));
        client = new HttpClient(server.WithoutNetwork()) { BaseAddress = new Uri("http://server" + GameServer.BasePath) };
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, true);
    }

    async Task<(HttpStatusCode Status, JsonObject Answer)> Ask(string method, string body, string? key = Mine)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, method) { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body)) };
        if (key is not null) request.Headers.Add(GameServer.KeyHeader, key);
        using var answer = await client.SendAsync(request);
        return (answer.StatusCode, JsonNode.Parse(await answer.Content.ReadAsStringAsync())!.AsObject());
    }

    async Task<string?> Record() => (string?)(await Ask("login/get_data", """{"player_id":"p","data":""}""")).Answer["data"];

    static string Save(string data, string player = "p") => new JsonObject { ["player_id"] = player, ["data"] = data }.ToJsonString();

    [Fact]
    public async System.Threading.Tasks.Task OnlyItsOwnGameReachesAPlayer()
    {
        Assert.Equal(0, (int)(await Ask("login/save_data", Save("""{"Level":7}"""))).Answer["code"]!);
        var order = JsonNode.Parse((string)(await Ask("pay/start_order/",
            """{"player_id":"p","product_id":"12","product_num":1,"amount":600,"body":"元宝"}""")).Answer["data"]!)!;
        var check = $$"""{"order_id":"{{order["order_id"]}}"}""";

        foreach (var (method, body) in new[]
        {
            ("login/save_data", Save("{}")), ("login/merge_data", Save("""{"Level":1}""")), ("login/get_data", Save("")),
            ("login/user_login", """{"player_id":"p"}"""), ("pay/check_order/", check),
        })
        {
            var answer = (await Ask(method, body, Foreign)).Answer;
            Assert.True((int)answer["code"]! > 0 && answer["data"] is null, method);
        }

        // A server that starts again still knows whose player it is.
        await server.DisposeAsync();
        Start();
        Assert.Equal(120, (int)(await Ask("login/save_data", Save("{}"), Foreign)).Answer["code"]!);
        Assert.Equal("""{"Level":7}""", await Record());
        Assert.Equal("12", (string)(await Ask("pay/check_order/", check)).Answer["product_id"]!);
        await Ask("login/merge_data", Save("""{"Wave":2}"""));
        Assert.Equal("""{"Level":7,"Wave":2}""", await Record());
    }

    [Theory]
    [InlineData("", HttpStatusCode.BadRequest)]
    [InlineData("{\"player_id\":", HttpStatusCode.BadRequest)]
    [InlineData("[]", HttpStatusCode.BadRequest)]
    [InlineData("{\"player_id\":\"p\",\"player_id\":\"q\",\"data\":\"{}\"}", HttpStatusCode.BadRequest)]
    [InlineData("{\"player_id\":\"p\"}", HttpStatusCode.BadRequest)]
    [InlineData("{\"player_id\":5,\"data\":\"{}\"}", HttpStatusCode.BadRequest)]
    [InlineData("{\"player_id\":\"\",\"data\":\"{}\"}", HttpStatusCode.BadRequest)]
    [InlineData("{\"player_id\":\"p\",\"data\":\"\"}", HttpStatusCode.BadRequest)]
    [InlineData("{\"player_id\":\"p\",\"data\":\"no record\"}", HttpStatusCode.BadRequest)]
    [InlineData("too large", HttpStatusCode.RequestEntityTooLarge)]
    [InlineData("no key", HttpStatusCode.Unauthorized)]
    public async System.Threading.Tasks.Task WhatCannotBeReadChangesNothing(string body, HttpStatusCode status)
    {
        await Ask("login/save_data", Save("""{"Level":7}"""));
        var answer = body switch
        {
            "too large" => await Ask("login/save_data", Save($$"""{"Name":"{{new string('山', 3 << 20)}}"}""")),
            "no key" => await Ask("login/save_data", Save("{}"), null),
            _ => await Ask("login/save_data", body),
        };
        Assert.Equal(status, answer.Status);
        Assert.True((int)answer.Answer["code"]! > 0);
        Assert.Equal("""{"Level":7}""", await Record());
    }

    [Fact]
    public async System.Threading.Tasks.Task AGuestWhoseFirstAnswerGotLostIsNoSecondPlayer()
    {
        var first = (string)(await Ask("login/user_login", """{"player_id":""}""")).Answer["player_id"]!;
        Assert.Equal(first, (string)(await Ask("login/user_login", """{"player_id":""}""")).Answer["player_id"]!);
        Assert.NotEqual(first, (string)(await Ask("login/user_login", """{"player_id":""}""", Foreign)).Answer["player_id"]!);
    }

    [Fact]
    public async System.Threading.Tasks.Task ADamagedDatabaseIsPutAside()
    {
        File.WriteAllText(Path.Combine(folder, "server.db"), new string('x', 5000));
        Assert.Equal(0, (int)(await Ask("login/save_data", Save("{}"))).Answer["code"]!);
        Assert.Equal(5000, new FileInfo(Path.Combine(folder, "server.db.damaged")).Length);
    }

    /// <summary>As in play: over a port of this machine.</summary>
    [Fact]
    public async System.Threading.Tasks.Task AGameReachesItsServerOverTheNetwork()
    {
        using var app = GameStart.Start(TestGame.Content, new AppOptions(), "QuietScene");
        for (var i = 0; i < 1000 && !TimeManager.Instance.IsNet; i++)
        {
            await System.Threading.Tasks.Task.Delay(10, TestContext.Current.CancellationToken);
            app.Step(0.01);
        }
        Assert.InRange(TimeUtil.GetTimeStamp() - app.Clock.UtcNow.ToUnixTimeSeconds(), -1, 1);
        var client = await app.Service<ServerLink>().Client;
        Assert.True(client.BaseAddress!.IsLoopback);
    }
}
