namespace Shanmen.Game.Activities;

/// <summary>The reward of a world map stage. There is none while the map is closed.</summary>
public sealed class UIMapRewordPop
{
    /// <summary>Shows the reward of a stage that was just reached, when no other pop-up is open.</summary>
    public static void Announce(WorldStage info) { }
}
