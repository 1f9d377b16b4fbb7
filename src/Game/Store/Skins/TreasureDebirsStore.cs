/*
 * Shows the day's offers and lets a video replace them. InitUI is the one place that draws: the
 * shop calls it on its own updates, and here it follows a new day and a watched video. Players
 * below the level of Drill see the offers greyed, without timer or button.
 */
namespace Shanmen.Game.Store;

/// <summary>Three offers of treasure fragments, renewed at midnight and for a video.</summary>
public sealed class TreasureDebirsStore : Component
{
    [Node] ItemList<UITreasureStoreItem> ItemList;
    [Node] PriceButton RefreshBtn;
    [Node] Label RefreshTimeDownTF;
    [Node] Node heading;

    protected override void Wake()
    {
        RefreshBtn.Clicked += RefreshBtnEvent;
        RefreshTimeDownTF.CountDown(TimeUtil.NextMidnight, static left => "初始化时间 " + TimeUtil.GetSecondClock(left));
        this.Listen(InitUI, Const.Event_NewDay);
    }

    public void InitUI()
    {
        var isOpen = GameData.PlayerInfo.MaxLevel >= Features.LevelOf(FunctionType.Drill);
        // Has to run before the list is filled, so that the tiles show the offers as they stand
        // after the daily renewal.
        TreasureCtro.RefreshDayReward();
        ItemList.Fill(TreasureCtro.TreasureData.TreasureStoreItemDatas!, (tile, offer) => tile.Init(offer, isOpen));
        ItemList.Node.Grey = !isOpen;
        RefreshBtn.Active = RefreshTimeDownTF.Active = isOpen;
        // Its line ends where the time begins.
        heading.Size = heading.Size with { X = isOpen ? 210 : 660 };
        // Decides only how the button looks; RefreshBtnEvent asks CanRefreshStore again when it is
        // tapped.
        if (TreasureCtro.CanRefreshStore()) RefreshBtn.ShowVideo("刷新");
        else RefreshBtn.ShowSoldOut("明日再来");
    }

    void RefreshBtnEvent() =>
        ADManager.ShowRwAd("xl_llsc_refresh_video", new(static () => !TreasureCtro.CanRefreshStore(), ""), RefreshSuccessEvent);

    void RefreshSuccessEvent()
    {
        // The offers are replaced first, because InitUI draws whatever the treasure data holds.
        TreasureCtro.RefreshTreasureStoreItemDatas();
        InitUI();
    }
}
