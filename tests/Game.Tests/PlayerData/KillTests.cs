using System.Diagnostics;
using System.Globalization;

namespace Shanmen.Game.Tests;

/// <summary>A game in a process of its own that changes its record in every step, as fast as it can, until somebody ends it.</summary>
static class KilledGame
{
    /// <summary>Moved between two purses in every step, never lost or doubled.</summary>
    public const int Treasure = 1_000_000;

    const double Frame = 1 / 30.0;

    public static int Play(string folder)
    {
        using var app = new App(TestGame.Content, new AppOptions { SaveFolder = folder, Seed = 1 });
        // A game that goes on finds what an earlier one has left.
        if (GameData.Diamond + GameData.Medal == 0) GameData.AddDiamond(Treasure);
        while (true)
        {
            app.Step(Frame);
            var moved = app.Random.Next(1, 1000);
            if (GameData.UseDiamond(moved)) GameData.AddMedal(moved, "");
            else if (GameData.UseMedal(GameData.Medal, "")) GameData.AddDiamond(Treasure - GameData.Diamond);
            GameData.AddGold(1);
            // Whoever waits for the end reads here how far the game had come.
            Console.WriteLine(GameData.PlayerInfo.Gold);
        }
    }

    public static double Seconds(string steps) => (double.Parse(steps, CultureInfo.InvariantCulture) - 1000) * Frame;
}

public class KillTests
{
    static readonly int Kills = Environment.GetEnvironmentVariable("SHANMEN_LONG") == "1" ? 200 : 30;

    /// <summary>What remains of a game whose process ends at any moment: the last seconds may be missing, nothing else.</summary>
    [Fact]
    public async System.Threading.Tasks.Task AKilledGameLosesSecondsAndNothingElse()
    {
        var random = new Random(1);
        var delays = Enumerable.Range(0, Kills).Select(_ => random.Next(300)).ToArray();
        await Parallel.ForAsync(0, Kills, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, async (i, _) =>
        {
            var folder = Directory.CreateTempSubdirectory("shanmen-kill").FullName;
            try { Check(folder, await KillAfter(folder, delays[i])); }
            finally { Directory.Delete(folder, true); }
        });
    }

    /// <summary>Seconds that the game had been played when it ended.</summary>
    static async Task<double> KillAfter(string folder, int milliseconds)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["--play-until-killed", folder]) { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        // The first line tells that it plays.
        var last = await game.StandardOutput.ReadLineAsync();
        var lines = game.StandardOutput.ReadToEndAsync();
        await System.Threading.Tasks.Task.Delay(milliseconds);
        game.Kill();
        var whole = (await lines).Split('\n')[..^1];
        return KilledGame.Seconds(whole.LastOrDefault(last!));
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
