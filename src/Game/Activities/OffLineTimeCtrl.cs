namespace Shanmen.Game;

/// <summary>What the battle earned while the player was away. Not built yet.</summary>
public static class OffLineTimeCtrl
{
    /// <summary>Shows the earnings after a longer time away.</summary>
    public static void offLinePop() { }
}
