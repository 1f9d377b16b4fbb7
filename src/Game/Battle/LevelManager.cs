namespace Shanmen.Game;

/// <summary>Runs the battle.</summary>
public sealed partial class LevelManager : CSingleton<LevelManager>
{
    public LevelMode mode;

    /// <summary>The next level begins anew, so its boss is introduced.</summary>
    public bool levelFirstShowBoss;

    /// <summary>Leaves the main scene for the loading scene. There are no scenes yet.</summary>
    public void BackLoad() { }
}

/// <summary>Where the battle goes on: in the levels or in a dungeon.</summary>
public enum LevelMode
{
    Level,
    Turbulent,
}
