namespace Shanmen.Game;

/// <summary>The store: its boxes and their waits, the daily hero store, what is free once in a while, and tickets.</summary>
public sealed partial class GameData
{
    const int LargeBoxesARound = 4;
    const int SupplySpeedUp = 4 * TimeUtil.Hour;

    // ---- Boxes

    /// <summary>A silver or gold box was opened for a video; the wait for the next one begins.</summary>
    public static void RecordDate(BoxGetType type) => Change(player =>
    {
        if (type == BoxGetType.黄金宝箱) player.GetFreeHuangJinBox = Now;
        if (type == BoxGetType.白银宝箱) player.GetFreeBaiYinBox = Now;
    });

    /// <summary>Counts the boxes since the last one of the highest quality, which is sure to come after enough of them.</summary>
    public static void RecordGetBoxCount(BoxGetType type, bool bingo = false) => Change(player =>
    {
        if (type == BoxGetType.青铜宝箱) player.QTBoxCount = bingo ? 0 : player.QTBoxCount + 1;
        if (type == BoxGetType.白银宝箱) player.BYBoxCount = bingo ? 0 : player.BYBoxCount + 1;
        if (type == BoxGetType.黄金宝箱) player.HJBoxCount = bingo ? 0 : player.HJBoxCount + 1;
    });

    /// <summary>The boxes of a kind that were opened today.</summary>
    public static int BoxesOpenedToday(BoxGetType type)
    {
        if (TimeUtil.IsNewDay(PlayerInfo.getAnyoneBoxTime)) return 0;
        return type switch
        {
            BoxGetType.青铜宝箱 => PlayerInfo.QTBoxCount_Day,
            BoxGetType.白银宝箱 => PlayerInfo.BYBoxCount_Day,
            BoxGetType.黄金宝箱 => PlayerInfo.HJBoxCount_Day,
            _ => 0,
        };
    }

    public static void RecordGetBoxCount_Day(BoxGetType type) => Change(player =>
    {
        // The three kinds share their day.
        if (TimeUtil.IsNewDay(player.getAnyoneBoxTime)) player.QTBoxCount_Day = player.BYBoxCount_Day = player.HJBoxCount_Day = 0;
        player.getAnyoneBoxTime = Now;
        if (type == BoxGetType.青铜宝箱) player.QTBoxCount_Day++;
        if (type == BoxGetType.白银宝箱) player.BYBoxCount_Day++;
        if (type == BoxGetType.黄金宝箱) player.HJBoxCount_Day++;
    });

    /// <summary>Takes seconds off the waits for the silver and the gold box.</summary>
    public static void SpeedUpBoxTime(int second) => Change(player =>
    {
        BoxSpeedUps.Add();
        player.BoxSpeedUpTimeSum += second;
        player.GetFreeBaiYinBox -= second;
        player.GetFreeHuangJinBox -= second;
    });

    /// <summary>Puts a kind of soldier into one of the three boxes that serve a single kind, which can then be bought again.</summary>
    public static void UpdateBoxLimitSoldier(int index, int id)
    {
        SetBox(PlayerInfo.BoxLimitSoldiers ??= [0, 0, 0], index, id);
        BoxBuyRecord(index, false);
    }

    public static void BoxBuyRecord(int index, bool isBuy) => SetBox(PlayerInfo.BoxIsBuyList ??= [false, false, false], index, isBuy);

    /// <summary>Notes for which period the box's kind was drawn.</summary>
    public static void RecordBoxLimitRoundCount(int index, int count) => SetBox(PlayerInfo.BoxLimitRoundCount ??= [0, 0, 0], index, count);

    static void SetBox<T>(List<T> boxes, int index, T value)
    {
        if (index < 0 || index >= boxes.Count)
        {
            App.Current.Log.Error($"索引出界{index}");
            return;
        }
        boxes[index] = value;
        Save();
    }

    // ---- The daily hero store

    public static void RecordXiaKeIsBuy(int index, bool isBuy) => Change(player => player.XiaKeStoreIsBuy[index] = isBuy);

