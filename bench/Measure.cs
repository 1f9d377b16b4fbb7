using System.Diagnostics;
using System.Globalization;

namespace Shanmen.Bench;

/// <summary>One figure with the value that it should reach.</summary>
readonly record struct Figure(string Name, double Value, string Unit, string Goal);

static class Measure
{
    /// <summary>Runs one measurement and prints its figures, parted by tabs.</summary>
    public static void Print(string name, Func<IEnumerable<Figure>> run)
    {
        try
        {
            foreach (var (figure, value, unit, goal) in run())
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{figure}\t{value:0.###}\t{unit}\t{goal}"));
        }
        catch (Exception failure) { Console.Error.WriteLine($"{name}: {failure.Message}"); }
    }

    /// <summary>Milliseconds of each call, sorted.</summary>
    public static double[] Times(int count, Action action)
    {
        var times = new double[count];
        for (var i = 0; i < count; i++)
        {
            var before = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
        }
        Array.Sort(times);
        return times;
    }

    /// <summary>The value below which this share of the sorted times lies.</summary>
    public static double At(this double[] sorted, double share) => sorted[(int)(share * (sorted.Length - 1))];
}
