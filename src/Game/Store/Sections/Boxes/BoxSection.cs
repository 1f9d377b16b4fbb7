namespace Shanmen.Game.Store;

/// <summary>The boxes of soldiers' gear, and a video that shortens all their waits.</summary>
public sealed class BoxSection : StoreSection
{
    public const int SpeedUpsADay = 50, SpeedUpSeconds = 4 * TimeUtil.Hour;

    [Node] ItemList<StoreBoxItem> tiles;
    [Node] PriceButton refreshBoxStoreBtn;

    public StoreBoxItem Bronze => tiles[0];

    static VideoLimit Limit => new(static () => GameData.BoxSpeedUps.Value >= SpeedUpsADay, "一天最多视频加速50次");

    protected override void Wake() => refreshBoxStoreBtn.Clicked += RefreshBoxEvent;

    protected override void Enabled() => InitShopList_Box();

    public void InitShopList_Box()
    {
        RefreshSpeedUpBtn();
        tiles.Fill(BoxOffer.All, static (tile, box) => tile.Init(box));
    }

    void RefreshSpeedUpBtn() => OfferVideo(refreshBoxStoreBtn, "加速4小时", Limit);

    void RefreshBoxEvent() => ADManager.ShowRwAd("box_js4_video", Limit, RefreshBoxShop);

    void RefreshBoxShop()
    {
        GameData.SpeedUpBoxTime(SpeedUpSeconds);
        InitShopList_Box();
    }
}
