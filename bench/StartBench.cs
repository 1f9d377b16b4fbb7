using System.Diagnostics;

namespace Shanmen.Bench;

/// <summary>From the start of the built program to its first picture, on a window that nobody sees.</summary>
static class StartBench
{
    public static IEnumerable<Figure> Run()
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Shanmen.Game" + (OperatingSystem.IsWindows() ? ".exe" : ""));
        var times = new List<double>();
        for (var i = 0; i < 5; i++)
        {
            var start = new ProcessStartInfo(program, "--first-picture") { RedirectStandardError = true };
            start.Environment["SDL_VIDEO_DRIVER"] = "dummy";
            var before = Stopwatch.GetTimestamp();
            using var process = Process.Start(start)!;
            process.StandardError.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0) throw new InvalidOperationException("the game doesn't start");
            times.Add(Stopwatch.GetElapsedTime(before).TotalSeconds);
        }
        times.Sort();
        yield return new("start.first-picture", times[2], "s", "≤ 0.5");
    }
}
