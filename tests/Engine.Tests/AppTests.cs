/*
 * Checks that the clock adds up the seconds given to Step, and that the log remembers an error its
 * writer could not take.
 */
using Xunit;

namespace Shanmen.Engine.Tests;

public class AppTests
{
    [Fact]
    public void TimeMovesOnlyBySteps()
    {
        var app = new App(new Content(""));
        app.Step(0.3);
        app.Step(1.2);
        Assert.Equal(1.5, app.Clock.RealTime, 6);
    }

    [Fact]
    public void AGameOutlivesTheTerminalThatItsLogGoesTo()
    {
        using var app = new App(new Content(""), new AppOptions { LogTo = new ClosedTerminal() });
        app.Log.Error("An accident");
        Assert.Equal(["An accident"], app.Log.Errors);
    }

    sealed class ClosedTerminal : StringWriter
    {
        /// <summary>
        /// Fails on the first line, as a closed terminal would.
        /// </summary>
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }
}
