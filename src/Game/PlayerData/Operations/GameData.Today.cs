namespace Shanmen.Game;

/// <summary>What the player has used of what a day allows. All counts of today are asked for and changed here.</summary>
public sealed partial class GameData
{
    /// <summary>Gold boosts. One that prolongs yesterday's still counts with yesterday.</summary>
    public static DayCount GoldBoosts =>
        new(ref PlayerInfo.GameGetGoldDoubleCount, ref PlayerInfo.GameGetGoldDoubleTime, goesOn: IsGetGoldDouble());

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
}
