using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>The game as a new player lives it, from the loading scene on. Now and then it is killed, and he begins again.</summary>
public sealed class FirstHoursTests(ITestOutputHelper output) : TestsOnDisk
{
    const double Frame = 1 / 30.0;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TheFirstHalfHourNeverStandsStill(int seed)
    {
        var minutes = Play(0.5, seed, shortest: 130, longest: 420);
        // A restart in a boss fight loses that fight: his time runs while the workshops fill.
        Assert.InRange(minutes[10], 6, 16);
        // He leaves the store's gifts alone, with which he would be past level 20.
        Assert.True(minutes.ContainsKey(16), "Level 16 wasn't beaten in half an hour.");
    }

    /// <summary>Holds the simulator's battle against the real one. The player is given what the simulated one found in forge and store.</summary>
    [Fact]
    public void TheSimulatorKeepsTheGamesPace()
    {
        Assert.SkipUnless(Environment.GetEnvironmentVariable("SHANMEN_LONG") == "1", "Only with --long.");
        var simulated = Playthrough.Of(TestGame.Content, seed: 1, until: 41, [.. Belongings.LeftAlone]).Milestones;
        var minutes = Play(2, seed: 1, shortest: 1800, longest: 2400, Belongings.UpTo(41));
        foreach (var level in (int[])[10, 19, 29])
            Assert.InRange(minutes[level] / simulated[level - 1].Minutes, 0.6, 1.5);
    }

    /// <summary>Plays for so many hours, in sessions between two lengths in seconds. Answers after how many minutes each level was beaten.</summary>
    Dictionary<int, double> Play(double hours, int seed, double shortest, double longest, Dictionary<int, (string, string)[]>? belongings = null)
    {
        using var game = new TestGame(folder, seed, "Load", developer: belongings is not null, player: static _ => { });
        var (beaten, random, played) = (new Dictionary<int, double>(), new Random(seed), 0.0);
        Overseer? before = null;
        while (played < hours * 3600)
        {
            if (before is not null)
            {
                game.KillAndRestart();
                Assert.True(Overseer.Achievements.Now.Has(before.Safe), $"{before.Safe} was lost: {Overseer.Achievements.Now}.");
            }
            var (newcomer, overseer) = (new Newcomer(game, belongings), game.App.Scene.Root.Add("Overseer").Add<Overseer>());
            for (var end = shortest + random.NextDouble() * (longest - shortest); game.App.Clock.Time < end;)
            {
                game.Run(Frame);
                newcomer.Play();
                if (GameData.PlayerInfo.MaxLevel is > 1 and var level && beaten.TryAdd(level - 1, (played + game.App.Clock.Time) / 60))
                    output.WriteLine(string.Create(System.Globalization.CultureInfo.InvariantCulture,
                        $"{level - 1,3} {beaten[level - 1],6:0.0} min, grades {string.Join(' ', GameData.PlayerInfo.SoldierList.Values.Select(static soldier => soldier.Grade))}"));
            }
            played += game.App.Clock.Time;
            Assert.Empty(overseer.Faults);
            if (before is not null) Assert.False(before.AtLast.IsWellAbove(overseer.Settled), $"Of {before.AtLast} only {overseer.Settled} came back after a restart.");
            before = overseer;
        }
        return beaten;
    }
}
