namespace Shanmen.Game.Tests;

/// <summary>A test game fails by itself on a logged error, and on a record with a negative amount or an unknown id.</summary>
public sealed class RandomPlayTests : TestsOnDisk
{
    const int ActsOfARound = 60;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Suite.IsLong ? 16 : 4)];

    /// <param name="isUntaught">All tutorials but the first are still to come.</param>
    TestGame Rich(bool isUntaught = false) => new(folder, player: player =>
    {
        MidGame.Fill(player);
        GameData.SavePlayerId("259918");
        GameData.Diamond = 50_000;
        if (isUntaught) player.GuideTypes = [GuideType.StartGameGuide];
    })
    { PaysTimeAway = true };

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NoTapKillMidnightOrLostServerBreaksAnything(int seed)
    {
        using var game = Rich(isUntaught: seed % 2 == 0);
        var wanderer = new Wanderer(game, seed);
        var fate = new Random(seed);
        for (var round = 0; round < (Suite.IsLong ? 100 : 20); round++)
        {
            Wander(game, wanderer, ActsOfARound);
            switch (fate.Next(5))
            {
                case 0: game.KillAndRestart(); break;
                case 1: game.App.RegainFocus(TimeUtil.Day); break;
                case 2: LoseServer(game, wanderer); break;
                case 3: wanderer.GoHome(); break;
            }
        }
        wanderer.GoHome();
        TestContext.Current.TestOutputHelper!.WriteLine($"{wanderer.Seen.Count} screens seen");
    }

    /// <summary>
    /// From new players and schools of all ages, with what tutorials teach still to come. Wherever he has got himself into, each
    /// module that is open can be reached, and the battle again.
    /// </summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void RoughPlayLeadsToNoDeadEnd(int seed)
    {
        using var game = AnyUntaught(seed);
        var wanderer = new Wanderer(game, seed) { IsRough = true };
        var fate = new Random(seed);
        for (var round = 0; round < (Suite.IsLong ? 30 : 6); round++)
        {
            Wander(game, wanderer, ActsOfARound);
            switch (fate.Next(4))
            {
                case 0: game.KillAndRestart(); break;
                case 1: game.App.RegainFocus(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) - fate.Next(20)); break;
            }
            if (fate.Next(3) == 0) wanderer.GoRound();
        }
        wanderer.GoRound();
    }

    /// <summary>One of the saves of earlier versions, a rich school, or a new player.</summary>
    TestGame AnyUntaught(int seed)
    {
        string[] saves = [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "WholeGame", "Saves")).Order()];
        var choice = seed % (saves.Length + 2);
        if (choice == saves.Length) return Rich(isUntaught: true);
        if (choice > saves.Length) return new(folder, seed, player: static _ => { }) { PaysTimeAway = true };
        File.Copy(saves[choice], Path.Combine(folder, "PersistentInfo.json"));
        return new(folder, seed, player: Forget) { PaysTimeAway = true };

        // Whoever is on a journey knows how.
        static void Forget(PlayerInfo player) =>
            player.GuideTypes = DungeonRun.IsOn ? [GuideType.StartGameGuide, GuideType.UnlockRishGuide] : [GuideType.StartGameGuide];
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NothingFollowsAPlayerToAnotherPage(int seed)
    {
        using var game = Rich();
        Wander(game, new(game, seed) { Haste = 100 }, (Suite.IsLong ? 50 : 3) * ActsOfARound);
    }

    [Fact]
    public void NothingPilesUp()
    {
        using var game = Rich();
        // Logging in loads the scene anew, which would clear away what has piled up.
        var wanderer = new Wanderer(game, seed: 99, avoided: "weichatBtn");
        var sizes = new List<(int Screens, int Timers, int Listeners, int Nodes)>();
        for (var half = 0; half < 2; half++)
        {
            Wander(game, wanderer, (Suite.IsLong ? 100 : 15) * ActsOfARound);
            wanderer.GoHome();
            game.Run(10);
            sizes.Add((UIManager.Instance.AllUIs.Count, game.App.Timers.Count, EventSystem.Count, Count(game.App.Scene.Root)));
        }
        // A screen that is shown for the first time stays, with what belongs to it; soldiers come and go with their timers.
        // There are fewer screens where he has found the way into a new scene.
        var newScreens = Math.Max(0, sizes[1].Screens - sizes[0].Screens);
        Assert.InRange(sizes[1].Timers, 0, sizes[0].Timers + 40);
        Assert.InRange(sizes[1].Listeners, 0, sizes[0].Listeners + 10 + 3 * newScreens);
        Assert.InRange(sizes[1].Nodes, 0, 1.2 * sizes[0].Nodes + 300 * newScreens);
        Assert.All(game.App.Scene.Root.All<Button>(), static button => Assert.True(button.Listeners <= 5, $"{button.Node}"));

        static int Count(Node node) => 1 + node.Children.Sum(Count);
    }

    static void Wander(TestGame game, Wanderer wanderer, int acts)
    {
        for (var act = 0; act < acts; act++) wanderer.Act();
    }

    static void LoseServer(TestGame game, Wanderer wanderer)
    {
        game.Network.Refuses = true;
        Wander(game, wanderer, 15);
        game.Network.Refuses = false;
        game.Run(6);
        game.Tolerate("HTTP 502", "获取时间失败", "获取组队信息失败", "获取对手失败",
            "更新排名失败", "发起排名对调失败", "获取排名失败", "更新名字", "获取战斗日志失败");
    }
}
