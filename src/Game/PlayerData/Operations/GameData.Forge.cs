namespace Shanmen.Game;

/// <summary>The forge: its stock of stones, the tables on which they are merged, and the machines.</summary>
public sealed partial class GameData
{
    public const int FewestForgePlants = 4, MostForgePlants = 12;

    /// <summary>Free turns of the equipment wheel a day.</summary>
    const int DailySwiches = 3;

    /// <summary>Stones that fit into the stock. While a bought batch lasts, the shown limit is the batch's.</summary>
    static int StockLimit => PlayerInfo.NowCanCreateStoneCount > 0 && StaticData.GetInfo<WorldLvInfo>(Lv) is { } row
        ? row.Mineral_max
        : PlayerInfo.ForgeMaxStoneCount;

    static void SetStock(int count) => Change(player =>
    {
        player.ForgeStoneCount = count;
        player.UseStoneForgeStone = count > StockLimit;
    });

    /// <summary>Adds forge stones as far as they fit. Bought ones and those of the time away go beyond that.</summary>
    public static void AddForgeStoneCount(int num, GetForgeStoneType type)
    {
        var held = PlayerInfo.ForgeStoneCount;
        var sum = Sum(held, num);
        var mayExceed = type is GetForgeStoneType.Shop or GetForgeStoneType.OffLine;
        SetStock(mayExceed ? sum : Math.Max(held, Math.Min(sum, StockLimit)));
        // While a bought batch lasts, its count shows instead.
        if (PlayerInfo.NowCanCreateStoneCount <= 0) EventSystem.Broadcast(Const.Event_ForgeStoneChange);
        Report("get_items", "锻造石", type.Text(), num, PlayerInfo.ForgeStoneCount);
    }

    public static bool UseForgeStone(int count)
    {
        if (PlayerInfo.ForgeStoneCount < count) return false;
        SetForgeStoneCount(PlayerInfo.ForgeStoneCount - count);
        Report("cost_item", "锻造石", "成功", count, PlayerInfo.ForgeStoneCount);
        return true;
    }

    public static void SetForgeStoneCount(int count)
    {
        SetStock(count);
        EventSystem.Broadcast(Const.Event_ForgeStoneChange);
    }

    /// <summary>Sets the limit that shows beside the stones: the level's, or the size of a bought batch.</summary>
    public static void SetForgeMaxStoneCount(int num)
    {
        PlayerInfo.ForgeMaxStoneCount = num;
        SetStock(PlayerInfo.ForgeStoneCount);
        EventSystem.Broadcast(Const.Event_ForgeMaxStoneChange);
    }

    /// <summary>What a new level of the player brings the forge: more room, some stones, more tables.</summary>
    static void GrowForge(int lv)
    {
        if (StaticData.GetInfo<WorldLvInfo>(lv) is not { } row) return;
        // A bought batch keeps its own limit until it is used up.
        if (PlayerInfo.NowCanCreateStoneCount <= 0) SetForgeMaxStoneCount(row.Mineral_max);
        AddForgeStoneCount(row.Mineral_gift, GetForgeStoneType.LevelUp);
        SetForgePlant(row.Mineral_w);
    }

    /// <summary>Opens tables up to this number. A stone stays on its table.</summary>
    public static void SetForgePlant(int num) => Change(player =>
    {
        player.ForgePlantCount = Math.Clamp(num, FewestForgePlants, MostForgePlants);
        for (var slot = 0; slot < player.ForgePlantCount; slot++) player.ForgePlantList.TryAdd(slot, 0);
    }, Const.Event_AddForgePlant);

    /// <summary>Puts a stone of this level on a table; 0 empties it.</summary>
    public static void ChangePlantStone(int slot, int level)
    {
        Change(player => player.ForgePlantList[slot] = level);
        Report("cost_items", "锻造石", "装备锻造", 1, PlayerInfo.ForgeStoneCount);
    }

    /// <summary>Exchanges what lies on two tables.</summary>
    public static void ChangeStonePos(int a, int b) =>
        Change(player => (player.ForgePlantList[a], player.ForgePlantList[b]) = (player.ForgePlantList[b], player.ForgePlantList[a]));

    public static int GetStoneByPlant(int slot) => PlayerInfo.ForgePlantList[slot];

    /// <summary>A stone was made that is one level higher than any before.</summary>
    public static void RecordNowForgeMaxStone()
    {
        Change(player => player.NowMaxForgeStoneID++);
        ADManager.UMSengEvent("grade_ore", $"{PlayerInfo.NowMaxForgeStoneID}");
    }

    /// <summary>Raises the machine that supplies stones.</summary>
    public static void AutoCreateStoneTimeChange(int num)
    {
        Change(player => player.AutoStoneLevel += num, Const.Event_UpAutoCreateLevel);
        ADManager.UMSengEvent("grade_tool", $"供给工具{PlayerInfo.AutoStoneLevel}");
    }

    /// <summary>Raises the machine that merges stones.</summary>
    public static void AutoComStoneTimeChange(int num)
    {
        Change(player => player.AutoComLevel += num, Const.Event_UpAutoComLevel);
        ADManager.UMSengEvent("grade_tool", $"合并工具{PlayerInfo.AutoComLevel}");
    }

    /// <summary>The machines begin to work fast for a while.</summary>
    public static void RecordSuperComTime() => Change(player => player.lastSuperComTime = Now);

    /// <summary>Begins a bought batch. Until it is used up, its size shows as the limit.</summary>
    public static void BeginStoneBatch(int stoneID, int count)
    {
        ChangeCanCreateStoneID(stoneID, count);
        SetForgeMaxStoneCount(count);
        EventSystem.Broadcast(Const.Event_StoreMaxStoneUse);
    }

    /// <summary>So many stones of this level are made without using up the stock.</summary>
    public static void ChangeCanCreateStoneID(int stoneID, int count) => Change(player =>
    {
        player.NowCanCreateStoneID = stoneID;
        player.NowCanCreateStoneCount = count;
    });

    /// <summary>Takes a stone out of the bought batch. After the last one the stock's own limit holds again.</summary>
    public static void UseNowCanCreateStone()
    {
        PlayerInfo.NowCanCreateStoneCount = Sum(PlayerInfo.NowCanCreateStoneCount, -1);
        if (PlayerInfo.NowCanCreateStoneCount == 0 && StaticData.GetInfo<WorldLvInfo>(Lv) is { } row)
            SetForgeMaxStoneCount(row.Mineral_max);
        Changed(Const.Event_StoreMaxStoneUse);
    }

    // ---- Nothing in the game calls these.

    public static void AddForgeMaxStoneCount(int num) => SetForgeMaxStoneCount(Sum(PlayerInfo.ForgeMaxStoneCount, num));

    public static void RecordAutoCreateComTime() => Change(player => player.AutoCreateComTime = TimeUtil.GetTimeStamp(false));

    public static bool UseMaxForgeStone(int count) => Spend(ref PlayerInfo.NowCanCreateStoneCount, count, Const.Event_ForgeStoneChange);

    public static void RecordTempStoneCount(int count) => Change(player => player.TempStoneCount = count);
}
