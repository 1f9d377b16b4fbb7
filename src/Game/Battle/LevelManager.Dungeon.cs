namespace Shanmen.Game;

public sealed partial class LevelManager
{
    /// <summary>A dungeon point's fight begins.</summary>
    public void StartTurbulent() { }
}
