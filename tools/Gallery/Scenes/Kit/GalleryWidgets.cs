/*
 * Puts a joystick, a pager and a hero carousel to use, then steps two seconds on.
 */
using System.Numerics;

namespace Shanmen.Gallery;

/// <summary>Widgets that no screen shows, each in use.</summary>
sealed class GalleryWidgets : Component, IGalleryScreen
{
    [Node(Id = "scrollCircle")] ScrollCircle joystick;
    [Node] UIScrollRect pages;
    [Node] UIRotationDiagram2D heroes;

    public void FillForGallery()
    {
        joystick.DragBegin(joystick.Node.WorldPosition);
        // The drag isn't ended, so the stick is still held in the picture.
        joystick.Drag(joystick.Node.WorldPosition + new Vector2(300, 200), default);
        pages.MoveToPage(1);
        // The hero is changed before Init, so that the carousel starts with the change in place.
        GameData.ChangeUpHero(3, 0);
        heroes.Init();
        heroes.Change(1);
        App.Step(2);
    }
}
