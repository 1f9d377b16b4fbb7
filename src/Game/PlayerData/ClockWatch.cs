namespace Shanmen.Game;

/// <summary>Looks after the clock in the main scene, before anything there is reckoned with the record's moments.</summary>
public sealed class ClockWatch : Component
{
    protected override void Wake() => GameData.LookAtClock();

    protected override void Step() => GameData.LookAtClock();
}
