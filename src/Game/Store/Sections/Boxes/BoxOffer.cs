namespace Shanmen.Game.Store;

/// <summary>
/// A box of the store. Bronze is free a number of times a day; silver and gold are free after a wait and can be bought
/// meanwhile; a limited box serves one kind of soldier and is sold once in each of its periods.
/// </summary>
public sealed record BoxOffer(ShopList_Box Row)
{
    public const int FreeBronzeADay = 10;
    const int MostADay = 50, RowsOfPavilion = 3, KindsForThreeCandidates = 5;

    public static IEnumerable<BoxOffer> All => StaticData.Rows<ShopList_Box>().Skip(RowsOfPavilion).Select(static row => new BoxOffer(row));

    public static int FreeBronzeLeft => FreeBronzeADay - GameData.FreeBronzeBoxes.Value;

    public BoxGetType Type => (BoxGetType)Row.GetType;

    public bool IsLimited => Row.BoyType != 0;

    public bool IsBronze => !IsLimited && Interval == 0;

    /// <summary>When silver or gold is free again.</summary>
    public long FreeAt => (Type == BoxGetType.白银宝箱 ? Player.GetFreeBaiYinBox : Player.GetFreeHuangJinBox) + Interval;

    public bool IsBoxCanFreeGet => IsBronze || (!IsLimited && TimeUtil.SecondsUntil(FreeAt) <= 0);

    public long PeriodEnd => TimeUtil.GetTimeStamp() + Interval - SecondsPlayed % Interval;

    public bool IsSoldOut => IsLimited && Player.BoxIsBuyList?[Slot] == true;

    static PlayerInfo Player => GameData.PlayerInfo;

    static long SecondsPlayed => Player.BoxSpeedUpTimeSum + TimeUtil.GetTimeStamp() - Player.FirstPlayTime;

    int Interval => Waits.DayToSecond(Row.VideoGetTime_Day, Row.VideoGetTime_Hour, Row.VideoGetTime_Minute);

    int Slot => Type - BoxGetType.青铜限定宝箱;

    static VideoLimit CanNotFreeGet => new(static () => FreeBronzeLeft <= 0, "今日次数已用完");

    VideoLimit DailyLimit => new(() => GameData.BoxesOpenedToday(Type) >= MostADay, "已到限制开启数量");

    /// <summary>The kind that a limited box serves. A new period draws one of the newest kinds, and the box is on sale again.</summary>
    public int UpdateBoxLimitSoldierInfo()
    {
        var period = (int)(SecondsPlayed / Interval);
        if (Player.BoxLimitRoundCount?[Slot] != period || Player.BoxLimitSoldiers?[Slot] is null or 0)
        {
            GameData.RecordBoxLimitRoundCount(Slot, period);
            var candidates = GameData.LastSoldierKinds(Player.MaxSoldierList.Count >= KindsForThreeCandidates ? 3 : 2);
            GameData.UpdateBoxLimitSoldier(Slot, candidates.Count > 0 ? candidates.PickAny() : 1);
        }
        return Player.BoxLimitSoldiers![Slot];
    }

    /// <param name="opened">Runs once the box is open.</param>
    public void VideoBtnEvent(Action opened)
    {
        if (Guides.Runs(GuideType.UnlockStoreGuide)) VideoSucceed(opened);
        else ADManager.ShowRwAd(VideoPlace, IsBronze ? CanNotFreeGet : DailyLimit, () => VideoSucceed(opened));
    }

    string VideoPlace => Type switch
    {
        _ when IsBronze => "box_qt_video",
        BoxGetType.白银宝箱 => "box_by_video",
        _ => "box_hj_video",
    };

    void VideoSucceed(Action opened)
    {
        if (IsBronze) GameData.GetQingTongBox();
        else GameData.RecordDate(Type);
        GetBox();
        opened();
    }

    public void DimondBtnEvent()
    {
        if (IsSoldOut || DailyLimit.Refuses() || !GameData.UseDiamond(Row.CostCount, Purpose)) return;
        if (IsLimited) GameData.BoxBuyRecord(Slot, isBuy: true);
        GetBox();
    }

    CostDiamondMethod Purpose => Type switch
    {
        BoxGetType.黄金宝箱 => CostDiamondMethod.Shop_GoldBox,
        >= BoxGetType.青铜限定宝箱 => CostDiamondMethod.Shop_BronzeOverviewBox + Slot,
        _ => CostDiamondMethod.Shop_SilverBox,
    };

    void GetBox()
    {
        GameData.RecordGetBoxCount_Day(Type);
        GameData.NowMissionCountAdd(NowMissionType.OpenBox);
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_OpenBox));
        GameData.AddOpenAllBoxCount(1);
        Draws.Box(Type, cost: IsBronze ? 0 : Row.CostCount);
    }
}
