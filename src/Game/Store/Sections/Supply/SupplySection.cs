namespace Shanmen.Game.Store;

/// <summary>The three supply boxes, and a video that shortens their waits.</summary>
public sealed class SupplySection : StoreSection
{
    public const int SpeedUpsADay = 10;

    [Node] ItemList<SupplyTile> daySupplyList;
    [Node] PriceButton daySupplyVedioBtn;
    [Node] Label bigBoxOpenText;

    static VideoLimit Limit => new(static () => Player.DaySupply_SpeedUpCount >= SpeedUpsADay, "一天最多视频加速10次");

    protected override void Wake()
    {
        daySupplyVedioBtn.Clicked += () => ADManager.ShowRwAd("mrbj_js4_video", Limit, SpeedUp);
        this.Listen(ShowRound, Const.Event_OpenDaySupplyCountChange);
    }

    public override void Refresh()
    {
        OfferVideo(daySupplyVedioBtn, "加速4小时", Limit);
        daySupplyList.Fill(SupplyBox.All, static (tile, box) => tile.Fill(box), tapped: static box => box.Take());
    }

    void ShowRound() => bigBoxOpenText.Text = $"再开<color=#FF0000>{GameData.LargeBoxesARound - Player.DaySupply_BigCount}</color>次即可获得";

    void SpeedUp()
    {
        GameData.DaySupplyUpSpeedCount(isRecord: false);
        GameData.DaySupplyUpSpeed();
        Refresh();
    }
}
