namespace Shanmen.Game.Store;

/// <summary>Three offers of treasure fragments, renewed at midnight and for a video.</summary>
public sealed class TreasureDebirsStore : Component
{
    [Node] ItemList<UITreasureStoreItem> ItemList;
    [Node] PriceButton RefreshBtn;
    [Node] Label RefreshTimeDownTF, lockText;
    [Node] Node LockMask;

    protected override void Wake()
    {
        RefreshBtn.Clicked += RefreshBtnEvent;
        RefreshTimeDownTF.CountDown(TimeUtil.NextMidnight, static left => "初始化时间 " + TimeUtil.GetSecondClock(left));
        this.Listen(InitUI, Const.Event_NewDay);
    }

    public void InitUI()
    {
        TreasureCtro.RefreshDayReward();
        ItemList.Fill(TreasureCtro.TreasureData.TreasureStoreItemDatas!, static (tile, offer) => tile.Init(offer));
        if (TreasureCtro.CanRefreshStore()) RefreshBtn.ShowVideo("刷新");
        else RefreshBtn.ShowSoldOut("明日再来");
        LockMaskShow();
    }

    void LockMaskShow()
    {
        var isOpen = GameData.PlayerInfo.MaxLevel >= Features.LevelOf(FunctionType.Drill);
        lockText.Text = Features.LockText(FunctionType.Drill);
        LockMask.Active = ItemList.Node.Grey = !isOpen;
        RefreshBtn.Active = RefreshTimeDownTF.Active = isOpen;
    }

    void RefreshBtnEvent() =>
        ADManager.ShowRwAd("xl_llsc_refresh_video", new(static () => !TreasureCtro.CanRefreshStore(), ""), RefreshSuccessEvent);

    void RefreshSuccessEvent()
    {
        TreasureCtro.RefreshTreasureStoreItemDatas();
        InitUI();
    }
}
