namespace Shanmen.Game;

public sealed partial class LevelManager
{
    /// <summary>Seconds left and in all.</summary>
    public float bossTime = 30, bossTimeMax = 30;

    /// <summary>The player lets the boss go; the wave is set back by the caller.</summary>
    public void GiveUpBoss() { }

    public void AddBossTime(int time) { }

    public void AddMaxBossTime(int time) { }

    public void ShowBossSpeak() { }
}
