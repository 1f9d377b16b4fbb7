/*
 * Checks how a field marked Node finds its label by id when a layout is made, and how faults in a
 * layout are told. Reads sits on the page and Badge in a part used by it; both want the id level,
 * so each must get the one in its own view.
 */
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
        // The part's own field must keep its own label, whatever the page around it calls level.
        Assert.All(page.All<Badge>(), badge => Assert.Equal("badge", badge.level.Text));
    }

    [Theory]
    [InlineData("IdOnlyInsidePart", "No Label has the id")]
    [InlineData("OwnAndPublishedId", "2 nodes have the id")]
    public void NoCandidateOrTwoAreAnError(string layout, string message)
    {
        // An id inside a part stays hidden from the page unless published; published beside an own
        // one, it makes two candidates.
        using var app = Start();
        Assert.Contains(message, Assert.Throws<LayoutException>(() => Layouts.Of(app.Content).Make(app.Scene, layout, null)).Message);
    }

    [Fact]
    public void InACheckoutTheFileItselfIsReadAndItsFaultToldWithTheLine()
    {
        var checkout = Directory.CreateTempSubdirectory("shanmen-layouts");
        try
        {
            var sources = checkout.CreateSubdirectory("tests/Engine.Tests/Layouts").FullName;
            File.WriteAllText(Path.Combine(sources, "Badge.xml"), "<Badge><Label id=\"level\" text=\"edited\"/></Badge>");
            File.WriteAllText(Path.Combine(sources, "Sign.xml"), "<Sign>\n  <Label tone=\"inkk\"/>\n</Sign>");
            // Declared inside the try, so the app is disposed before the folder is deleted.
            using var app = new App(new Content(checkout.CreateSubdirectory("content").FullName, typeof(LayoutTests).Assembly));
            var layouts = Layouts.Of(app.Content);
            // The text differs from the "badge" of the other tests, which proves that this file
            // was read.
            Assert.Equal("edited", layouts.Make(app.Scene, "Badge", null).Get<Badge>()!.level.Text);
            Assert.StartsWith("Sign.xml line 2: tone=\"inkk\"", Assert.Throws<LayoutException>(() => layouts.Get("Sign")).Message);
        }
        finally { checkout.Delete(recursive: true); }
    }

    static App Start() => new(new Content("", typeof(LayoutTests).Assembly));
}
