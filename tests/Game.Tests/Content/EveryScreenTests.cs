using SkiaSharp;

namespace Shanmen.Game.Tests;

public class EveryScreenTests
{
    public static TheoryData<string> PagesOfTheGallery => [.. Pages.Names(TestGame.Content)];

    /// <summary>A picture that isn't there is found only when it is drawn.</summary>
    [Theory, MemberData(nameof(PagesOfTheGallery))]
    public void OpensAndIsDrawnWithoutAnError(string page)
    {
        // Small images are quick to draw.
        const float Scale = 0.25f;
        using var app = Pages.Show(TestGame.Content, page);
        var size = SceneTree.PageSize * Scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y, SKImageInfo.PlatformColorType));
        using var painter = new Painter { IsExact = true };
        painter.DrawPage(surface.Canvas, app.Scene.Root, Scale);
        Assert.True(app.Log.Errors.Count == 0, string.Join('\n', app.Log.Errors.Distinct()));
        // One that its layout enlarges would shrink with its first press or hiding. A swelling one is a tenth larger at most.
        Assert.DoesNotContain(app.Scene.Root.All<ButtonAnim>(), static button => button.Node.Scale.X > 1.1f);
    }
}
