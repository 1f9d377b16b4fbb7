namespace Shanmen.Game.Dungeons;

/// <summary>All rewards for the points won today.</summary>
public sealed class UIEctypePointRewordPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] ItemList<PointRewardItem> items;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        Listen(Refresh, Const.Event_EctypePointRewardsStateChange);
    }

    public override void Refresh() => items.Fill(StaticData.Rows<EctypePointNumReward>(), static (item, row) => item.Init(row));

    void IGalleryScreen.PrepareForGallery()
    {
        DungeonRun.Record.OccupyNum = 6;
        GameData.RecordEctypeOccupyRewardGet(0);
    }
}

/// <summary>The reward for so many points won today.</summary>
public sealed class PointRewardItem : Component
{
    [Node] RewardTile reward;
    [Node] Label DescribeTF, stateText;
    [Node] Button CanGetBtn;

    public void Init(EctypePointNumReward row)
    {
        var line = row.ToGoods().Line();
        reward.Fill(line.Sprite, line.CountText, quality: line.Quality);
        DescribeTF.Text = $"击败{row.Stage}个据点的敌人";
        CanGetBtn.OnClick = () => Prizes.GetOccupyReward(row);
        RefreshState(row);
    }

    void RefreshState(EctypePointNumReward row)
    {
        var state = Prizes.StateOf(row);
        reward.Taken = state == PrizeState.Taken;
        stateText.Text = state == PrizeState.Taken ? "已领取" : $"{DungeonRun.Record.OccupyNum}/{row.Stage}";
        stateText.Active = state != PrizeState.Due;
        CanGetBtn.Active = state == PrizeState.Due;
    }
}
