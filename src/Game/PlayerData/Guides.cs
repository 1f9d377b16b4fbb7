namespace Shanmen.Game;

/// <summary>Which tutorials the player knows, and which one he is in. The record knows it; any screen asks here.</summary>
public static class Guides
{
    static GuideState Saved => GameData.PlayerInfo.GuideState;

    /// <summary>The player has been through it.</summary>
    public static bool IsFinished(GuideType type) => GameData.PlayerInfo.GuideTypes.Contains(type);

    /// <summary>A tutorial is running; much holds back meanwhile.</summary>
    public static bool IsRunning => Saved.IsRunning;

    /// <summary>A tutorial runs, or was cut off and will go on as soon as the scene stands.</summary>
    public static bool IsUnderWay => Saved.isDoing;

    /// <summary>This very tutorial runs. What a tutorial makes free or fixes is so only in its own.</summary>
    public static bool Runs(GuideType type) => IsRunning && Saved.type == type;

    /// <summary>The player has done what this tutorial waits for. Any other one stays where it is.</summary>
    public static void Advance(GuideType type)
    {
        if (Runs(type)) EventSystem.Broadcast(Const.Event_NextGuideStep);
    }
}
