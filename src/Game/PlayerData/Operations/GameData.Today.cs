namespace Shanmen.Game;

/// <summary>What the player has used of what a day allows.</summary>
public sealed partial class GameData
{
    /// <summary>Gold boosts. One that prolongs yesterday's still counts with yesterday.</summary>
    public static DayCount GoldBoosts =>
        new(ref PlayerInfo.GameGetGoldDoubleCount, ref PlayerInfo.GameGetGoldDoubleTime, goesOn: IsGetGoldDouble());

    /// <summary>When the next day's boosts begin: at midnight, or when one that runs beyond it ends.</summary>
    public static long GoldBoostsReturnAt => IsGetGoldDouble()
        ? Math.Max(TimeUtil.MidnightAfter(PlayerInfo.GameGetGoldDoubleTime, days: 1), PlayerInfo.GetGoldDoubleTime)
        : TimeUtil.NextMidnight();

    public static bool HasGoldBoostLeft => GoldBoosts.Value < MostGoldDoubles;

    /// <summary>Speed-ups of the training. They have no limit, but only the first is free.</summary>
    public static DayCount SpeedUps => new(ref PlayerInfo.GameSpeedUpCount, ref PlayerInfo.GameSpeedUpTime);

    /// <summary>Strings of coins that cost nothing.</summary>
    public static DayCount FreeTickets => new(ref PlayerInfo.TongQianChuanCount_Day, ref PlayerInfo.GetFreeTongQianChuan);

    /// <summary>Ingots for a video.</summary>
    public static DayCount FreeIngots => new(ref PlayerInfo.DayYuanbaoGetCount, ref PlayerInfo.DayYuanbaoGetTime);

    /// <summary>Bronze boxes for a video.</summary>
    public static DayCount FreeBronzeBoxes => new(ref PlayerInfo.QingTongBoxCount_Day, ref PlayerInfo.GetQingTongBox);

    /// <summary>Videos that shortened the waits for boxes.</summary>
    public static DayCount BoxSpeedUps => new(ref PlayerInfo.Box_SpeedUpCount, ref PlayerInfo.BoxSpeedUpTime);

    /// <summary>The same for the supply boxes.</summary>
    public static DayCount SupplySpeedUps => new(ref PlayerInfo.DaySupply_SpeedUpCount, ref PlayerInfo.DaySupply_SpeedUpTime);

    /// <summary>Videos for other goods in the hero store.</summary>
    public static DayCount HeroStoreRolls => new(ref PlayerInfo.XiaKeStore_Day, ref PlayerInfo.RefreshXiaKeStore);

    /// <summary>Free turns of the equipment wheel that are left.</summary>
    public static DayCount FreeWheelTurns =>
        new(ref PlayerInfo.ForgeFreeChangeSwichCount, ref PlayerInfo.ForgeFreeChangeSwichEq, atFirst: DailySwiches);

    /// <summary>A gold boost begins or is prolonged, also beyond the last one that a day counts.</summary>
    public static void RecordGameGetGoldDoubleTime() => GoldBoosts.Add(0);

    public static void AddGameSpeedUpCount() => SpeedUps.Add();

    /// <summary>A speed-up that isn't counted, but takes the place of the day's free one.</summary>
    public static void RecordGameSpeedUpTime() => SpeedUps.Add(0);

    public static void GetFreeTongQian() => FreeTickets.Add();

    public static void AddDayYuanbaoGetCount()
    {
        App.Current.Log.Info("添加元宝免费次数");
        FreeIngots.Add();
    }

    public static void GetQingTongBox() => FreeBronzeBoxes.Add();

    public static void DaySupplyUpSpeedCount() => SupplySpeedUps.Add();

    public static void RefreshXiaKeStore() => HeroStoreRolls.Add();

    /// <summary>The hero store lays out the goods of a new day.</summary>
    public static void ReSetXiaKeStore() => HeroStoreRolls.Reset();

    public static void RecordFreeSwichTime() => FreeWheelTurns.Add(-1);

    // ---- Nothing in the game calls these. A new day needs no call.

    public static void RecordGetGoldDoubleCount() => GoldBoosts.Reset();

    public static void RecordGameSpeedUpCount() => SpeedUps.Reset();

    public static void ReSetTongQianChuan() => FreeTickets.Reset();

    public static void RecordDayFreeGetYuanBaoTime() => FreeIngots.Reset();

    public static void ReSetFreeDiamond() =>
        new DayCount(ref PlayerInfo.GetFreeDiamondCount_Day, ref PlayerInfo.RefreshFreeDiamond).Add();

    public static void RecordFreeDiamond() => Change(static player => player.GetFreeDiamondCount_Day = 0);

    public static void ReSetQingtongBoxTime() => FreeBronzeBoxes.Reset();

    public static void SpeedUpBoxCountClear() => BoxSpeedUps.Reset();

    public static void RecordDaySupplyTime() => SupplySpeedUps.Reset();

    public static void RecordFreeSwichCount() => FreeWheelTurns.Reset();
}
