/*
 * Puts a joystick, a page view and a hero diagram into a state of use by calling them as a
 * player's input would.
 */
using System.Numerics;

namespace Shanmen.Game;

/// <summary>Widgets that no screen shows, each in use.</summary>
sealed class GalleryWidgets : Component, IGalleryScreen
{
    [Node(Id = "scrollCircle")] ScrollCircle joystick;
    [Node] UIScrollRect pages;
    [Node] UIRotationDiagram2D heroes;

    public void FillForGallery()
    {
        joystick.DragBegin(joystick.Node.WorldPosition);
        joystick.Drag(joystick.Node.WorldPosition + new Vector2(300, 200), default);
        pages.MoveToPage(1);
        for (var hero = 1; hero <= 5; hero++) GameData.UnlockNewHero(hero);
        GameData.ChangeUpHero(3, 0);
        heroes.Init();
        heroes.Change(1);
        // Gives the page and hero changes two seconds to run, before DrawLayout adds its half
        // second.
        App.Step(2);
    }
}
