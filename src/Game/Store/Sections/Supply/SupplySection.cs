namespace Shanmen.Game.Store;

/// <summary>The three supply boxes, and a video that shortens their waits.</summary>
public sealed class SupplySection : StoreSection
{
    public const int SpeedUpsADay = 10;

    [Node] ItemList<SupplyTile> daySupplyList;
    [Node] PriceButton daySupplyVedioBtn;
    [Node] Label bigBoxOpenText;

    static VideoLimit Limit => new(static () => GameData.SupplySpeedUps.Value >= SpeedUpsADay, "一天最多视频加速10次");

    protected override void Wake()
    {
        daySupplyVedioBtn.Clicked += DaySupplySpeedUpEvent;
        this.Listen(RefreshDaySupplyCount, Const.Event_OpenDaySupplyCountChange);
    }

    protected override void Enabled() => DaySupplyRefresh();

    public void DaySupplyRefresh()
    {
        SpeedUpBtnRefresh();
        daySupplyList.Fill(SupplyBox.All, static (tile, box) => tile.Fill(box), tapped: static box => box.VideoDaySupply());
    }

    void RefreshDaySupplyCount() =>
        bigBoxOpenText.Text = $"再开{Marked.Warning(GameData.LargeBoxesARound - Player.DaySupply_BigCount)}次即可获得";

    void SpeedUpBtnRefresh() => OfferVideo(daySupplyVedioBtn, "加速4小时", Limit);

    void DaySupplySpeedUpEvent() => ADManager.ShowRwAd("mrbj_js4_video", Limit, SpeedUp);

    void SpeedUp()
    {
        GameData.DaySupplyUpSpeedCount();
        GameData.DaySupplyUpSpeed();
        DaySupplyRefresh();
    }
}
