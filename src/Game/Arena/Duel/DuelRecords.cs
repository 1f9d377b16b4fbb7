namespace Shanmen.Game.Arena;

/// <summary>A reward for reaching a rank, with its awards side by side.</summary>
public sealed class ArenaRankAwardInfo
{
    public int id;
    /// <summary>The rank to reach.</summary>
    public int startLv;
    /// <summary><see cref="ArenaAwardType"/>s.</summary>
    public List<int> awardType = [];
    public List<int> awardCount = [];
}

/// <summary>A hero while a duel is decided.</summary>
public sealed class BattleStruct
{
    public int attack, hp;
    /// <summary>Damage taken in the exchange that is on.</summary>
    public int harm;
}
