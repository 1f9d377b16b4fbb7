using System.Net;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Shanmen.Server;

namespace Shanmen.Game.Tests;

using Task = System.Threading.Tasks.Task;

public sealed class ServerTests : TestsOnDisk, IAsyncLifetime
{
    const int Mine = 1, Foreign = 2;
    const string Kept = """{"Level":7}""";

    readonly TestServer server = new();

    string Database => Path.Combine(folder, "server.db");

    public async ValueTask InitializeAsync()
    {
        await server.Start(Database);
        await Ask("login/save_data", Save(Kept));
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Dispose();
    }

    Task<(HttpStatusCode Status, JsonObject Answer)> Ask(string method, string body, int game = Mine) =>
        server.Ask(method, body, TestServer.Key(game));

    async Task<string?> Record(int game = Mine) => (string?)(await Ask("login/get_data", Save(""), game)).Answer["data"];

    static string Save(string data, string player = "p") => new JsonObject { ["player_id"] = player, ["data"] = data }.ToJsonString();

    static string Order(string product, int count, int amount) =>
        $$"""{"player_id":"p","product_id":"{{product}}","product_num":{{count}},"amount":{{amount}},"body":"元宝"}""";

    [Fact]
    public async Task TwoGamesWithOneIdAreTwoPlayers()
    {
        var order = JsonNode.Parse((string)(await Ask("pay/start_order/", Order("101", 1, 600))).Answer["data"]!)!;
        var check = $$"""{"order_id":"{{order["order_id"]}}"}""";

        Assert.Equal("p", (string?)(await Ask("login/user_login", Save(""), Foreign)).Answer["player_id"]);
        Assert.Equal("", await Record(Foreign));
        await Ask("login/save_data", Save("{}"), Foreign);
        Assert.Equal(1, (int)(await Ask("pay/check_order/", check, Foreign)).Answer["code"]!);

        await server.Start(Database);
        Assert.Equal("101", (string)(await Ask("pay/check_order/", check)).Answer["product_id"]!);
        await Ask("login/merge_data", Save("""{"Wave":2}"""));
        Assert.Equal(("""{"Level":7,"Wave":2}""", "{}"), (await Record(), await Record(Foreign)));
    }

    [Fact]
    public async Task WhatCannotBeReadChangesNothing()
    {
        string[] bodies =
        [
            "", "[]", """{"player_id":""", """{"player_id":"p"}""", """{"player_id":5,"data":"{}"}""", Save("{}", ""),
            Save(""), Save("no record"),
            """{"player_id":"p","player_id":"q","data":"{}"}""", Save("""{"a":{"b":1,"b":2}}"""),
            """{"player_id":"\ud800","data":"{}"}""", """{"player_id":"p","data":"{}","\udc00":1}""", Save("""{"a":["\ud800"]}"""),
        ];
        foreach (var method in (string[])["login/save_data", "login/merge_data"])
        {
            foreach (var body in bodies) Assert.Equal((body, HttpStatusCode.BadRequest), (body, (await Ask(method, body)).Status));
            byte[] noUtf8 = [.. "{\"data\":\"{}\",\"player_id\":\""u8, 0xFF, .. "\"}"u8];
            Assert.Equal(HttpStatusCode.BadRequest, (await server.Ask(method, noUtf8, TestServer.Key(Mine))).Status);
            Assert.Equal(HttpStatusCode.Unauthorized, (await server.Ask(method, Save("{}"), null)).Status);
            Assert.Equal(HttpStatusCode.RequestEntityTooLarge, (await Ask(method, new string(' ', 5 << 20))).Status);
        }
        foreach (var order in (string[])[Order("77", 1, 600), Order("元宝", 1, 600), Order("101", 0, 600), Order("101", 1, -600)])
            Assert.Equal((order, HttpStatusCode.BadRequest), (order, (await Ask("pay/start_order/", order)).Status));
        Assert.Equal(Kept, await Record());
    }

    [Fact]
    public async Task OneGameCannotFillTheDisk()
    {
        var half = new string('x', 600_000);
        Assert.Equal(HttpStatusCode.OK, (await Ask("login/merge_data", Save($$"""{"a":"{{half}}"}"""))).Status);
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, (await Ask("login/merge_data", Save($$"""{"b":"{{half}}"}"""))).Status);

