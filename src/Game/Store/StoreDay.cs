namespace Shanmen.Game.Store;

/// <summary>What a visit to the store sets going: its clocks at the first one, and all that it allows a day.</summary>
static class StoreDay
{
    static PlayerInfo Player => GameData.PlayerInfo;

    public static void Renew()
    {
        if (Player.FirstOpenShop == 0) GameData.SaveOpenShopTime();
        GameData.StartDaySupply();
        GameData.RenewBoxDay();
        MonthCard.Renew();
        DailyStore.Renew();
        if (DayTongQianChuanFresh()) GameData.ReSetTongQianChuan();
        if (DayFreeBoxFresh()) GameData.ReSetQingtongBoxTime();
        if (DayFreeYuanBaoFresh()) RenewFreeIngots();
        if (DaySupplyFresh()) RenewSupplySpeedUps();
        if (Player.Box_SpeedUpCount > 0 && TimeUtil.IsNewDay(Player.BoxSpeedUpTime)) GameData.SpeedUpBoxCountClear();
    }

    /// <summary>Begins a new day without a visit, so that the red point tells of its gifts. A store that was never visited waits.</summary>
    public static void Begin()
    {
        if (Player.FirstOpenShop != 0) Renew();
    }

    // Each of these tells whether a new day has begun for one counter.

    static bool DayTongQianChuanFresh() => TimeUtil.IsNewDay(Player.GetFreeTongQianChuan);

    static bool DayFreeBoxFresh() => TimeUtil.IsNewDay(Player.GetQingTongBox);

    static bool DayFreeYuanBaoFresh() => TimeUtil.IsNewDay(Player.DayYuanbaoGetTime);

    static bool DaySupplyFresh() => TimeUtil.IsNewDay(Player.DaySupply_SpeedUpTime);

    public static bool DayXiaKeStoreFresh() => TimeUtil.IsNewDay(Player.RefreshXiaKeStore);

    public static bool DayYueKaRewordRefresh() => Player.isYuekaVIP && TimeUtil.IsNewDay(Player.YuekaVIPGetTime);

    // No section of the store needs the next three.

    public static bool DayFreeBoxRefresh() => TimeUtil.IsNewDay(Player.GetFreeDimondBox);

    public static bool DayOpenBoxRefresh() => TimeUtil.IsNewDay(Player.getAnyoneBoxTime);

    public static bool DayFreeDiamondFresh() => TimeUtil.IsNewDay(Player.RefreshFreeDiamond);

    static void RenewFreeIngots()
    {
        GameData.RecordDayFreeGetYuanBaoTime();
        GameData.AddDayYuanbaoGetCount(isRecord: true);
    }

    static void RenewSupplySpeedUps()
    {
        GameData.RecordDaySupplyTime();
        GameData.DaySupplyUpSpeedCount(isRecord: true);
    }
}
