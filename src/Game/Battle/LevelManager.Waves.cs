namespace Shanmen.Game;

public sealed partial class LevelManager
{
    /// <summary>Brings the enemy of the current wave.</summary>
    public void NextEnemy() { }

    /// <summary>Sends the enemy on the field away, so that the next one comes.</summary>
    public void CutEnemy() { }

    public void SetAutoPlayBoss(object? msg) { }

    public bool CanAttackBoss() => false;
}
