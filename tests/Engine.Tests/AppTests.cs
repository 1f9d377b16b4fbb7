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
}
