using System.Collections.Concurrent;
using System.Reflection;
using Shanmen.Tests;
using Xunit.v3;

[assembly: Watchdog]

namespace Shanmen.Tests;

/// <summary>
/// Ends the run when a test hangs, and names it. A thread can't be stopped from outside, so the whole program has to go; the
/// other tests have long told their results by then.
/// </summary>
sealed class WatchdogAttribute : BeforeAfterTestAttribute
{
    readonly ConcurrentDictionary<IXunitTest, Timer> alarms = new();

    /// <summary>Some twenty times what the slowest test takes, as a build machine may be slow and busy.</summary>
    public static TimeSpan Limit => TimeSpan.FromMinutes(Suite.IsLong ? 120 : 15);

    public override void Before(MethodInfo methodUnderTest, IXunitTest test) =>
        alarms[test] = new Timer(_ => GiveUp(test), null, Limit, Timeout.InfiniteTimeSpan);

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (alarms.TryRemove(test, out var alarm)) alarm.Dispose();
    }

    static void GiveUp(IXunitTest test)
    {
        Console.Error.WriteLine($"    {test.TestDisplayName} [FAIL]\n      It hangs: no end after {Limit.TotalMinutes} minutes.");
        Environment.Exit(1);
    }
}
