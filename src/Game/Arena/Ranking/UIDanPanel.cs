using Shanmen.Game.Store;

namespace Shanmen.Game.Arena;

/// <summary>A season has ended: the player's stage from now on, and what his final rank has brought him.</summary>
public sealed class UIDanPanel : UIBase, IGalleryScreen
{
    [Node] WordArt headline, danText;
    [Node] Image danIcon;
    [Node] Label oldRand, oldDan, hint;
    [Node] ItemList<RewardTile> awards;
    [Node] Button confirm;

    IReadOnlyList<StoreOneGoods> rankAwards = [];

    protected override void Wake() => confirm.Clicked += Close;

    void Close()
    {
        Hide();
        if (rankAwards.Count > 0) Draws.Show(rankAwards);
        else Draws.OpenWaiting();
    }

    /// <summary>It only shows: the rewards have been paid.</summary>
    /// <param name="rankAwards">What the last ranks that he reached have brought; shown afterwards.</param>
    public void Init(int stage, int closedStage, int finalRank, IReadOnlyList<StoreOneGoods> rankAwards)
    {
        this.rankAwards = rankAwards;
        if (stage != closedStage) headline.Word = "Title_Duanwei";
        else headline.Word = stage == Seasons.LastStage ? "Title_dwjs" : "Title_zjzl";
        danIcon.Sprite = Seasons.Emblem(stage);
        danText.Word = "Text_Rank0" + Seasons.Known(stage);
        oldRand.Text = "您当前排名:" + finalRank;
        oldDan.Text = Seasons.Name(closedStage) + "结算奖励";
        hint.Active = stage < Seasons.LastStage;
        UpdateAwardUI(Seasons.GetAwardList(finalRank, closedStage));
        AudioManager.Play("gxhd");
    }

    void UpdateAwardUI(List<Goods> paid) => awards.Fill(paid, static (tile, goods) => tile.Fill(goods));

    public override void Hide()
    {
        base.Hide();
        UIColiseumPanel.Instance.RequestGetGroupInfo();
    }

    double IGalleryScreen.ShowSeconds => 1;

    void IGalleryScreen.FillForGallery() => Init(2, 1, 12, rankAwards: []);

    [GalleryState]
    void Stays() => Init(1, 1, 58, rankAwards: []);
}
