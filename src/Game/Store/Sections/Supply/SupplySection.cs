/*
 * Lists the boxes and offers the video that speeds them up. Tiles and button are drawn from the
 * player's record, so DaySupplyRefresh has to follow whatever changes that record.
 */
namespace Shanmen.Game.Store;

/// <summary>The three supply boxes, and a video that shortens their waits.</summary>
public sealed class SupplySection : StoreSection
{
    public const int SpeedUpsADay = 10;

    [Node] ItemList<SupplyTile> daySupplyList;
    [Node] PriceButton daySupplyVedioBtn;

    /// <summary>
    /// Made anew for each use; the button's look and the video itself are thus held to the same
    /// test, reached at the tenth speed-up.
    /// </summary>
    static VideoLimit Limit => new(static () => GameData.SupplySpeedUps.Value >= SpeedUpsADay, "一天最多视频加速10次");

    protected override void Wake() => daySupplyVedioBtn.Clicked += DaySupplySpeedUpEvent;

    protected override void Enabled() => DaySupplyRefresh();

    public void DaySupplyRefresh()
    {
        SpeedUpBtnRefresh();
        daySupplyList.Fill(SupplyBox.All, static (tile, box) => tile.Fill(box), tapped: static box => box.VideoDaySupply());
    }

    void SpeedUpBtnRefresh() => OfferVideo(daySupplyVedioBtn, "加速4小时", Limit);

    void DaySupplySpeedUpEvent() => ADManager.ShowRwAd("mrbj_js4_video", Limit, SpeedUp);

    /// <summary>
    /// The redraw comes last, since it reads both the new count and the shortened waits.
    /// </summary>
    void SpeedUp()
    {
        GameData.DaySupplyUpSpeedCount();
        GameData.DaySupplyUpSpeed();
        DaySupplyRefresh();
    }
}
