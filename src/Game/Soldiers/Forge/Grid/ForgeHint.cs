using System.Numerics;

namespace Shanmen.Game.Soldiers;

/// <summary>When all stands are full and the player does nothing, a finger shows him a merge, or else the way into the stove.</summary>
public sealed class ForgeHint(Node finger, UIForgeItemParent grid, Node stove)
{
    const float IdleSeconds = 5, StrokeSeconds = 1.2f;

    float idle;

    public void ShowAtOnce() => idle = IdleSeconds;

    public void Hide()
    {
        finger.KillTweens();
        finger.Active = false;
    }

    public void Step(float seconds)
    {
        if (App.Current.Input.WentDown)
        {
            Hide();
            // A quick tap goes down and asks for the hint within one frame.
            if (idle < IdleSeconds) idle = 0;
        }
        if (finger.Active || Guides.IsUnderWay) return;
        idle += seconds;
        if (idle < IdleSeconds) return;
        idle = 0;
        if (Stones.FirstEmpty(Stones.Slots) is not null) return;
        if (Stones.LowestPair(Stones.Slots) is var (from, to)) Show(grid.itemList[from].thisPos, grid.itemList[to].thisPos);
        else Show(grid.itemList[Stones.Slots.MaxBy(Stones.On)].thisPos, stove.WorldPosition);
    }

    void Show(Vector2 from, Vector2 to)
    {
        finger.Active = true;
        finger.WorldPosition = from;
        finger.MoveWorldTo(to, StrokeSeconds).Endless();
    }
}
