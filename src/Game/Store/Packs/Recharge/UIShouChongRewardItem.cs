namespace Shanmen.Game.Store;

/// <summary>What one of a tier's three claims brings, stamped when it is taken.</summary>
public sealed class UIShouChongRewardItem : Component
{
    readonly record struct RewardItem(string sprite, string countDes);

    [Node] Label day;
    [Node] Image[] icon;
    [Node] Label[] count;
    [Node] Node lockImage;

    public void Init(ShouChongAwardInfo tier, int claim)
    {
        day.Text = $"第{claim + 1}天";
        foreach (var (picture, words, goods) in icon.Zip(count, tier.ToGoods(claim)))
        {
            var item = GetInfo(goods);
            picture.Sprite = item.sprite;
            words.Text = item.countDes;
        }
        lockImage.Active = claim < RechargeTiers.Claimed(tier);
    }

    static RewardItem GetInfo(Goods goods)
    {
        var line = goods.Line();
        return new(line.Sprite, $"{ShortName(goods) ?? line.name}x{line.CountText}");
    }

    static string? ShortName(Goods goods) => (goods.Kind, (BoxGetType)goods.Parameter) switch
    {
        (GoodsKind.HeroFragments, _) => "碎片",
        (GoodsKind.Box, BoxGetType.青铜宝箱) => "铜宝箱",
        (GoodsKind.Box, BoxGetType.白银宝箱) => "银宝箱",
        (GoodsKind.Box, _) => "金宝箱",
        _ => null,
    };
}
