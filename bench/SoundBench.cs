using System.Diagnostics;
using Shanmen.Engine;
using Shanmen.Game.Startup;

using Task = System.Threading.Tasks.Task;

namespace Shanmen.Bench;

/// <summary>All effects as they are rendered behind the start, then one piece of music as it is first asked for.</summary>
static class SoundBench
{
    public static IEnumerable<Figure> Run()
    {
        var store = SoundStore.Of(GameStart.LoadContent());
        yield return Seconds("sound.effects", "≤ 2", store.Prepare(Console.Error.WriteLine));
        yield return Seconds("sound.music", "≤ 1", store.Get("fight"));
    }

    static Figure Seconds(string name, string goal, Task task)
    {
        var begun = Stopwatch.GetTimestamp();
        task.Wait();
        return new(name, Stopwatch.GetElapsedTime(begun).TotalSeconds, "s", goal);
    }
}