    /// <summary>Keeps the goods on offer. What their slots drew before is forgotten.</summary>
    public static void XiaKeStoreListRecord(List<ShopList_XiaKeStore> list) => Change(player =>
    {
        player.XiaKeStoreListID = [.. list.Select(row => row.ShopListID)];
        player.NowRandomXiaKeStoreRandomHero1.Clear();
        player.NowRandomXiaKeStoreRandomEquip2.Clear();
        player.NowRandomXiaKeStoreRandomType.Clear();
    });

    public static void XiaKeStoreRandomHero1(int index, int heroID) =>
        Change(player => player.NowRandomXiaKeStoreRandomHero1[index] = heroID);

    public static void XiaKeStoreRandomEquip2(int index, int equipID) =>
        Change(player => player.NowRandomXiaKeStoreRandomEquip2[index] = equipID);

    public static void XiaKeStoreRandomEquipType2(int index, bool isHead) =>
        Change(player => player.NowRandomXiaKeStoreRandomType[index] = isHead ? 1 : 0);

    // ---- The daily supply

    /// <summary>The middle and the big supply box begin to fill when the store is first seen.</summary>
    public static void StartDaySupply()
    {
        if (PlayerInfo.DaySupply_Mid == PlayerInfo.SupplyNotStarted) Change(player => player.DaySupply_Mid = Now);
        if (PlayerInfo.DaySupply_Big == PlayerInfo.SupplyNotStarted) Change(player => player.DaySupply_Big = Now);
    }

    /// <summary>A supply box was opened: 0 the big one, 1 the middle one, 2 the small one.</summary>
    public static void RecordDaySupply(int size) => Change(player =>
    {
        if (size == 0) player.DaySupply_Big = Now;
        if (size == 1) player.DaySupply_Mid = Now;
        if (size == 2) player.DaySupply_Small = Now;
    });

    /// <summary>Takes four hours off the waits for the supply boxes.</summary>
    public static void DaySupplyUpSpeed() => Change(player =>
    {
        player.DaySupply_Small -= SupplySpeedUp;
        player.DaySupply_Mid -= SupplySpeedUp;
        player.DaySupply_Big -= SupplySpeedUp;
    });

    // ---- Tickets, orders

    /// <summary>Gives tickets that stand in for videos, or spends some.</summary>
    public static void GuanYingQuanCountChange(bool isAdd, int count)
    {
        PlayerInfo.GuanYingQuanCount = Sum(PlayerInfo.GuanYingQuanCount, isAdd ? count : -count);
        if (!isAdd) UIStoreTipsPop.Say($"已使用观影券，观影券剩余数量：{PlayerInfo.GuanYingQuanCount}");
        Changed(Const.Event_GuanYingQuanCountChange);
    }

    /// <summary>Today's free tickets were given.</summary>
    public static void AlreadyGetDayGuanYingQuan() => Change(player => player.GuanYingQuanGetByDay = Now);

    public static void SaveOpenShopTime() => Change(player => player.FirstOpenShop = Now);

    public static void ResetPayOrderID() => Change(player => player.LostOrderID = null);

    // ---- Nothing in the game calls these.

    /// <summary>A free box of premium currency was taken.</summary>
    public static void RecordDate() => Change(player => player.GetFreeDimondBox = Now);

    public static bool GetFreeBox()
    {
        if (!Spend(ref PlayerInfo.DayFreeDimondCount, 1)) return false;
        RecordDate();
        return true;
    }

    /// <summary>Counts the big supply boxes in rounds of four, which bring nothing.</summary>
    public static void DaySupplyBigBoxCount() =>
        Change(player => player.DaySupply_BigCount = (player.DaySupply_BigCount + 1) % LargeBoxesARound,
            Const.Event_OpenDaySupplyCountChange);

    public static void JoinGuanYingQuanVIP() => Change(player => player.GuanYingQuanVIP = true);

    /// <summary>Keeps an order that is paid until its goods are given.</summary>
    public static void RecordLostPayOrderID(string id) => Change(player => player.LostOrderID = id);
}
