namespace Shanmen.Game.Dungeons;

/// <summary>The points won today as a bar, on which their rewards stand.</summary>
public sealed class DungeonDayBar : Component
{
    [Node] Label progressText;
    [Node] ScrollView progressScroll;
    [Node] Bar progress;
    [Node] ItemList<DungeonPrize> rewardParent;
    [Node] Button PointRewardBtn;
    [Node] Node rewardRedPoint;

    protected override void Wake()
    {
        PointRewardBtn.Clicked += static () => UIManager.Instance.ShowPopUp<UIEctypePointRewordPop>();
        this.Listen(ShowEctypeOccupyReward, Const.Event_EctypePointRewardsStateChange);
    }

    /// <summary>Shows the rewards, and scrolls to the next one to take.</summary>
    public void Init()
    {
        ShowEctypeOccupyReward();
        var taken = StaticData.Rows<EctypePointNumReward>().TakeWhile(static row => Prizes.StateOf(row) == PrizeState.Taken).Count();
        progressScroll.ScrollTo(rewardParent[Math.Min(taken, rewardParent.Count - 1)].Node);
    }

    void ShowEctypeOccupyReward()
    {
        var rows = StaticData.Rows<EctypePointNumReward>();
        var most = rows[^1].Stage;
        var won = Math.Min(DungeonRun.Record.OccupyNum, most);
        progressText.Text = $"{won}/{most}";
        progress.Value = (float)won / most;
        rewardParent.Fill(rows, (marker, row) =>
        {
            marker.Node.X = progress.Node.Size.X * ((float)row.Stage / most - 0.5f);
            RefreshOccupyReward(marker, row);
        }, Prizes.GetOccupyReward);
        rewardRedPoint.Active = rows.Any(static row => Prizes.StateOf(row) == PrizeState.Due);
    }

    static void RefreshOccupyReward(DungeonPrize marker, EctypePointNumReward row) =>
        marker.Fill(row.ToGoods().Line().Sprite, "x" + row.RewardNum, Prizes.StateOf(row));
}
