namespace Shanmen.Game.Store;

/// <summary>What a visit to the store sets going: its clocks at the first one, and all that it allows a day.</summary>
static class StoreDay
{
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>True when something began anew.</summary>
    public static bool Renew()
    {
        if (Player.FirstOpenShop == 0) GameData.SaveOpenShopTime();
        GameData.StartDaySupply();
        GameData.RenewBoxDay();
        // With | and not ||: each counter has its own day, so all of them must be asked.
        return MonthCard.Renew() | DailyStore.Renew()
            | When(DayTongQianChuanFresh(), GameData.ReSetTongQianChuan)
            | When(DayFreeBoxFresh(), GameData.ReSetQingtongBoxTime)
            | When(DayFreeYuanBaoFresh(), RenewFreeIngots)
            | When(DaySupplyFresh(), RenewSupplySpeedUps)
            | When(Player.Box_SpeedUpCount > 0 && TimeUtil.IsNewDay(Player.BoxSpeedUpTime), GameData.SpeedUpBoxCountClear);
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

    static bool When(bool isDue, Action renew)
    {
        if (isDue) renew();
        return isDue;
    }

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
