namespace Shanmen.Game.Store;

/// <summary>The boxes of soldiers' gear, and a video that shortens all their waits.</summary>
public sealed class BoxSection : StoreSection
{
    public const int SpeedUpsADay = 50, SpeedUpSeconds = 4 * TimeUtil.Hour;

    [Node] ItemList<StoreBoxItem> tiles;
    [Node] PriceButton refreshBoxStoreBtn;

    public StoreBoxItem Bronze => tiles[0];

    static VideoLimit Limit => new(static () => Player.Box_SpeedUpCount >= SpeedUpsADay, "一天最多视频加速50次");

    protected override void Wake() => refreshBoxStoreBtn.Clicked += () => ADManager.ShowRwAd("box_js4_video", Limit, SpeedUp);

    public override void Refresh()
    {
        OfferVideo(refreshBoxStoreBtn, "加速4小时", Limit);
        tiles.Fill(BoxOffer.All, static (tile, box) => tile.Fill(box));
    }

    void SpeedUp()
    {
        GameData.SpeedUpBoxTime(SpeedUpSeconds);
        Refresh();
    }
}
