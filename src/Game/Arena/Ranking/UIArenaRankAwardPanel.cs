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

    /// <summary>True when a reward waits for this rank.</summary>
    public static bool IsRedPoint(int dan, int rand) => Seasons.RankAwards(dan).Any(award => IsReached(award, rand) && !IsTaken(award));

    /// <summary>Rank 0 is no rank yet.</summary>
    static bool IsReached(ArenaRankAwardRow award, int rank) => rank > 0 && rank <= award.StartLv;

    static bool IsTaken(ArenaRankAwardRow award) => Record.RandAwardRecord.Contains(award.ID);

    protected override void Wake() => closeBtn.Clicked += Hide;

    public override void Refresh()
    {
        UpdateUI();
        var best = Seasons.RankAwards(Record.Dan).ToList().FindIndex(static award => IsReached(award, Record.MaxRand));
        group.Node.Parent!.Get<ScrollView>()!.MoveTo(new(0, Math.Max(0, best) * RowDistance));
    }

    void UpdateUI()
    {
        bestText.Text = $"{Seasons.Name(Record.Dan)}　本赛季最高排名：{(Record.MaxRand > 0 ? Record.MaxRand : "暂无")}";
        group.Fill(Seasons.RankAwards(Record.Dan),
            (entry, award) => entry.Init(award, IsReached(award, Record.MaxRand), IsTaken(award), () => Take(award)));
    }

    void Take(ArenaRankAwardRow award)
    {
        GameData.ArenaRandAwardRecord(award.ID);
        Draws.Give(award.ToGoods(), GoodsSource.Arena);
        UpdateUI();
    }

    void IGalleryScreen.PrepareForGallery()
    {
        GameData.UpdateMaxRank((int)RankType.Knight, 27, isClear: true);
        GameData.ArenaRandAwardRecord(Seasons.RankAwards(Record.Dan).Last().ID);
    }
}

/// <summary>A rank to reach, and what it brings.</summary>
public sealed class UIArenaRankAwardItem : Component
{
    [Node] Label rankText;
    [Node] PriceButton get;
    [Node] ItemList<RewardTile> awards;

    public void Init(ArenaRankAwardRow award, bool isReached, bool isTaken, Action take)
    {
        rankText.Text = $"{award.StartLv}";
        awards.Fill(award.ToGoods(), (tile, goods) =>
        {
            tile.Fill(goods);
            tile.Taken = isTaken;
        });
        if (isReached && !isTaken) get.ShowFree("领取");
        else get.ShowSoldOut(isTaken ? "已领取" : "未达到");
        get.OnClick = take;
    }
}
