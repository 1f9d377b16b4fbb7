using static System.FormattableString;

namespace Shanmen.Game.Balance;

/// <summary>Prints how games went.</summary>
static class Report
{
    public static void Levels(Playthrough play)
    {
        Console.WriteLine("level  day  minutes  kill s  boss s  2 h away  soldier grades");
        foreach (var row in play.Milestones.Where(row => row.Level <= 60 || row.Level % 10 == 0))
            Console.WriteLine(Invariant(
                $"{row.Level,5} {row.Day,4} {row.Minutes,8:0.0} {row.Kill,7:0.0} {row.Boss,7:0.0} {row.Away,5:0} min  ")
                + string.Join(' ', row.Grades));
    }

    public static void Days(Playthrough play)
    {
        Console.WriteLine("day  hours  level  retreats   medals  heroes  their level  bonds  gear stars  level  machines  treasures  "
            + "dungeons  arena");
        foreach (var day in play.Evenings)
            Console.WriteLine(Invariant($"{day.Day,3} {day.Hours,6:0.0} {day.Level,6} {day.Retreats,9} {day.Medals,8} {day.Heroes,7} ")
                + Invariant($"{day.HeroLevel,12:0} {day.Bonds,6} {day.Stars,11:0.0} {day.GearLevel,6:0} {day.Machines,9} ")
                + Invariant($"{day.TreasureLevel,10:0} {day.Dungeons,9}  {day.ArenaStage}/{day.Rank}"));
        var firstMedals = play.Player.Training.Began / 60;
        Console.WriteLine(Invariant($"First medals after {firstMedals:0} min, first retreat after {play.FirstRetreat:0}."));
        Console.WriteLine(Invariant($"In the first hour the next grade was at most {play.Player.LongestWait:0} s away, ")
            + Invariant($"and {play.Player.LongestIdle:0} s while no coin ticket could be bought."));
        Console.WriteLine($"Dungeons were finished at the levels {string.Join(", ", play.Journeys.ClearedAt)}.");
        Console.WriteLine($"{play.PassedWhileAway} levels were passed while he was away.");
        Console.WriteLine($"Ingots went into: {string.Join(", ", play.Player.Spent.Select(entry => $"{entry.Key} {entry.Value}"))}.");
    }

    /// <summary>What it costs to leave each pursuit out, and how far it carries alone.</summary>
    public static void Comparison(Content content)
    {
        var comparison = new Comparison(content);
        Console.WriteLine(Invariant($"With everything level {Balance.Comparison.Goal} takes {comparison.Minutes / 60:0.0} hours."));
        Console.WriteLine("pursuit    left out                 alone");
        foreach (var pursuit in Enum.GetValues<Pursuit>())
        {
            var (factor, level) = comparison.Without(pursuit);
            var without = Invariant($"{(level < Balance.Comparison.Goal ? ">" : "")}{factor * 100 - 100:+0;-0} % (level {level})");
            var alone = Balance.Comparison.Pillars.Contains(pursuit) ? $"level {comparison.LevelAlone(pursuit)}" : "";
            Console.WriteLine($"{pursuit,-10} {without,-24} {alone}");
        }
    }
}
