namespace Shanmen.Game.Soldiers;

/// <summary>A machine as the player sees it: its wheel turns, and lights up at each run.</summary>
public sealed class MachineModel : Component
{
    const float DegreesPerSecond = 60, FlashSeconds = 0.3f, FlashAlpha = 0.65f;

    [Node] Node wheel, flash;

    public void Flash()
    {
        if (!Running) return;
        flash.KillTweens();
        flash.Alpha = 0;
        flash.FadeTo(FlashAlpha, FlashSeconds).Repeat(2, Loop.Return);
    }

    protected override void Step() => wheel.Rotation = (wheel.Rotation - DegreesPerSecond * (float)App.Clock.Delta) % 360;
}
