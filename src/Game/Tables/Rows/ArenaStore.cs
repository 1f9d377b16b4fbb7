namespace Shanmen.Game;

/// <summary>A buff sold for prestige that holds for some time.</summary>
public sealed class RankStoreList : Row
{
    public int ID { get; init; }
    public string BuffName { get; init; }
    public string BuffDes { get; init; } // unread
    /// <summary>How long it holds.</summary>
    public int Parameter1 { get; init; }
    public string Parameter2 { get; init; } // unread
    /// <summary>The bonus in percent.</summary>
    public string Parameter3 { get; init; }
    /// <summary>1 minutes, 2 hours, 3 days.</summary>
    public int TimeType { get; init; }
    /// <summary>What it raises for all soldiers.</summary>
    public int BuffType { get; init; }
    public const int RaisesAttack = 1, RaisesHp = 2;
    /// <summary>Prestige.</summary>
    public int Cost { get; init; }
    public string icon { get; init; }
}

/// <summary>A good sold for prestige.</summary>
public sealed class RankStoreGoodsList : Row
{
    public int ID { get; init; }
    public string GoodsName { get; init; }
    public int GetCount { get; init; }
    /// <summary>4 fragments of a hero, 5 hero experience books, 6 gold.</summary>
    public int GoodsType { get; init; }
    /// <summary>Prestige.</summary>
    public int Cost { get; init; }
    public string icon { get; init; }

    public Goods ToGoods() => GoodsType switch
    {
        4 => new(GoodsKind.HeroFragments, GetCount),
        5 => new(GoodsKind.ExpBooks, GetCount),
        6 => new(GoodsKind.GoldHours, GetCount),
        _ => default,
    };
}
