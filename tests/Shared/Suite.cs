using Xunit;

namespace Shanmen.Tests;

/// <summary>How thorough this run of the tests is.</summary>
static class Suite
{
    /// <summary>It was started with <c>--long</c>.</summary>
    public static bool IsLong => Environment.GetEnvironmentVariable("SHANMEN_LONG") == "1";

    public static void SkipUnlessLong() => Assert.SkipUnless(IsLong, "Only with --long.");
}
