namespace Shanmen.Game;

/// <summary>A level of forge stone. The last row is the highest level.</summary>
public sealed class Mineral : Row
{
    public int MineralID { get; init; }
    public int Lv { get; init; } // unread
    public string Name { get; init; }
    /// <summary>Experience that it gives to soldier gear.</summary>
    public int Exp { get; init; }
    public float Gold { get; init; } // unread
    /// <summary>Premium currency for making it the first time.</summary>
    public int Yuanbao { get; init; }
}

/// <summary>A level of the machine that merges stones.</summary>
public sealed class Mineral_Merge : Row
{
    public int MineralMergeID { get; init; }
    public int Lv { get; init; }
    /// <summary>Seconds between two merges.</summary>
    public float Time { get; init; }
    /// <summary>Price of the next level.</summary>
    public int UpUsr { get; init; }
}

/// <summary>A level of the machine that supplies stones.</summary>
public sealed class Mineral_Produce : Row
{
    public int MineralProduceID { get; init; }
    public string Lv { get; init; }
    /// <summary>Seconds between two stones.</summary>
    public float Time { get; init; }
    /// <summary>Price of the next level.</summary>
    public int UpUsr { get; init; }
}
