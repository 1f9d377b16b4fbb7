using System.Diagnostics;
using System.Globalization;

namespace Shanmen.Game.Tests;

/// <summary>A game in a process of its own that changes its record in every step until somebody ends it.</summary>
static class KilledGame
{
    /// <summary>Moved between two purses in every step, never lost or doubled.</summary>
    public const int Treasure = 1_000_000;

    const double Frame = 1 / 30.0;

    /// <summary>Fast, it waits for its files and for nothing else, so that most kills hit a file being written.</summary>
    public static int Play(string folder, bool fast)
    {
        using var app = new App(TestGame.Content, new AppOptions { SaveFolder = folder, Seed = fast ? 1 : null });
        // A game that goes on finds what an earlier one has left.
        if (GameData.Diamond + GameData.Medal == 0) GameData.AddDiamond(Treasure);
        while (true)
        {
            app.Step(Frame);
            var moved = app.Random.Next(1, 1000);
            // All of it back again when the first purse is empty.
            if (!GameData.IsHaveDiamond(moved)) moved = -GameData.Medal;
            GameData.AddDiamond(-moved);
            GameData.AddMedal(moved, "");
            GameData.AddGold(1);
            // Whoever waits for the end reads here how far the game had come.
            Console.WriteLine(GameData.PlayerInfo.Gold);
            if (!fast) Thread.Sleep(TimeSpan.FromSeconds(Frame));
        }
    }

    public static double Seconds(string steps) => (double.Parse(steps, CultureInfo.InvariantCulture) - 1000) * Frame;
}

public class KillTests
{
    /// <summary>What remains of a game whose process ends at any moment: the last seconds may be missing, nothing else.</summary>
    [Fact]
    public async System.Threading.Tasks.Task AKilledGameLosesSecondsAndNothingElse()
    {
        var random = new Random(1);
        var kills = Enumerable.Range(0, Suite.IsLong ? 160 : 30).Select(_ => (Fast: true, After: random.Next(300))).ToList();
        if (Suite.IsLong) kills.AddRange(Enumerable.Range(0, 40).Select(_ => (false, random.Next(15000))));
        await Parallel.ForEachAsync(kills, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, async (kill, _) =>
        {
            var folder = Directory.CreateTempSubdirectory("shanmen-kill").FullName;
            try { Check(folder, await KillAfter(folder, kill.Fast, kill.After)); }
            finally { Directory.Delete(folder, true); }
        });
    }

    /// <summary>Seconds that the game had been played when it ended.</summary>
    static async Task<double> KillAfter(string folder, bool fast, int milliseconds)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["--play-until-killed", folder, fast ? "fast" : "as played"])
        {
            RedirectStandardOutput = true,
            // Left running, it would keep the output of the tests open, and with it whoever waits for their end.
            RedirectStandardError = true,
        };
        using var game = Process.Start(start)!;
        // The first line tells that it plays.
        var first = await game.StandardOutput.ReadLineAsync();
        var lines = game.StandardOutput.ReadToEndAsync();
        await System.Threading.Tasks.Task.Delay(milliseconds);
        game.Kill();
        // The last line may be cut.
        return KilledGame.Seconds((await lines).Split('\n')[..^1].LastOrDefault(first!));
    }

    static void Check(string folder, double played)
    {
        using var app = new App(TestGame.Content, new AppOptions { SaveFolder = folder, Seed = 1 });
        var saved = KilledGame.Seconds(GameData.PlayerInfo.Gold);
        Assert.InRange(played - saved, 0, 7);
        if (saved > 0) Assert.Equal(KilledGame.Treasure, GameData.Diamond + GameData.Medal);
        Assert.DoesNotContain(app.Log.Lines, line => line.StartsWith('!'));
    }
}
