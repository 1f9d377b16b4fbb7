namespace Shanmen.Game;

/// <summary>One of the six treasures. The key is its <see cref="TreasureType"/>.</summary>
public sealed class TreasureInfo : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public string Icon { get; init; }
    public string Describe { get; init; }
    /// <summary>{0} is the effect.</summary>
    public string Prefix { get; init; }
    public string Tips { get; init; }
    /// <summary>The level shown while it is locked.</summary>
    public int UnLock { get; init; }
}

/// <summary>An offer of treasure fragments.</summary>
public sealed class TreasureStoreInfo : Row, IOffer
{
    public int ID { get; init; }
    /// <summary>The treasure.</summary>
    public int DebirsID { get; init; }
    public int Num { get; init; }
    /// <summary>侠客令.</summary>
    public int Price { get; init; }
}

/// <summary>One level of one treasure. The key is the treasure, "_" and the level: 3_5.</summary>
public sealed class UpTreasureInfo : Row
{
    public string ID { get; init; }
    /// <summary>侠客令 for this level.</summary>
    public int XiaKeCost { get; init; }
    /// <summary>Fragments for this level.</summary>
    public int TreaCost { get; init; }
    /// <summary>Percent of attack that it gives all soldiers.</summary>
    public int Addtion { get; init; }
    /// <summary>What only this treasure does.</summary>
    public int Effect { get; init; }
}

/// <summary>The six treasures.</summary>
public enum TreasureType
{
    TuLongDao = 1,
    YiTianJian,
    ShengHuoLing,
    RuanWeiJia,
    JinSheJian,
    XueDao,
}
