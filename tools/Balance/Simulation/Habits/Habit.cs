namespace Shanmen.Game.Balance;

/// <summary>What a player can leave alone, to show what it is worth.</summary>
enum Pursuit
{
    Heroes,
    /// <summary>Boxes, stars and skins; the soldiers keep what they begin with.</summary>
    Gear,
    Forge,
    Manuals,
    Treasures,
    Bonds,
    /// <summary>Ingots, gold and goods that the store gives for videos.</summary>
    Gifts,
    Boosts,
    Dungeons,
    Arena,
    TimeAway,
}

/// <summary>How the average player uses one feature whenever he looks through the screens.</summary>
abstract class Habit(AveragePlayer player)
{
    protected AveragePlayer Player { get; } = player;
    protected static PlayerInfo Record => GameData.PlayerInfo;
    protected Calendar Calendar => Player.Calendar;

    /// <summary>Whether the feature has opened, and he makes use of it.</summary>
    public abstract bool IsOpen { get; }

    public abstract void Look();

    protected static void Repeat(int times, Action action)
    {
        for (var i = 0; i < times; i++) action();
    }
}
