using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>One tier of the rewards for what a player has paid in all; each tier is claimed three times.</summary>
public sealed class ShouChongAwardInfo : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    /// <summary>Shown from this battle level on.</summary>
    public int Level { get; init; }
    /// <summary>Yuan paid in all.</summary>
    public int PayCount { get; init; }
    /// <summary><see cref="ShouChongAwardType"/>s of the first claim.</summary>
    public ImmutableArray<int> AwardTypes1 { get; init; }
    public ImmutableArray<int> AwardCounts1 { get; init; }
    public ImmutableArray<int> AwardTypes2 { get; init; }
    public ImmutableArray<int> AwardCounts2 { get; init; }
    public ImmutableArray<int> AwardTypes3 { get; init; }
    public ImmutableArray<int> AwardCounts3 { get; init; }

    /// <summary>The hero whom these rewards bring and raise.</summary>
    public const int HeroID = 2;

    /// <param name="claim">0 to 2.</param>
    public List<Goods> ToGoods(int claim) => claim switch
    {
        0 => [.. AwardTypes1.Zip(AwardCounts1, Award)],
        1 => [.. AwardTypes2.Zip(AwardCounts2, Award)],
        2 => [.. AwardTypes3.Zip(AwardCounts3, Award)],
        _ => [],
    };

    static Goods Award(int type, int count) => (ShouChongAwardType)type switch
    {
        ShouChongAwardType.XiaoYaoHero => new(GoodsKind.Hero, 1, HeroID),
        ShouChongAwardType.XiaoYaoHeroDeBris => new(GoodsKind.HeroFragments, count, HeroID),
        ShouChongAwardType.Gold => Rewards.WholeTwoHours(count),
        ShouChongAwardType.Ingot => new(GoodsKind.Ingots, count),
        ShouChongAwardType.CopperBox => Goods.Boxes(BoxGetType.青铜宝箱, count),
        ShouChongAwardType.SilverBox => Goods.Boxes(BoxGetType.白银宝箱, count),
        ShouChongAwardType.GoldenBox => Goods.Boxes(BoxGetType.黄金宝箱, count),
        _ => default,
    };
}

/// <summary>Rewards for what a player has paid in all.</summary>
public enum ShouChongAwardType
{
    XiaoYaoHero,
    XiaoYaoHeroDeBris,
    Gold,
    Ingot,
    CopperBox,
    SilverBox,
    GoldenBox,
}
