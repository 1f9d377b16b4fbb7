namespace Shanmen.Game;

/// <summary>An equipment box sold for dungeon goods.</summary>
public sealed class ShopBox : Row
{
    public int ID { get; init; }
    public string GoodsName { get; init; }
    public int GetCount { get; init; } // unread
    public int GoodsType { get; init; } // unread
    /// <summary>侠客令.</summary>
    public int Cost { get; init; }
    public string icon { get; init; }

    public Goods ToGoods() => GoodsName switch
    {
        "青铜装备箱" => Goods.Boxes(BoxGetType.青铜宝箱),
        "白银装备箱" => Goods.Boxes(BoxGetType.白银宝箱),
        "黄金装备箱" => Goods.Boxes(BoxGetType.黄金宝箱),
        _ => default,
    };
}

/// <summary>A soldier skin sold for dungeon goods, under the key of its <see cref="SoldierSkin"/> row.</summary>
public sealed class ShopSkin : Row
{
    public int ID { get; init; }
    /// <summary>The kind of soldier that wears it.</summary>
    public int DZ_id { get; init; }
    public string GoodsName { get; init; }
    public int GoodsQuality { get; init; }
    public int GetCount { get; init; } // unread
    public int GoodsType { get; init; } // unread
    /// <summary>The good paid, an <see cref="EctypeGoodsType"/>.</summary>
    public int MS_ID { get; init; }
    /// <summary>The price.</summary>
    public int MS_quantity { get; init; }
    public string GoodsIcon { get; init; } // unread
}

/// <summary>Explains a dungeon good: where it comes from and what it buys.</summary>
public sealed class CurrencyInfo : Row
{
    public string Name { get; init; }
    public string Output { get; init; }
    public string Use { get; init; }
}
