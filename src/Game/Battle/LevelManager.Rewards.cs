using System.Numerics;

namespace Shanmen.Game;

public sealed partial class LevelManager
{
    /// <summary>Gold of one kill, with all bonuses.</summary>
    public BigInteger GetEnemyGold(int level, double correction) => 0;

    /// <summary>
    /// Pays a share of a kill's gold in percent and lets coins fly from a point of the page. The action runs when they
    /// have arrived. Answers the gold that was paid.
    /// </summary>
    public BigInteger AddGold(Vector2 pos, Action? action = null, int count = 8, float time = 0.25f, float scale = 100, Node? goldPar = null) => 0;

    /// <summary>Hero experience books for a boss.</summary>
    public int GetBossDieReward(int level) => 2;
}
