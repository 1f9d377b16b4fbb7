namespace Shanmen.Game.Store;

/// <summary>What one of a tier's three claims brings, stamped when it is taken.</summary>
public sealed class UIShouChongRewardItem : Component
{
    [Node] Label day;
    [Node] Image[] icon;
    [Node] Label[] count;
    [Node] Node lockImage;

    public void Fill(ShouChongAwardInfo tier, int claim)
    {
        day.Text = $"第{claim + 1}天";
        foreach (var (picture, words, goods) in icon.Zip(count, tier.ToGoods(claim)))
        {
            var line = goods.Line();
            picture.Sprite = line.Sprite;
            words.Text = $"{ShortName(goods) ?? line.name}x{line.CountText}";
        }
        lockImage.Active = claim < RechargeTiers.Claimed(tier);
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
