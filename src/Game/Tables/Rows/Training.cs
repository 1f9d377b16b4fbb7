namespace Shanmen.Game;

/// <summary>One training manual. Its name decides how cost and bonus grow.</summary>
public sealed class TrainList : Row
{
    public int TrainID { get; init; }
    public string Name { get; init; }
    /// <summary>Which total of <see cref="TrainBuffData"/> it sets.</summary>
    public int BuffType { get; init; }
    public string BuffTypeString { get; init; }
    public string Title { get; init; }
    public int Quality { get; init; }
    public int DefaultLevel { get; init; } // unread
    public int IsUnLock { get; init; } // unread
    /// <summary>The lowest give way where only six are shown.</summary>
    public float ShowWeight { get; init; }
    /// <summary>Its place on the page.</summary>
    public int PosIndex { get; init; }
    public string Icon { get; init; }
    public string NameIcon { get; init; }
    public string BuffIcon { get; init; }
    /// <summary>0: no limit.</summary>
    public int Lv_max { get; init; }
    public float Initial { get; init; } // unread
    /// <summary>What a level adds, for some manuals.</summary>
    public float Initial_up { get; init; }
    public int yqxh { get; init; } // unread
    public int yqxh_n { get; init; } // unread
    /// <summary>The manual that must come first; 0: none.</summary>
    public int Premise { get; init; }
    public int Premise_Lv { get; init; }
}

/// <summary>Another list of training stages, which nothing reads.</summary>
public sealed class Energy : Row
{
    public int ID { get; init; }
    public int Checkpoint { get; init; } // unread
    public int Name { get; init; } // unread
    public float Gold { get; init; } // unread
    public string Unit { get; init; } // unread
    public int Phase { get; init; } // unread
}
