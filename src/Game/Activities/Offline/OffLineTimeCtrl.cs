namespace Shanmen.Game.Activities;

/// <summary>What the battle earned while the player was away: nothing, the school rests without him.</summary>
public static class OffLineTimeCtrl
{
    /// <summary>Shows the earnings after a longer time away.</summary>
    public static void offLinePop() { }
}
