using Shanmen.Engine;
using Shanmen.Game;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>
/// A school with eight workshops and three heroes marches on by itself after a retreat: new enemies, bosses and places
/// come faster than ever in the first hours.
/// </summary>
static class PlayBench
{
    const int Seconds = 600, Loading = 10;

    /// <summary>What the built program takes of the machine, in real time.</summary>
    public static IEnumerable<Figure> TenMinutes()
    {
        var folder = Directory.CreateTempSubdirectory("shanmen-play").FullName;
        using (new App(GameStart.LoadContent(), new AppOptions { Seed = 1, SaveFolder = folder }))
        {
            School.Found();
            GameData.SaveDataImmediate(isAsync: false);
        }
        using var game = GameProgram.Start("--save", folder);
        try
        {
            var megabytes = new double[Seconds];
            var loaded = TimeSpan.Zero;
            for (var second = 0; second < Seconds; second++)
            {
                if (game.WaitForExit(1000)) throw new InvalidOperationException("the game has ended");
                game.Refresh();
                megabytes[second] = game.WorkingSet64 / (double)(1 << 20);
                if (second < Loading) loaded = game.TotalProcessorTime;
            }
            yield return new("play.processor", (game.TotalProcessorTime - loaded).TotalSeconds / (Seconds - Loading), "cores", "≤ 0.333");
            yield return new("play.memory", megabytes[^60..].Max(), "MB", "≤ 350");
            yield return new("play.memory.highest", megabytes.Max(), "MB", "");
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
            Directory.Delete(folder, true);
        }
    }

    /// <summary>The same ten minutes without drawing, as the tests play them.</summary>
    public static IEnumerable<Figure> Simulated()
    {
        using var app = GameStart.Start(GameStart.LoadContent(), new AppOptions { Seed = 1 }, GameStart.Main);
        School.Found();
        var milliseconds = Measure.Times(Seconds * 30, () => app.Step(1 / 30.0)).Sum();
        yield return new("simulated.speed", Seconds * 1000 / milliseconds, "×", "≥ 100");
    }
}
