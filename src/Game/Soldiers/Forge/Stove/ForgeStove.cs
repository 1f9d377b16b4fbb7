namespace Shanmen.Game.Soldiers;

/// <summary>The stove, which rolls after a dragged stone with its doors open and spits fire when the stone is over it.</summary>
public sealed class ForgeStove : Component
{
    const float DoorClosedX = 28, DoorOpenX = 80, RailEndX = 215;

    /// <summary>How fast what is left of the way shrinks, per second.</summary>
    const float DoorRate = 13, RollRate = 2;

    const float FlickerScale = 1.05f, FlickerSeconds = 0.14f;

    [Node] Node body, stoveDoorLeft, stoveDoorRight, stoveEffect;

    /// <summary>What a stone has to be dropped on.</summary>
    public Node Mouth => body;

    protected override void Wake() => stoveEffect.ScaleTo(FlickerScale, FlickerSeconds).SetEase(Ease.InOutSine).Endless(Loop.Return);

    public void Follow(UIForgeItemParent grid)
    {
        MovingStove(grid.canStoveMove ? Math.Clamp(Node.ToLocal(grid.CarriedAt).X, -RailEndX, RailEndX) : 0);
        StoveDoor(open: grid.canStoveMove);
        stoveEffect.Active = grid.isPlayStoveEffect;
    }

    void MovingStove(float goal) => body.X = Approach(body.X, goal, RollRate);

    void StoveDoor(bool open)
    {
        stoveDoorRight.X = Approach(stoveDoorRight.X, open ? DoorOpenX : DoorClosedX, DoorRate);
        stoveDoorLeft.X = -stoveDoorRight.X;
    }

    protected override void Disabled() => body.X = 0;

    static float Approach(float now, float goal, float rate)
    {
        const float CloseEnough = 0.05f;
        return Math.Abs(goal - now) < CloseEnough ? goal : float.Lerp(goal, now, MathF.Exp(-rate * (float)App.Clock.Delta));
    }
}
