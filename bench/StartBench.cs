/*
 * Launches the built program five times for each scene and takes the median of the seconds until
 * it prints that scene's name.
 */
using System.Diagnostics;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>From the start of the built program to its first picture and to the battle, on a window that nobody sees.</summary>
static class StartBench
{
    const int Runs = 5;

    public static IEnumerable<Figure> Run()
    {
        yield return new("start.first-picture", SecondsUntil(GameStart.Loading), "s", "≤ 0.5");
        yield return new("start.battle", SecondsUntil(GameStart.Main), "s", "≤ 3");
    }

    static double SecondsUntil(string scene)
    {
        // All five runs share this save folder, so only the first finds it empty.
        var folder = Directory.CreateTempSubdirectory("shanmen-start").FullName;
        var times = new List<double>();
        for (var i = 0; i < Runs; i++)
        {
            var before = Stopwatch.GetTimestamp();
            using var process = GameProgram.Start("--save", folder, "--until", scene);
            // Blocks until the program writes a line; if it ends without one, null comes back and
            // this throws too.
            if (process.StandardOutput.ReadLine() != scene) throw new InvalidOperationException("the game doesn't start");
            times.Add(Stopwatch.GetElapsedTime(before).TotalSeconds);
            process.WaitForExit();
        }
        Directory.Delete(folder, true);
        times.Sort();
        // The middle of the sorted times, index 2 of 5, so one slow run doesn't count.
        return times[Runs / 2];
    }
}
