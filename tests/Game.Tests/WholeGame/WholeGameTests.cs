using Shanmen.Game.Balance;
using Shanmen.Game.Soldiers;
using static System.FormattableString;

namespace Shanmen.Game.Tests;

/// <summary>The game as a new player lives it, from the loading scene on. Now and then it is killed, and he starts it again.</summary>
public sealed class WholeGameTests(ITestOutputHelper output) : TestsOnDisk
{
    static PlayerInfo Player => GameData.PlayerInfo;

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void TheFirstHalfHourNeverStandsStill(int seed)
    {
        using var life = new Life(folder, seed, minutesBetweenKills: 4.5);
        life.Play(minutes: 30);
        // A restart in a boss fight loses that fight: his time runs while the workshops fill.
        Assert.InRange(life.Newcomer.Passed[9], 6, 16);
        Assert.InRange(Player.MaxLevel, 17, 30);
        foreach (var (before, next) in life.Sessions.Zip(life.Sessions.Skip(1).SkipLast(1)))
            Assert.False(before.AtLast.IsWellAbove(next.Settled), $"Of {before.AtLast} only {next.Settled} came back after a restart.");
    }

    /// <summary>A long first evening, then a few minutes on each day until the arena's first season is over.</summary>
    [Fact]
    public void TheFirstDaysBringEveryTutorialAndSomethingOfEveryModule()
    {
        using var life = new Life(folder, seed: 1, minutesBetweenKills: 20);
        var hands = life.Newcomer.Hands;
        life.PlaySitting();
        for (var day = 0; day <= ArenaLadder.Stages[0].Days; day++)
        {
            life.Leave(days: 1);
            life.Play(minutes: 10);
        }

        Assert.Empty(TestGame.AllTutorials.Except(Player.GuideTypes));
        // Tutorials give a little of most things, so each goal asks for more than that.
        var end = Evening.Now(life.Newcomer.Calendar);
        Dictionary<string, bool> goals = new()
        {
            ["a retreat"] = life.Newcomer.Retreats > 0,
            ["a cleared dungeon"] = end.Dungeons > 0,
            ["a season's reward"] = hands.HasAnswered<UIDanPanel>(),
            ["earnings of time away"] = hands.HasAnswered<UIOffLineRewardPop>(),
            ["heroes and their levels"] = end is { Heroes: > 3, HeroLevel: > 15 },
            ["a bond"] = end.Bonds > 0,
            ["stars and levels of gear"] = end is { Stars: > 1.5, GearLevel: > 3 },
            ["a faster machine"] = end.Machines > 1,
            ["manuals"] = Manual.All.Sum(static manual => manual.Level) > 10,
            ["a treasure's level"] = TreasureCtro.TreasureData.TreasureInfo.Values.Sum(static treasure => treasure.Level)
                > UITreasureUpPop.LastFreeLevel + TreasureCtro.TreasureData.TreasureInfo.Count,
            ["skins"] = Player.soldierBodyList.Count > 1,
            ["gifts for signing in"] = Player.signInDay > 1,
            ["achievements"] = Achievement.All.Any(static achievement => achievement.StagesClaimed > 0),
            ["the map's bounties"] = StaticData.Rows<WorldStage>().Count(GameData.IsReceived) > 1,
            ["the pavilion's free draws"] = Player.LastNormalHeroTime > 0 && Player.LastNormalEquipTime > 0,
        };
        Assert.Empty(goals.Where(static goal => !goal.Value).Select(static goal => goal.Key));
        CompareWithSimulator(life.Newcomer, levels: [10, 20, 40]);
    }

    [Fact]
    public void TheLastLevelFallsAboutWhenTheSimulatorSays()
    {
        Suite.SkipUnlessLong();
        using var life = new Life(folder, seed: 1, minutesBetweenKills: 60);
        var calendar = life.Newcomer.Calendar;
        while (Player.MaxLevel < Levels.Count)
        {
            Assert.True(calendar.Day <= Playthrough.LastDay, $"He has got no further than level {Player.MaxLevel}.");
            life.PlaySitting();
            life.Leave();
        }
        output.WriteLine($"{Evening.Now(calendar)}");
        CompareWithSimulator(life.Newcomer, levels: [10, 30, 50, 100, 150, 200, 250, 300]);
    }

    /// <summary>With the mean of a few of its games, as luck alone moves a single one by a quarter.</summary>
    void CompareWithSimulator(Newcomer newcomer, int[] levels)
    {
        var simulated = Enumerable.Range(1, 4).Select(seed => Playthrough.Of(TestGame.Content, seed, levels[^1] + 1).Milestones).ToList();
        var times = levels.Select(level =>
            (Level: level, Real: newcomer.Passed[level - 1], Minutes: simulated.Average(game => game[level - 1].Minutes))).ToList();
        foreach (var (level, real, minutes) in times) output.WriteLine(Invariant($"Level {level}: {real:0} min, simulated {minutes:0}"));
        foreach (var (visit, seconds) in newcomer.TimeSpent) output.WriteLine(Invariant($"{visit}: {seconds / 60:0} min"));
        Assert.All(times, static time => Assert.InRange(time.Real / time.Minutes, 0.6, 1.6));
    }
}
