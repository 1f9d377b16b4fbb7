namespace Shanmen.Game.Activities;

/// <summary>The chest of a bonus day. It hops while it waits, and has a tick once it is emptied.</summary>
public sealed class BonusChest : Button
{
    const float HopHeight = 10, HopSeconds = 0.3f;

    [Node] Node chest, redPoint, tick;

    public void Fill(bool isEarned, bool waits)
    {
        Interactable = waits;
        tick.Active = isEarned && !waits;
        if (redPoint.Active == waits) return;
        redPoint.Active = waits;
        chest.KillTweens();
        chest.Y = 0;
        if (waits) chest.MoveYTo(HopHeight, HopSeconds).Endless(Loop.Return);
    }
}
