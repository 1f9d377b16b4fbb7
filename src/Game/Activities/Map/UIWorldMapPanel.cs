namespace Shanmen.Game.Activities;

/// <summary>The world map, which is closed.</summary>
public sealed class UIWorldMapPanel
{
    public static void Open() => UIStoreTipsPop.Say("尚未开放");

    /// <summary>True when a stage's reward waits.</summary>
    public static bool MapRedPoint() => false;
}
