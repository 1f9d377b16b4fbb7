namespace Shanmen.Game;

/// <summary>The reward of one sign-in day. Its name decides what is given.</summary>
public sealed class Sign : Row
{
    public int SignID { get; init; }
    public string Name { get; init; }
    public new int GetType { get; init; } // unread
    public int GetCount { get; init; }
    /// <summary>On the first day also the name of the hero who is shown.</summary>
    public string icon { get; init; }

    /// <summary>The hero of the first day, and the fragments that a player gets who has him.</summary>
    public const int HeroID = 1, HeroFragments = 5;

    public Goods ToGoods() => Name switch
    {
        "元宝" => new(GoodsKind.Ingots, GetCount),
        "侠客" when GameData.PlayerInfo.HeroListInfo.ContainsKey(HeroID) => new(GoodsKind.HeroFragments, HeroFragments, HeroID),
        "侠客" => new(GoodsKind.Hero, 1, HeroID),
        "铜宝箱" => Goods.Boxes(BoxGetType.青铜宝箱),
        "银宝箱" => Goods.Boxes(BoxGetType.白银宝箱),
        "金宝箱" => Goods.Boxes(BoxGetType.黄金宝箱),
        "豪杰签" => Goods.HeroDraw(GetHeroType.haojie),
        "英雄签" => Goods.HeroDraw(GetHeroType.yingxiong),
        _ => default,
    };
}
