namespace Shanmen.Engine;

/// <summary>One running game: everything that changes hangs on it, so many can run side by side.</summary>
public sealed class App
{
    const double LongestStep = 1 / 20.0;

    /// <summary>Real seconds stepped since the start.</summary>
    public double RealTime { get; private set; }

    /// <summary>Moves time on; long spans are cut into short steps.</summary>
    public void Step(double seconds)
    {
        while (seconds > 0)
        {
            var part = Math.Min(seconds, LongestStep);
            RealTime += part;
            seconds -= part;
        }
    }
}
