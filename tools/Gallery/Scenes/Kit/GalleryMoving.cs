/*
 * Starts several movements and leaves them unfinished. Wake ties the stone to the stand and the
 * swipe to the hero; FillForGallery then drags both by hand, scrolls the lists, starts the typing
 * and plans the panel's way back with two timers.
 */
using System.Numerics;

namespace Shanmen.Gallery;

/// <summary>A drag, a swipe, lists scrolled to an entry, a typed text and a panel that shrinks away, each caught half way.</summary>
sealed class GalleryMoving : Component, IGalleryScreen
{
    const int Entries = 9;

    [Node] Draggable stand;
    [Node] Node stone, gift;
    [Node] Swipe swipe;
    [Node] HeroShow hero;
    [Node] ScrollView strip, open;
    [Node] Label speech;
    [Node] PopIn panel;

    protected override void Wake()
    {
        stand.Moved += at => stone.WorldPosition = at;
        stand.Dropped += _ => PutBack();
        stand.Cancelled += PutBack;
        swipe.Follower = hero.Node;
    }

    void PutBack() => stone.MoveTo(stand.Position, 0.2f);

    public void FillForGallery()
    {
        hero.Fill(heroID: 4);
        Hold(stand, new(130, -30));
        Hold(swipe, new(90, 0));
        foreach (var view in (ScrollView[])[strip, open])
        {
            var stones = new ItemList<ItemFrame>(view.Node);
            // Three pictures take turns: level 1 shows stone 2, level 2 stone 3, level 3 stone 1.
            stones.Fill(Enumerable.Range(1, Entries), static (frame, level) => frame.Fill($"Icon/forge-stone-{level % 3 + 1}", $"{level}"));
            view.ScrollTo(stones[^1].Node);
        }
        speech.TypeOut("客官里边请，今日新到了一批上好的兵器。", seconds: 2);
        Later(0.3f, () => panel.Back(gift.WorldPosition, static () => { }));
        // Stops the panel 0.2 seconds after Back was called, so it stays where it is by then.
        Later(0.5f, panel.Node.KillTweens);
    }

    /// <summary>
    /// Begins a drag and moves it the whole way in one step. It never ends the drag, so the thing
    /// stays held.
    /// </summary>
    static void Hold(Draggable thing, Vector2 way)
    {
        IDragTarget finger = thing;
        finger.DragBegin(thing.Node.WorldPosition);
        finger.Drag(thing.Node.WorldPosition + way, way);
    }
}
