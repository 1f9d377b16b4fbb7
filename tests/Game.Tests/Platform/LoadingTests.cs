namespace Shanmen.Game.Tests;

public sealed class LoadingTests : TestsOnDisk
{
    static bool IsInMain(TestGame game) => SceneManager.Instance.CurrentName == GameStart.Main && game.Shows("UIGamePanel");

    [Fact]
    public void TheBarFillsAndTheMainSceneBegins()
    {
        using var game = new TestGame(folder, scene: GameStart.Loading);
        game.Run(1);
        Assert.InRange(int.Parse(game.Text("m_Text").TrimEnd('%')), 20, 40);
        game.Tap("ageBtn");
        game.Run(0.5);
        game.Tap("ageHintPanel/closeBtn");
        game.RunUntil(() => IsInMain(game), 3);
        Assert.Equal("259918", GameData.PlayerInfo.PlayerId);
        Assert.Contains(game.App.Log.Lines, line => line.Contains("FirstEnterLoading "));

        // The settings lead back here; what is reported once stays reported after a restart too.
        LevelManager.Instance.BackLoad();
        game.Run(0.2);
        Assert.Equal(GameStart.Loading, SceneManager.Instance.CurrentName);
        game.RunUntil(() => IsInMain(game), 5);
        game.KillAndRestart();
        game.Run(1);
        Assert.DoesNotContain(game.App.Log.Lines, line => line.Contains("FirstEnterLoading "));
    }

    /// <summary>And until he has closed it, also when the game ends before.</summary>
    [Fact]
    public void ALostSchoolIsToldBeforeTheFirstLesson()
    {
        File.WriteAllText(Path.Combine(folder, "PersistentInfo.json"), "{\"Gold\":");
        using var game = new TestGame(folder, scene: GameStart.Loading, player: static _ => { });
        game.ClaimError(".json can't be read");
        for (var start = 0; start < 2; start++)
        {
            if (start > 0) game.KillAndRestart();
            game.RunUntil(() => game.Shows("uiHintPanel"), 6);
            game.Run(10);
            Assert.Contains("只能重新开始", game.Text("uiHintPanel/hint"));
            Assert.Contains(folder, game.Text("uiHintPanel/hint"));
            Assert.False(IsInMain(game));
        }
        game.Tap("uiHintPanel/close");
        game.RunUntil(static () => Guides.Runs(GuideType.StartGameGuide), 5);
        game.Run(6);
        game.KillAndRestart();
        game.RunUntil(() => IsInMain(game), 6);
        Assert.Single(Directory.GetFiles(folder, "*damaged*"));
    }

    /// <summary>Drawing a place takes longer than a dozen frames.</summary>
    [Fact]
    public void TheBattleFindsItsPlaceDrawnBehindTheBar()
    {
        const float Scale = 0.5f;
        // Other tests draw places too.
        var content = new Content(Content.FindFolder(), typeof(GameStart).Assembly);
        using var app = GameStart.Start(content, new AppOptions { Seed = 1 });
        app.PictureScale = Scale;
        for (var steps = 0; SceneManager.Instance.CurrentName != GameStart.Main && steps < 300; steps++) app.Step(1 / 30.0);
        var kept = KeptLayers.Of(content);
        var map = FgManager.Instance!.GetName();
        Assert.All(FgItem.Layers, layer => Assert.NotNull(kept.Take(layer, Places.Of(content).FileOf(map, layer), Scale)));
    }

    [Fact]
    public void AToastOfTheLoadingSceneHidesNoLaterOne()
    {
        using var game = new TestGame(scene: GameStart.Loading);
        UIStoreTipsPop.Say("早了");
        game.RunUntil(() => IsInMain(game), 5);
        UIStoreTipsPop.Say("正好");
        game.Run(0.5);
        Assert.Equal("正好", game.Toast);
    }

