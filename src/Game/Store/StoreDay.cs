namespace Shanmen.Game.Store;

/// <summary>What a visit to the store sets going: its clocks at the first one, and all that it allows a day.</summary>
static class StoreDay
{
    /// <summary>True when something began anew.</summary>
    public static bool Renew()
    {
        var player = GameData.PlayerInfo;
        if (player.FirstOpenShop == 0) GameData.SaveOpenShopTime();
        GameData.StartDaySupply();
        GameData.RenewBoxDay();
        // All are asked: each keeps its own day.
        return MonthCard.Renew() | DailyStore.Renew()
            | OnNewDay(player.GetFreeTongQianChuan, GameData.ReSetTongQianChuan)
            | OnNewDay(player.GetQingTongBox, GameData.ReSetQingtongBoxTime)
            | OnNewDay(player.DayYuanbaoGetTime, RenewFreeIngots)
            | OnNewDay(player.DaySupply_SpeedUpTime, RenewSupplySpeedUps)
            | (player.Box_SpeedUpCount > 0 && OnNewDay(player.BoxSpeedUpTime, GameData.SpeedUpBoxCountClear));
    }

    // Day tests that no section of the store needs.

    public static bool DayFreeBoxRefresh() => TimeUtil.IsNewDay(GameData.PlayerInfo.GetFreeDimondBox);

    public static bool DayOpenBoxRefresh() => TimeUtil.IsNewDay(GameData.PlayerInfo.getAnyoneBoxTime);

    public static bool DayFreeDiamondFresh() => TimeUtil.IsNewDay(GameData.PlayerInfo.RefreshFreeDiamond);

    static bool OnNewDay(long since, Action renew)
    {
        if (!TimeUtil.IsNewDay(since)) return false;
        renew();
        return true;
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
