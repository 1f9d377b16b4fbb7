using Xunit;

namespace Shanmen.Engine.Tests;

public class LayoutTests
{
    sealed class Badge : Component
    {
        [Node] public Label level;
    }

    sealed class Reads : Component
    {
        [Node] public Label level;
    }

    [Theory]
    [InlineData("OwnIdBehindPart", "own")]
    [InlineData("OwnIdInsidePart", "own")]
    [InlineData("PublishedId", "published")]
    [InlineData("IdGivenToPart", "given")]
    public void AFieldTakesWhatItsLayoutCanSee(string layout, string text)
    {
        using var app = Start();
        var page = Layouts.Of(app.Content).Make(app.Scene, layout, null);
        Assert.Equal(text, page.Get<Reads>()!.level.Text);
        Assert.All(page.All<Badge>(), badge => Assert.Equal("badge", badge.level.Text));
    }

    [Theory]
    [InlineData("IdOnlyInsidePart", "No Label has the id")]
    [InlineData("OwnAndPublishedId", "2 nodes have the id")]
    public void NoCandidateOrTwoAreAnError(string layout, string message)
    {
        using var app = Start();
        Assert.Contains(message, Assert.Throws<LayoutException>(() => Layouts.Of(app.Content).Make(app.Scene, layout, null)).Message);
    }

    static App Start() => new(new Content("", typeof(LayoutTests).Assembly));
}