    [Fact]
    public void WithoutAClockNobodyEnters()
    {
        var network = new TestNetwork { Silent = true };
        using var game = new TestGame(scene: GameStart.Loading, network: network);
        game.RunUntil(() => game.Shows("uiNetHintPanel"), 10.2);
        game.Run(30);
        Assert.Equal("100%", game.Text("m_Text"));
        Assert.False(IsInMain(game));
        network.Silent = false;
        game.RunUntil(() => IsInMain(game), 5.2);
        game.ClaimLostClock();
    }

    [Fact]
    public void AFailedLoginIsTriedAgainWhenThePlayerSaysSo()
    {
        var network = new TestNetwork { Refuses = true };
        using var game = new TestGame(scene: GameStart.Loading, network: network);
        ADManager.Instance.Host = new Stubborn(failures: 2);
        network.Refuses = false;
        for (var i = 0; i < 2; i++)
        {
            game.RunUntil(() => game.Shows("uiHintPanel"), 6);
            Assert.Contains("登录失败", game.Text("uiHintPanel/hint"));
            game.Run(0.5);
            game.Tap("uiHintPanel/close");
        }
        game.RunUntil(() => IsInMain(game), 5);
        Assert.Equal("late", GameData.PlayerInfo.PlayerId);
        game.ClaimLostClock();
    }

    /// <summary>With the game server in charge, its copy comes back to a game that has lost its own.</summary>
    [Fact]
    public void TheServersCopyIsTakenOver()
    {
        string player;
        // As in play: the last save is still on its way to the server when the game closes.
        using (var app = GameStart.Start(TestGame.Content, new AppOptions { SaveFolder = folder }))
        {
            Loading.isNet = true;
            for (var steps = 0; !Loading.KeepsServerCopy && steps < 10_000; steps++)
            {
                Thread.Sleep(2);
                app.Step(0.001);
            }
            player = GameData.PlayerInfo.PlayerId;
            GameData.AddGold(500);
            app.LoseFocus();
        }
        foreach (var file in Directory.GetFiles(folder, "PersistentInfo*")) File.Delete(file);

        var network = new TestNetwork { Refuses = true };
        using var again = new TestGame(folder, scene: GameStart.Loading, network: network);
        Loading.isNet = true;
        network.Refuses = false;
        again.RunUntil(() => IsInMain(again), 10);
        Assert.Equal((player, "1500"), (GameData.PlayerInfo.PlayerId, GameData.PlayerInfo.Gold));
        again.ClaimLostClock();
    }

    /// <summary>An account without a copy is a new player's; one whose copy had to be mended is not.</summary>
    [Theory]
    [InlineData(false, "1000")]
    [InlineData(true, "1500")]
    public void AWeChatAccountBringsItsOwnRecord(bool hasCopy, string gold)
    {
        using var game = new TestGame(folder);
        GameData.AddGold(500);
        if (hasCopy)
        {
            NetManager.Instance.WeChatLogin("code", static account =>
            {
                GameData.SavePlayerId((string)account["player_id"]!);
                GameData.PlayerInfo.MagicPower = -1;
                NetManager.Instance.SaveData();
                GameData.PlayerInfo.MagicPower = 0;
            }, null);
            game.Run(0.5);
        }
        Loading.isNet = true;
        Loading.weChatCode = "code";
        LevelManager.Instance.BackLoad();
        game.Run(0.2);
        game.RunUntil(() => IsInMain(game), 10);
        Assert.Equal(('w', gold), (GameData.PlayerInfo.PlayerId[0], GameData.PlayerInfo.Gold));
        game.ClaimError(hasCopy ? "读取服务器存档数据错误" : "服务器没有存档数据");
    }

    /// <summary>A platform that refuses some logins before it lets the player in.</summary>
    sealed class Stubborn(int failures) : DesktopHost, IHost
    {
        void IHost.Login(Action<string> success, Action fail)
        {
            if (failures-- > 0) fail(); else success("late");
        }
    }
}
