using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>One equipment box of the store, with its chances.</summary>
public sealed class ShopList_Box : Row
{
    public int ShopListID { get; init; }
    public string Name { get; init; }
    /// <summary>Label of the lowest quality.</summary>
    public string Low { get; init; }
    /// <summary>Label of the highest quality: 普通, 精良, 稀有, 传奇 or 至宝.</summary>
    public string High { get; init; }
    /// <summary>Chances of qualities 1 to 4 in percent; quality 5 has the rest.</summary>
    public int Pr_1 { get; init; }
    public int Pr_2 { get; init; }
    public int Pr_3 { get; init; }
    public int Pr_4 { get; init; }
    public int Pr_5 { get; init; } // unread
    public string ButtonName { get; init; }
    public int CostType { get; init; } // unread
    public int CostCount { get; init; }
    /// <summary>A <see cref="BoxGetType"/>.</summary>
    public new int GetType { get; init; }
    public int GetCount { get; init; } // unread
    /// <summary>Not 0: a box for one kind of soldier, offered for a time.</summary>
    public int BoyType { get; init; }
    /// <summary>Wait between two free boxes; all three 0: a number a day instead.</summary>
    public int VideoGetTime_Day { get; init; }
    public int VideoGetTime_Hour { get; init; }
    public int VideoGetTime_Minute { get; init; }
    public string icon { get; init; }
}

/// <summary>One kind of hero draw. The key is the draw's <see cref="GetHeroType"/> + 1.</summary>
public sealed class ShopList_Hero : Row
{
    public int ShopListID { get; init; }
    public string Name { get; init; } // unread
    public string Low { get; init; } // unread
    /// <summary>The highest rarity, as a number.</summary>
    public string High { get; init; }
    /// <summary>Chances of rarities 0 to 3 in percent.</summary>
    public int Pr_1 { get; init; }
    public int Pr_2 { get; init; }
    public int Pr_3 { get; init; }
    public int Pr_4 { get; init; }
    public string ButtonName { get; init; } // unread
    public int CostType { get; init; } // unread
    public int CostCount { get; init; }
    /// <summary>After more draws than this the highest rarity is sure.</summary>
    public int Minimum { get; init; }
    /// <summary>Minutes between two free draws.</summary>
    public int DurationTime { get; init; }
    /// <summary>Minutes that a paid draw takes off the wait for the free one.</summary>
    public int SpeedUpTime { get; init; }
    /// <summary>Wait between two draws for a video.</summary>
    public int VideoGetTime_Day { get; init; }
    public int VideoGetTime_Hour { get; init; }
    public int VideoGetTime_Minute { get; init; }
    public string icon { get; init; } // unread
}

/// <summary>A ticket that pays the gold of some hours of play. Its name begins with the hours.</summary>
public sealed class ShopList_Ticket : Row
{
    public int ShopListID { get; init; }
    public string Name { get; init; }
    /// <summary>Above 0: free for a video, five times a day.</summary>
    public int VideoGetCount { get; init; }
    public int CostType { get; init; } // unread
    public int CostCount { get; init; }
    public new int GetType { get; init; } // unread
    public int GetCount { get; init; } // unread
    public string icon { get; init; }
    /// <summary>Factor of the gold.</summary>
    public float Cost_xz { get; init; }
}

/// <summary>A pack of premium currency for real money.</summary>
public sealed class ShopList_Yuanbao : Row
{
    public int ShopListID { get; init; }
    public int GetCount { get; init; }
    /// <summary>Yuan.</summary>
    public int Cost { get; init; }
    public int PayID { get; init; }
}

/// <summary>Another list of premium currency offers, which nothing reads.</summary>
public sealed class ShopList_Dimond : Row
{
    public int ShopListID { get; init; }
    public string Name { get; init; }
    public int CostType { get; init; }
    public int CostCount { get; init; }
    public new int GetType { get; init; }
    public int GetCount { get; init; }
    public int VideoGetMaxCount { get; init; }
    public int VideoGetTime_Day { get; init; }
    public int VideoGetTime_Hour { get; init; }
    public int VideoGetTime_Minute { get; init; }
    public string icon { get; init; }
}

/// <summary>What a good of the daily store shows: the picture of its row, or that of what its slot has drawn.</summary>
public enum DailyGoodPicture { Own, Stone, Hero, Gear }

/// <summary>A good of the daily hero store. What it gives depends on its key.</summary>
public sealed class ShopList_XiaKeStore : Row, IOffer
{
    public int ShopListID { get; init; }
    public string Name { get; init; }
    /// <summary>0: taken for a video; else bought.</summary>
    public int VedioGet { get; init; }
    /// <summary>A <see cref="DailyGoodPicture"/>.</summary>
    public int IconNeedChange { get; init; }
    public int Cost { get; init; }
    public int RandomNum { get; init; } // unread
    public int GetCount { get; init; }
    public string icon { get; init; }

    /// <param name="drawn">What the slot has drawn: the hero, the row of the gear, or the level of the stones.</param>
    /// <param name="isHead">The gear is head gear.</param>
    public Goods ToGoods(int drawn = 0, bool isHead = false) => ShopListID switch
    {
        1 => new(GoodsKind.GoldHours, GetCount),
        2 => new(GoodsKind.ForgeStones, GetCount),
        3 or 13 => new(GoodsKind.WeaponFragments, GetCount),
        4 or 14 => new(GoodsKind.ArmourFragments, GetCount),
        6 => new(GoodsKind.Ingots, GetCount),
        7 or 8 or 9 => new(GoodsKind.HeroFragments, GetCount, drawn),
        10 or 11 or 12 => GearPiece.OfRow(drawn, isArms: !isHead).Goods,
        15 or 16 => new(GoodsKind.StoneBatch, GetCount, drawn),
        17 => new(GoodsKind.VideoTickets, GetCount),
        19 => new(GoodsKind.ExpBooks, GetCount),
        _ => default,
    };
}

/// <summary>One slot of the daily hero store and what may lie in it.</summary>
public sealed class ShopList_XiaKeStorePos : Row
{
    public int ID { get; init; }
    /// <summary>Keys of <see cref="ShopList_XiaKeStore"/>.</summary>
    public ImmutableArray<int> Goods { get; init; }
    /// <summary>Weight of each good.</summary>
    public ImmutableArray<int> RandomNum { get; init; }
}

/// <summary>How a box is opened.</summary>
public enum BoxGetType
{
    铜钱,
    钻石,
    青铜宝箱,
    白银宝箱,
    黄金宝箱,
    免费,
    单抽,
    十抽,
    青铜限定宝箱,
    白银限定宝箱,
    黄金限定宝箱,
}

/// <summary>The two hero draws of the store.</summary>
public enum GetHeroType
{
    haojie,
    yingxiong,
}
