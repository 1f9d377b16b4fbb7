namespace Shanmen.Game.Store;

/// <summary>All results of a run whose rest was skipped.</summary>
public abstract class DrawSummary : DrawPop
{
    /// <summary>What the tray needs above and below the tiles.</summary>
    const float RimHeight = 70;

    [Node] Button closeBtn;
    [Node] Node tray;
    [Node] RewardGrid popListParent;

    protected override void Wake() => closeBtn.Clicked += Hide;

    protected override void GoOn() => Draws.OpenWaiting();

    /// <param name="shining">The quality from which a result stands in a light.</param>
    protected void Init(IEnumerable<(Goods Goods, Gain Gain)> results, int shining)
    {
        AudioManager.Play("gxhd");
        List<StoreOneGoods> lines = [.. results.Select(result => result.Goods.Line() with { count = 0, Gain = result.Gain })];
        foreach (var (tile, line) in popListParent.Fill(lines).Zip(lines))
        {
            tile.Glows = line.Quality >= shining;
            tile.Node.Parent!.Get<DrawnTile>()!.Fill(line);
        }
        tray.Size = tray.Size with { Y = popListParent.Node.Size.Y + RimHeight };
    }
}

/// <summary>What a tile of a summary tells besides: a hero's rarity, and what became of the result.</summary>
public sealed class DrawnTile : Component
{
    [Node] Image badge;
    [Node] Node newMark, betterMark;
    [Node] Label fragments;

    public void Fill(StoreOneGoods line)
    {
        badge.Active = line.Goods.Kind == GoodsKind.Hero;
        if (badge.Active) badge.Sprite = Rarities.Badge(StaticData.GetInfo<HeroInfo>(line.Goods.Parameter)!.Rarity);
        newMark.Active = line.Gain == Gain.New;
        betterMark.Active = line.Gain == Gain.Better;
        fragments.Node.Parent!.Active = line.Gain == Gain.Fragments;
        fragments.Text = $"碎片X{line.Goods.AsFragments().Count}";
    }
}