        var codes = new List<int>();
        for (var i = 0; i < 20; i++) codes.Add((int)(await Ask("login/user_login", Save("", $"p{i}"))).Answer["code"]!);
        Assert.Equal([.. Enumerable.Repeat(0, 15), .. Enumerable.Repeat(120, 5)], codes);
        Assert.InRange((await Record())!.Length, half.Length, half.Length + 100);
    }

    [Fact]
    public async Task AGuestWhoseFirstAnswerGotLostIsNoSecondPlayer()
    {
        async Task<string> Guest(int game) => (string)(await Ask("login/user_login", """{"player_id":""}""", game)).Answer["player_id"]!;
        var first = await Guest(Mine);
        Assert.Equal(first, await Guest(Mine));
        Assert.NotEqual(first, await Guest(Foreign));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8192)]
    public async Task TheLastGoodCopyStandsInForADamagedDatabase(int from)
    {
        // A second damage puts nothing in the place of what the first has left.
        foreach (var aside in (string[])[".damaged", ".damaged-2"])
        {
            await server.Start(Database);
            var bytes = Damage(Database);
            Assert.Equal(Kept, await Record());
            Assert.Equal(bytes, File.ReadAllBytes(Database + aside));
        }
        await server.Start(Database);
        Damage(Path.Combine(folder, "server.old.db"));
        Damage(Database);
        if (from > 0) Assert.Equal("", await Record());

        byte[] Damage(string file)
        {
            var bytes = File.ReadAllBytes(file);
            bytes.AsSpan(from).Fill((byte)'x');
            File.WriteAllBytes(file, bytes);
            return bytes;
        }
    }

    [Fact]
    public async Task ALockedDatabaseIsWaitedForOnceAndALaterOneLeftAlone()
    {
        using var other = new SqliteConnection($"Data Source={Database};Pooling=False");
        other.Open();
        new SqliteCommand("BEGIN EXCLUSIVE", other).ExecuteNonQuery();
        // One after the other they would take two minutes.
        var answers = await Task.WhenAll(Enumerable.Range(0, 120).Select(_ => Ask("login/save_data", Save("{}"))))
            .WaitAsync(TimeSpan.FromSeconds(28), TestContext.Current.CancellationToken);
        Assert.All(answers, answer => Assert.Equal(HttpStatusCode.ServiceUnavailable, answer.Status));

        new SqliteCommand("PRAGMA user_version = 99; COMMIT", other).ExecuteNonQuery();
        Assert.Equal(HttpStatusCode.ServiceUnavailable, (await Ask("login/save_data", Save("{}"))).Status);
        // As files were before they said whose they are.
        new SqliteCommand("PRAGMA user_version = 1; PRAGMA application_id = 0", other).ExecuteNonQuery();
        Assert.Equal(Kept, await Record());
    }

    [Fact]
    public void EachServerGetsItsOwnKeyWhateverAnEditorDidToTheFile()
    {
        Uri one = new("http://one"), other = new("http://other");
        var key = PlayerKey.For(one, folder);
        var file = Path.Combine(folder, "player.key");
        File.WriteAllText(file, $"\uFEFF {File.ReadAllText(file)}\r\n");
        Assert.Equal(key, PlayerKey.For(one, folder));
        Assert.NotEqual(key, PlayerKey.For(other, folder));
    }

    /// <summary>As in play: over a port of this machine.</summary>
    [Fact]
    public async Task AGameReachesItsOwnServerAndNobodyElseDoes()
    {
        using var game = new NetworkedGame(server: null);
        await game.Until(() => TimeManager.Instance.IsNet);
        Assert.InRange(TimeUtil.GetTimeStamp() - game.App.Clock.UtcNow.ToUnixTimeSeconds(), -1, 1);
        Assert.Equal("259918", await game.Answer<string>(done => NetManager.Instance.Register(done, done)));

        var client = await game.App.Service<ServerLink>().Client;
        Assert.True(client.BaseAddress!.IsLoopback);
        using var stranger = new StringContent(Save("{}")) { Headers = { { GameServer.KeyHeader, TestServer.Key(Foreign) } } };
        using var answer = await client.PostAsync("login/save_data", stranger, TestContext.Current.CancellationToken);
        Assert.Equal(HttpStatusCode.Unauthorized, answer.StatusCode);
    }

    [Fact]
    public async Task AnImpossibleTimeIsNoAnswer()
    {
        server.Now = new DateTimeOffset(9999, 1, 1, 0, 0, 0, TimeSpan.Zero);
        using var game = new NetworkedGame(server.Address);
        await game.Until(() => game.App.Clock.Speed == 0);
        Assert.Equal(0, TimeUtil.netLongTime);
    }
}
