namespace Shanmen.Game;

/// <summary>Runs the battles of the dungeons. There are none yet.</summary>
public sealed class EctypeBattleManager
{
    /// <summary>A strong point is being fought for.</summary>
    public static bool isBattle => false;
}
