using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>The columns of goods that are given together. They run side by side, one entry a good.</summary>
public abstract class GoodsRow : Row
{
    public ImmutableArray<string> GoodsName { get; init; }
    public ImmutableArray<int> GoodsCount { get; init; }
    public ImmutableArray<string> GoodsIcon { get; init; }
    /// <summary>Atlas of each icon.</summary>
    public ImmutableArray<int> GoodsAtlas { get; init; }
    public ImmutableArray<int> GoodsType { get; init; }
    /// <summary>Which hero, piece of gear or stone each good is.</summary>
    public ImmutableArray<int> GoodsParamater { get; init; }
    public ImmutableArray<string> GoodsBgIcon { get; init; }
}

/// <summary>The goods and price of a gift pack, which stand in its own row or in one of its variants.</summary>
public abstract class GiftPackRow : GoodsRow
{
    /// <summary>0: premium currency; else real money.</summary>
    public int CostType { get; init; }
    public int Cost { get; init; }
    /// <summary>The price shown crossed out.</summary>
    public int FakeCost { get; init; }

    /// <param name="bodyID">For whom the pack was put together.</param>
    public List<Goods> ToGoods(int bodyID = 0) => Rewards.OfGiftPack(this, bodyID);
}

/// <summary>A gift pack.</summary>
public sealed class ShopList_Libao : GiftPackRow, IOffer
{
    [Key] public int ShopListID { get; init; }
    public string Name { get; init; }
    /// <summary>A <see cref="LiBaoCategory"/>.</summary>
    public int LiBaoType { get; init; }
    public bool IsShowRole { get; init; }
    /// <summary>What must be reached before the pack is offered; 0: nothing.</summary>
    public int UnlockType { get; init; }
    /// <summary>The number that must be reached.</summary>
    public string UnlockParamater { get; init; }
    /// <summary>A <see cref="LiBaoRefreshBodyType"/>.</summary>
    public int RefreshBodyType { get; init; }
    public int PayID { get; init; }
    public string BaseIcon { get; init; }
    public string OutLineColor { get; init; }
    /// <summary>Seconds until the pack is offered again; -1: never.</summary>
    [MayBeNegative]
    public long RefreshTime { get; init; }
    public int Sort { get; init; }
}

/// <summary>One possible content of a gift pack that changes with its owner's heroes and soldiers.</summary>
public sealed class ShopLibaoGoods : GiftPackRow, IOffer
{
    [Key] public int ID { get; init; }
    /// <summary>The pack, a key of <see cref="ShopList_Libao"/>.</summary>
    public int LiBao { get; init; }
    /// <summary>A <see cref="LiBaoConditionType"/> each; all must hold.</summary>
    public ImmutableArray<int> ConditionType { get; init; }
    public ImmutableArray<int> ConditionNum { get; init; }
}

/// <summary>The offer of five heroes at once. One row, key 1.</summary>
public sealed class ShopXaiKeLiBao : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public string CostBtnName { get; init; }
    public string IngotBtnName { get; init; }
    /// <summary>The price shown crossed out.</summary>
    public int FakeCost { get; init; }
    /// <summary>Yuan.</summary>
    public int Cost { get; init; }
    /// <summary>Price in premium currency.</summary>
    public int IngotCost { get; init; }
    /// <summary>How often it can be bought with premium currency.</summary>
    public int IngotCount { get; init; }
    /// <summary>The draw that brings the featured hero.</summary>
    public int SSRCount { get; init; }
    /// <summary>Days that the offer stays.</summary>
    public int Day { get; init; }
    public int PayID { get; init; }
}

/// <summary>Whether a gift pack keeps its goods.</summary>
public enum LiBaoCategory
{
    Normal,
    /// <summary>It is renewed, each time with other goods from <see cref="ShopLibaoGoods"/>.</summary>
    Refresh,
}

/// <summary>Kinds of gift packs.</summary>
public enum LiBaoType
{
    NoLiBao,
    XinShou,
    XiaoYaoSanRen,
    WuQiShengXing,
    ZhuangBeiTeMai,
    ZhuangBeiShengXing,
    HaoHuaBuJi,
}

/// <summary>For whom a gift pack is put together.</summary>
public enum LiBaoRefreshBodyType
{
    Null,
    Hero,
    Soldier,
    Things,
}

/// <summary>What must be true of him for a content to fit.</summary>
public enum LiBaoConditionType
{
    Null,
    HeroQuality,
    HeroStar,
    Soldier,
    Things,
}
