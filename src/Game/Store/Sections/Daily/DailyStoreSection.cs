namespace Shanmen.Game.Store;

/// <summary>The goods of the day, and a video for other ones.</summary>
public sealed class DailyStoreSection : StoreSection
{
    [Node] ItemList<DailyGoodTile> tiles;
    [Node] PriceButton refreshXiaKeStoreBtn;
    bool isBatchRunning;

    static VideoLimit Limit => new(static () => DailyStore.RollsLeft <= 0, "一天最多刷新5次");

    protected override void Wake() => refreshXiaKeStoreBtn.Clicked += VideoRefreshXiaKeStoreEvent;

    // A batch of stones gets the level of the running one, which the forge's machine uses up meanwhile.
    protected override void Step()
    {
        if (isBatchRunning != Player.NowCanCreateStoneCount > 0) RefreshXiaKeStoreUI();
    }

    protected override void Enabled() => RefreshXiaKeStoreUI();

    public void RefreshXiaKeStoreUI()
    {
        DailyStore.Renew();
        isBatchRunning = Player.NowCanCreateStoneCount > 0;
        OfferVideo(refreshXiaKeStoreBtn, $"刷新{DailyStore.RollsLeft}/{DailyStore.RollsADay}", Limit);
        tiles.Fill(DailyStore.Goods, static (tile, good) => tile.Fill(good),
            tapped: good => good.XiakeStorePlayerVedio(RefreshXiaKeStoreUI));
    }

    void VideoRefreshXiaKeStoreEvent() => ADManager.ShowRwAd("mrsd_refresh_video", Limit, RefreshXiaKeStoreEvent);

    void RefreshXiaKeStoreEvent()
    {
        DailyStore.RollAgain();
        RefreshXiaKeStoreUI();
    }
}
