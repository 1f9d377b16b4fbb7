namespace Shanmen.Game;

public sealed partial class LevelManager
{
    /// <summary>The field marches on to the next level.</summary>
    public void CutScene() { }

    public void CutFinish() { }

    /// <summary>Changes between the levels and a dungeon, with a clean field.</summary>
    public void Cut(LevelMode tempMode) => mode = tempMode;

    /// <summary>Takes everybody off the field at once and stops all buffs.</summary>
    public void CleanBattle() { }

    /// <summary>The levels begin again further back, after a retreat.</summary>
    public void Restart() { }

    public void RecycleAll() { }
}
