namespace Shanmen.Game;

/// <summary>
/// Announces in the main scene what comes with time alone: a new day (<see cref="Const.Event_NewDay"/>) and the cultivations that are due.
/// </summary>
public sealed class DayWatch : Component
{
    protected override void Step()
    {
        GameData.AnnounceNewDay();
        GameData.AnnounceCultivations();
    }
}
