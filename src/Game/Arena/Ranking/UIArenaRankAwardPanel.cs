using Shanmen.Game.Store;

namespace Shanmen.Game.Arena;

/// <summary>Rewards for the best rank of the season, each to be taken once.</summary>
public sealed class UIArenaRankAwardPanel : UIBase, IGalleryScreen
{
    /// <summary>From one row of the list to the next.</summary>
    const float RowDistance = 151;

    [Node] Button closeBtn;
    [Node] ItemList<UIArenaRankAwardItem> group;
    [Node] Label bestText;

    static ColiseumInfo Record => GameData.PlayerInfo.ArenaInfo;

    static IEnumerable<ArenaRankAwardInfo> Awards => Seasons.GetArenaRankAwardInfo(Record.Dan);

    /// <summary>True when a reward waits for this rank.</summary>
    public static bool IsRedPoint(int dan, int rand) =>
        Seasons.GetArenaRankAwardInfo(dan).Any(award => IsReached(award, rand) && !IsTaken(award));

    /// <summary>Rank 0 is no rank yet.</summary>
    static bool IsReached(ArenaRankAwardInfo award, int rank) => rank > 0 && rank <= award.StartLv;

    static bool IsTaken(ArenaRankAwardInfo award) => Record.RandAwardRecord.Contains(award.ID);

    protected override void Wake() => closeBtn.Clicked += Hide;

    public override void Refresh()
    {
        UpdateUI();
        MoveLocation(Awards.ToList().FindIndex(static award => IsReached(award, Record.MaxRand)));
    }

    /// <summary>Scrolls a row to the top.</summary>
    void MoveLocation(int index) => group.Node.Parent!.Get<ScrollView>()!.MoveTo(new(0, Math.Max(0, index) * RowDistance));

    void UpdateUI()
    {
        bestText.Text = $"{Seasons.Name(Record.Dan)}　本赛季最高排名：{(Record.MaxRand > 0 ? Record.MaxRand : "暂无")}";
        group.Fill(Awards, (entry, award) => entry.Init(award, IsReached(award, Record.MaxRand), IsTaken(award), taken: UpdateUI));
    }

    void IGalleryScreen.PrepareForGallery()
    {
        GameData.UpdateMaxRank((int)RankType.Knight, 27, isClear: true);
        GameData.ArenaRandAwardRecord(Awards.Last().ID);
    }

    // ---- Nothing in the game calls this.

    /// <summary>The list pays nothing by itself; each row does when it is claimed.</summary>
    public static bool IsGainAward() => false;
}

/// <summary>A rank to reach, and what it brings.</summary>
public sealed class UIArenaRankAwardItem : Component
{
    [Node] Label rankText;
    [Node] PriceButton get;
    [Node] ItemList<RewardTile> awards;

    public void Init(ArenaRankAwardInfo awardInfo, bool isReached, bool isTaken, Action taken)
    {
        rankText.Text = $"{awardInfo.StartLv}";
        UpdateAwardUI(awardInfo.ToGoods(), isTaken);
        if (isTaken) Claimed();
        else UnClaimed(isReached);
        get.OnClick = () =>
        {
            Get(awardInfo);
            taken();
        };
    }

    void UpdateAwardUI(List<Goods> goods, bool isTaken)
    {
        var lines = goods.Select(static one => Named(one.Line()));
        awards.Fill(lines, (tile, line) =>
        {
            tile.Fill(line.Sprite, line.CountText, line.name, line.Quality);
            tile.Taken = isTaken;
        });
    }

    void Claimed() => get.ShowSoldOut("已领取");

    void UnClaimed(bool isReached)
    {
        if (isReached) get.ShowFree("领取");
        else get.ShowSoldOut("未达到");
    }

    static void Get(ArenaRankAwardInfo awardInfo)
    {
        GameData.ArenaRandAwardRecord(awardInfo.ID);
        Draws.Show(Goods.Pay(awardInfo.ToGoods(), GoodsSource.Arena).ConvertAll(Named));
    }

    /// <summary>These awards have a name of their own for the heroes' pills.</summary>
    static StoreOneGoods Named(StoreOneGoods line) => line.Goods.Kind == GoodsKind.ExpBooks ? line with { name = "经验丹" } : line;
}
