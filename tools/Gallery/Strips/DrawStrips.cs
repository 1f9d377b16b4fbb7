/*
 * Starts the game with a filled player, opens a box or draws a hero, and paints 21 moments of the
 * page into a grid of seven by three. The app is stepped inside the painting loop, so the order of
 * the cells is the order of time.
 */
using System.Numerics;
using Shanmen.Game.Startup;
using Shanmen.Game.Store;
using SkiaSharp;

namespace Shanmen.Gallery;

/// <summary>Film strips of a box that is opened and of a lot that is drawn, from the tap to the result at rest.</summary>
static class DrawStrips
{
    const int Columns = 7, Rows = 3;
    const float Scale = 0.36f;

    public static IEnumerable<string> Names => ["reveal-box", "reveal-lot"];

    public static void Draw(Content content, string name)
    {
        using var app = GameStart.Start(content, Pages.Options, GameStart.Main);
        MidGame.Fill(GameData.PlayerInfo);
        app.Step(0.1);
        var isBox = name == "reveal-box";
        if (isBox) Draws.Box(BoxGetType.黄金宝箱);
        else Draws.Hero(GetHeroType.yingxiong, StaticData.Rows<HeroInfo>()[^1].ID);

        var cell = Vector2.Round(SceneTree.PageSize * Scale);
        Output.Picture(name, cell * new Vector2(Columns, Rows), painter =>
        {
            for (var i = 0; i < Columns * Rows; i++)
            {
                // Steps come before painting: the box is seen from 0.14 to 2.94 seconds, the lot
                // from 0.205 to about 4.3.
                app.Step(isBox ? 0.14 : 0.205);
                var corner = new Vector2(i % Columns, i / Columns) * cell;
                // Clips add up on a canvas, so without Save and Restore the next cell would be cut
                // away by this one.
                painter.Canvas.Save();
                painter.Canvas.ClipRect(SKRect.Create(corner.X, corner.Y, cell.X, cell.Y));
                painter.DrawPage(painter.Canvas, app.Scene.Root, Scale, corner);
                painter.Canvas.Restore();
            }
        });
        Output.ExpectNoErrors(app);
    }
}
