namespace Shanmen.Game;

/// <summary>Looks after the date in the main scene, whose screens hear of a new day by <see cref="Const.Event_NewDay"/>.</summary>
public sealed class DayWatch : Component
{
    protected override void Step() => GameData.AnnounceNewDay();
}
