/*
 * Paints figures and effects as eight moments each. DrawFigure asks for the image of each pose
 * directly and needs no running app, while DrawEffect starts an app with a fixed seed, plays the
 * effect in a scene and steps time between the cells.
 */
using System.Numerics;
using SkiaSharp;

namespace Shanmen.Gallery;

/// <summary>What moves, as moments side by side.</summary>
static class Strips
{
    /// <summary>A row of eight moments for each clip of the figure.</summary>
    public static void DrawFigure(Content content, string name)
    {
        const int Moments = 8;
        var figures = Figures.Of(content);
        var figure = figures.Find(name)!;
        // A figure without bones gets no picture at all.
        if (figure.Bones.Count == 0) return;
        var clips = figures.ClipsOf(figure).All;
        var cell = figure.Size * figure.Scale * 1.7f;
        Output.Picture("figure-" + name, new Vector2(cell.X * Moments, cell.Y * clips.Count), painter =>
        {
            painter.Canvas.Clear(new SKColor(0xEF, 0xE0, 0xC0));
            var row = 0;
            foreach (var clip in clips)
            {
                for (var i = 0; i < Moments; i++)
                {
                    // A looping clip is divided by 8, as its end would repeat the first pose;
                    // others by 7, so that the last cell shows the end. With 56 poses a loop shows
                    // 0, 7 to 49, another clip 0, 8 to 56.
                    var frame = (int)(clip.Length * Figures.PosesPerSecond * i / (Moments - (clip.Loops ? 0 : 1)));
                    figures.Image(new(figure, clip, frame, figure.Scale, Color.White))
                        .Draw(painter.Canvas, cell.X * (i + 0.5f), cell.Y * (row + 0.88f));
                }
                row++;
            }
        });
    }

    /// <summary>An effect in eight moments, between an attacker and who is hit.</summary>
    public static void DrawEffect(Content content, string name)
    {
        const int Moments = 8;
        var cell = new Vector2(400, 400);
        using var app = new App(content, new AppOptions { Seed = 1 });
        var scene = Layouts.Of(content).Make(app.Scene, "EffectField", app.Scene.Root);
        var effect = scene.Add("effect").Add<Effect>();
        effect.Under = scene.Child("under");
        effect.Play = name;
        // Switched off and on again once Under and Play are set, so that the effect becomes active
        // with both in place.
        effect.Node.Active = false;
        effect.Node.Active = true;
        Output.Picture("effect-" + name, cell with { X = cell.X * Moments / 2, Y = cell.Y * 2 }, painter =>
        {
            for (var i = 0; i < Moments; i++)
            {
                // The first step is half as long, which puts each picture in the middle of its
                // eighth: an effect of 1.6 seconds is seen at 0.1, 0.3 and so on to 1.5.
                app.Step(effect.Length * (i == 0 ? 0.5 : 1) / Moments);
                var corner = new Vector2(i % 4, i / 4) * cell;
                painter.Canvas.Save();
                painter.Canvas.ClipRect(SKRect.Create(corner.X, corner.Y, cell.X, cell.Y));
                // Places the page so that its centre falls 120 below the middle of the cell, at
                // (200, 320) within it.
                painter.DrawPage(painter.Canvas, app.Scene.Root, 1, corner + cell / 2 - SceneTree.PageSize / 2 + new Vector2(0, 120));
                painter.Canvas.Restore();
            }
        });
        Output.ExpectNoErrors(app);
    }
}
