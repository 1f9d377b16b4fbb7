namespace Shanmen.Game.Store;

/// <summary>Lists what the player has got. Boxes and lots among it are opened when it closes.</summary>
public sealed class UICongarGetPop : DrawPop, IGalleryScreen
{
    /// <summary>What the panel needs above and below the goods.</summary>
    const float FrameHeight = 232;

    [Node] Button closeBtn, yesBtn;
    [Node] Node body, crest;
    [Node] RewardGrid goodsList;
    IReadOnlyList<StoreOneGoods> lines = [];
    /// <summary>Video tickets that are shown when this list closes.</summary>
    int? hideAndShowGYQCount;

    public static void Open(IReadOnlyList<StoreOneGoods> lines, bool isQueue = false) =>
        UIManager.Instance.ShowPopUp<UICongarGetPop>(isQueue: isQueue).Init(lines);

    protected override void Wake()
    {
        // Behind the panel's frame.
        crest.Index = 0;
        closeBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
    }

    protected override void Enabled()
    {
        AudioManager.Play("gxhd");
        Init(lines);
    }

    void Init(IReadOnlyList<StoreOneGoods> goods)
    {
        goodsList.Fill(lines = goods);
        body.Size = body.Size with { Y = goodsList.Node.Size.Y + FrameHeight };
    }

    /// <summary>Shows one good of the daily store, whose key decides the picture. The store itself hands over a list.</summary>
    public void Init(ShopList_XiaKeStore info, int heroID)
    {
        var line = new StoreOneGoods(info.icon, info.GetCount, info.Name, AtlasType.StorePanel);
        var stone = BatchStone(GameData.PlayerInfo.NowMaxForgeStoneID);
        var shown = info.ShopListID switch
        {
            1 => line with { icon = "ui_S" + Goods.ShownStoneLevel(), atlasType = AtlasType.StonePanel },
            2 or 3 => line with { atlasType = AtlasType.HeroPanel },
            4 => line with { icon = StaticData.GetInfo<HeroInfo>(heroID)!.Icon, atlasType = AtlasType.HeroPanel },
            6 => new("ui_S" + stone, info.GetCount, "获得" + StaticData.GetInfo<Mineral>(stone)?.Name, AtlasType.StonePanel),
            _ => line,
        };
        Init([shown]);

        static int BatchStone(int best) => best switch { <= 7 => best, <= 10 => 8, <= 12 => 9, <= 15 => 10, _ => 11 };
    }

    public void InitGuanYingQuan(int count) => Init([new Goods(GoodsKind.VideoTickets, count).Line()]);

    public void HideAndShowGuanYingQuan(int count) => hideAndShowGYQCount = count;

    protected override void GoOn()
    {
        if (hideAndShowGYQCount is { } count)
            App.Post(() => UIManager.Instance.ShowPopUp<UICongarGetPop>().InitGuanYingQuan(count));
        else Draws.OpenWaiting();
        hideAndShowGYQCount = null;
    }

    double IGalleryScreen.ShowSeconds => 1.5;

    void IGalleryScreen.FillForGallery() => Init(Goods.Pay(StaticData.GetInfo<ShopList_Libao>(1)!.ToGoods(), GoodsSource.Pack));

    [GalleryState]
    void Many() => Init([.. StaticData.Rows<WorldStage>().Take(7).Select(row => row.ToGoods().Line())]);
}
