namespace Shanmen.Game;

/// <summary>One player level: what it takes to leave it and what reaching it gives.</summary>
public sealed class WorldLvInfo : Row
{
    public int Lv { get; init; }
    public int Exp { get; init; }
    /// <summary>Forge stones that can be held.</summary>
    public int Mineral_max { get; init; }
    /// <summary>Forge stones given on reaching the level.</summary>
    public int Mineral_gift { get; init; }
    /// <summary>Open forge tables.</summary>
    public int Mineral_w { get; init; }
    /// <summary>Inner power restored, in percent.</summary>
    public float MP_h { get; init; }
    public int Yuanbao { get; init; }
    public int Soldier_js { get; init; } // unread
    /// <summary>Technique draws allowed by this level.</summary>
    public int Skill_t { get; init; }
    public int Skill_l { get; init; } // unread
}

/// <summary>How fast inner power comes back. One row, key 1.</summary>
public sealed class IncentreInfo : Row
{
    public int ID { get; init; }
    /// <summary>Seconds for a point of inner power.</summary>
    public int Time { get; init; }
}
