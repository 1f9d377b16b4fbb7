namespace Shanmen.Game;

/// <summary>Runs the tutorials, one at a time. None is written yet, so none ever runs.</summary>
public sealed class GuideManager : CSingleton<GuideManager>
{
    /// <summary>A tutorial is running; much holds back meanwhile.</summary>
    public static bool isDoing => false;

    /// <summary>A tutorial that was cut off is being taken up again.</summary>
    public static bool isRollBack => false;

    /// <summary>Takes up a tutorial that was cut off, or begins the one that is due.</summary>
    public static void Init() { }

    /// <summary>The same, when the player comes back to the battle.</summary>
    public static void JuDgeTriggerGuide(object? _) { }

    public static bool IsFinishGuide(GuideType type) => GameData.PlayerInfo.GuideTypes.Contains(type);
}
