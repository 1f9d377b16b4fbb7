/*
 * Draws a figure on a real page and reads two pixels: the page's middle, where the square stands,
 * and a place a hundred to the right, where its hop ends. The constructor writes clips and
 * drawings into a temporary folder, starts an App on it and gives one figure the red square. Frame
 * takes a new Painter each time and does not step the app, so frames drawn in a row show the same
 * moment.
 */
using SkiaSharp;
using Xunit;

namespace Shanmen.Engine.Tests;

/// <summary>A square of twenty pixels around its feet, which hops a hundred to the right.</summary>
public sealed class FigureTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("shanmen-figures");
    readonly App app;
    readonly Figure figure;

    public FigureTests()
    {
        var figures = folder.CreateSubdirectory("figures").FullName;
        // Hop reaches 100 after half a second, so a step of 1 brings it to its end. Sway climbs to
        // 9 at 0.2 and is back at 0 at 0.4.
        File.WriteAllText(Path.Combine(figures, "square.clips"), "Stand 1 loop\nHop 1 once\n  body.x 0:0 0.5:100\nSway 0.4 loop\n  body.x 0:0 0.2:9 0.4:0");
        foreach (var color in (string[])["red", "blue"])
            File.WriteAllText(Path.Combine(figures, color + ".svg"), $"""
                <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 20" data-origin="10 10" data-scale="1" data-clips="square">
                  <g id="body" data-pivot="10 10"><rect width="20" height="20" fill="{color}"/></g>
                </svg>
                """);
        foreach (var (name, place) in (ReadOnlySpan<(string, string)>)[("masked", ""), ("cloaked", "data-behind='all'")])
            File.WriteAllText(Path.Combine(figures, name + ".svg"), $"""
                <svg xmlns="http://www.w3.org/2000/svg" data-like="red">
                  <g id="body" {place}><rect width="20" height="20" fill="lime"/></g>
                </svg>
                """);
        File.WriteAllText(Path.Combine(figures, "bare.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" data-like="red"><g id="body" data-instead="true"/></svg>
            """);
        app = new App(new Content(folder.FullName));
        figure = app.Scene.Root.Add("figure").Add<Figure>();
        figure.Drawing = "red";
    }

    [Fact]
    public void WhileItsPoseIsDrawnElsewhereItNeitherVanishesNorStaysBehind()
    {
        Assert.Equal(SKColors.Red, Frame().AtHome);
        figure.Play("Hop");
        app.Step(1);
        var frames = Enumerable.Range(0, 4).Select(_ => Frame()).ToList();
        // Exactly one of the two pixels may be red: both would be a pose left behind, neither a
        // figure that vanished.
        Assert.All(frames, frame => Assert.True(frame.AtHome == SKColors.Red != (frame.Away == SKColors.Red)));
        Assert.Equal(SKColors.Red, frames[^1].Away);
    }

    /// <summary>
    /// The lime prop covers the red square unless data-behind puts it at the back. With
    /// data-instead an empty group replaces the square, and the black page shows.
    /// </summary>
    [Theory]
    [InlineData("masked", "#00FF00")]
    [InlineData("cloaked", "#FF0000")]
    [InlineData("bare", "#000000")]
    public void AFigureLikeAnotherCarriesItsPropBeforeBehindOrInPlaceOfItsShapes(string drawing, string seen)
    {
        figure.Drawing = drawing;
        Assert.Equal(SKColor.Parse(seen), Frame().AtHome);
    }

    [Fact]
    public void NoPoseOfAnotherDrawingOrOfAnEarlierLifeStandsIn()
    {
        // Leaves a drawn red pose that could wrongly stand in for the blue one.
        Frame();
        figure.Drawing = "blue";
        Assert.Equal(SKColors.Blue, Frame().AtHome);
        figure.Play("Hop");
        app.Step(1);
        // Switched off and on, the figure has to show the end of its hop in the very first frame.
        figure.Node.Active = false;
        figure.Node.Active = true;
        Assert.Equal(SKColors.Blue, Frame().Away);
    }

    [Fact]
    public void ATintDarkensItAndAFlashLightsItUp()
    {
        figure.Tint = new Color(128, 128, 128);
        Assert.Equal((new SKColor(128, 0, 0), SKColors.Black), Frame());
        figure.Flash();
        var lit = Frame().AtHome;
        Assert.True(lit.Red > 160 && lit.Green > 2 * lit.Blue, $"{lit} is no warm light.");
    }

    [Fact]
    public void OnItsWayBackItLooksAsOnItsWayThere()
    {
        figure.Play("Sway");
        var poses = new List<Pose?>();
        // The steps add up to 0.075, 0.125 and 0.375 seconds: two poses before the turn at 0.2,
        // one after it.
        foreach (var seconds in (double[])[0.075, 0.05, 0.25])
        {
            app.Step(seconds);
            poses.Add(figure.PoseAt(1));
        }
        Assert.Equal(poses[0], poses[2]);
        Assert.NotEqual(poses[0], poses[1]);
    }

    (SKColor AtHome, SKColor Away) Frame()
    {
        using var page = new SKBitmap(750, 1334);
        using var canvas = new SKCanvas(page);
        using var painter = new Painter();
        canvas.Clear(SKColors.Black);
        painter.DrawPage(canvas, app.Scene.Root, 1);
        return (page.GetPixel(375, 667), page.GetPixel(475, 667));
    }

    public void Dispose()
    {
        app.Dispose();
        folder.Delete(true);
    }
}
