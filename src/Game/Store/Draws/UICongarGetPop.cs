namespace Shanmen.Game.Store;

/// <summary>Lists what the player has got. Boxes and lots among it are opened when it closes.</summary>
public sealed class UICongarGetPop : DrawPop, IGalleryScreen
{
    /// <summary>What the panel needs above and below the goods.</summary>
    const float FrameHeight = 232, LoneHeight = 310;
    const float LoneDelay = 0.2f;

    [Node] Button closeBtn, yesBtn;
    [Node] Node body, crest, loneCrest, loneText;
    [Node] RewardGrid goodsList;
    /// <summary>A thing that comes alone is shown large, on a cushion before a light of its quality.</summary>
    [Node] Image loneThing;
    /// <summary>Faces and skills end at the edges of their pictures, and keep a frame.</summary>
    [Node] RewardTile loneFace;
    [Node] Effect light;
    [Node] Label loneName, loneCount;
    IReadOnlyList<StoreOneGoods> lines = [];
    /// <summary>Video tickets that are shown when this list closes.</summary>
    int? hideAndShowGYQCount;

    public static void Open(IReadOnlyList<StoreOneGoods> lines, bool isQueue = false) =>
        UIManager.Instance.ShowPopUp<UICongarGetPop>(isQueue: isQueue).Init(lines);

    protected override void Wake()
    {
        // Behind the panel's frame.
        crest.Index = loneCrest.Index = 0;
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
        lines = goods;
        var isAlone = lines.Count == 1;
        loneCrest.Active = loneText.Active = isAlone;
        crest.Active = goodsList.Active = !isAlone;
        if (isAlone) ShowAlone(lines[0]);
        else goodsList.Fill(lines);
        body.Size = body.Size with { Y = isAlone ? LoneHeight : goodsList.Node.Size.Y + FrameHeight };
    }

    void ShowAlone(StoreOneGoods line)
    {
        light.Play = $"gear_light_{line.Quality}";
        var needsFrame = line.atlasType == AtlasType.HeroPanel;
        loneThing.Active = !needsFrame;
        loneFace.Active = needsFrame;
        if (needsFrame) loneFace.Fill(line.Sprite, quality: line.Quality);
        else loneThing.Sprite = line.Sprite;
        loneName.Text = line.name;
        loneCount.Text = line.CountText;
        (needsFrame ? loneFace.Node : loneThing.Node).PopInAfter(LoneDelay);
        loneCount.Node.StampAfter(LoneDelay);
    }

    public void InitGuanYingQuan(int count) => Init([new Goods(GoodsKind.VideoTickets, count).Line()]);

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
    void One() => Init([new Goods(GoodsKind.Ingots, 100).Line()]);

    [GalleryState]
    void OneFace() => Init([new Goods(GoodsKind.HeroFragments, 5, 3).Line()]);

    [GalleryState]
    void Many() => Init([.. StaticData.Rows<WorldStage>().Take(7).Select(row => row.ToGoods().Line())]);

    // ---- Nothing in the game calls these.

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

    public void HideAndShowGuanYingQuan(int count) => hideAndShowGYQCount = count;
}
