namespace Shanmen.Game.Store;

/// <summary>The month card as the store and its pop-up show it: to be bought, or with the day's reward.</summary>
public sealed class MonthCardOffer : StoreSection
{
    [Node] PriceButton yuekaBuyBtn;
    [Node] Label residueTime;
    [Node] RewardTile welcome;
    [Node] ItemList<RewardTile> daily;
    [Node] Node redPoint;
    (long Time, bool HasReward) shown;

    protected override void Wake()
    {
        yuekaBuyBtn.Clicked += BuyOrClaim;
        this.Listen(YueKaRefresh, Const.Event_Pay_YuekeOpen);
    }

    // The card may run out, a day may begin, and the pop-up may pay while the store lies below it.
    protected override void Step()
    {
        if (shown != (TimeUtil.GetTimeStamp(), MonthCard.HasReward)) YueKaRefresh();
    }

    protected override void Enabled() => YueKaRefresh();

    public void YueKaRefresh()
    {
        MonthCard.StrikeOut();
        shown = (TimeUtil.GetTimeStamp(), MonthCard.HasReward);
        var isTaken = MonthCard.IsActive && !MonthCard.HasReward;
        welcome.Fill(MonthCard.Welcome);
        welcome.Taken = MonthCard.IsActive;
        daily.Fill(MonthCard.DailyReward, (tile, goods) =>
        {
            tile.Fill(goods);
            tile.Taken = isTaken;
        });
        residueTime.Text = MonthCard.IsActive ? $"剩余：{MonthCard.DaysLeft}天" : "未激活";
        if (isTaken) yuekaBuyBtn.ShowFinished("今日已领取");
        else if (MonthCard.IsActive) yuekaBuyBtn.ShowFree("领取");
        else yuekaBuyBtn.ShowCost("", $"￥{MonthCard.Yuan} 购买");
        redPoint.Active = MonthCard.HasReward;
    }

    void BuyOrClaim()
    {
        if (MonthCard.IsActive) MonthCard.YuekaGetRewordEvent();
        else MonthCard.YueKaBuyEvent();
        YueKaRefresh();
    }
}
