namespace Shanmen.Game.Soldiers;

/// <summary>Training, which is closed.</summary>
public sealed class UITrainPanel
{
    /// <summary>True when a manual can rise or a retreat is possible.</summary>
    public static bool RefreshRedPoint() => false;

    /// <summary>Turns to the treasures.</summary>
    public static void ShowTreasures() { }
}
