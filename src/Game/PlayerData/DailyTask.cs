namespace Shanmen.Game;

/// <summary>The task in one of the day's slots, as the record has it now.</summary>
public readonly record struct DailyTask(int Slot)
{
    public const int Slots = 8;

    /// <summary>The last slot is the month card's, and pays more ingots than its task says.</summary>
    const int MonthCardSlot = Slots - 1, MonthCardIngots = 40;

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>Those that the player is offered.</summary>
    public static IEnumerable<DailyTask> Today => Enumerable.Range(0, OfferedSlots).Select(static slot => new DailyTask(slot));

    static int OfferedSlots => Math.Min(Player.DayRewardIntList.Count, GameData.HasMonthCard ? Slots : MonthCardSlot);

    public Task Row => StaticData.GetInfo<Task>(Player.DayRewardIntList[Slot])!;

    public int Count => CountOf(Row.TaskID);

    public bool IsClaimed => Player.DayRewardIsGet[Slot];

    public bool CanBeClaimed => !IsClaimed && Count >= Row.Task_n;

    public bool CanBeExchanged => !IsClaimed && !CanBeClaimed && !Player.DayRewardIsRefresh[Slot];

    public Goods Reward => Row.ToGoods() is { Kind: GoodsKind.Ingots } ingots && Slot == MonthCardSlot
        ? ingots with { Count = MonthCardIngots }
        : Row.ToGoods();

    /// <summary>How often the player has done today what a task asks for.</summary>
    public static int CountOf(int taskID) => taskID switch
    {
        1 => Player.DayReward_OpenBox,
        2 => Player.DayReward_BuyGoods,
        3 => Player.DayReward_ComStone,
        4 => Player.DayReward_UseSkill,
        5 => Player.DayReward_UpMiJi,
        6 => Player.DayReward_Train,
        7 => Player.DayReward_UpSpeed,
        8 => Player.DayReward_UpGetGold,
        9 => Player.DayReward_UpSoilderWeapon,
        10 => Player.DayReward_UpSoilderBody,
        11 => Player.DayReward_ChallengeRank,
        12 => Player.DayReward_UpSoldierLevel,
        13 => Player.DayReward_EctypeCount,
        14 => Player.DayReward_UpHeroLevel,
        _ => 0,
    };

    public StoreOneGoods Claim()
    {
        GameData.RecordDayRewardIsGet(Slot, isGet: true);
        DailyBonus.CountDay();
        return Reward.Pay(GoodsSource.DailyTask);
    }

    /// <summary>Draws another task into the slot, which is allowed once a day.</summary>
    public void ChangeTask()
    {
        GameData.RecordDayRewardIsRefresh(Slot, true);
        ADManager.UMParSengEvent("task_refresh", $"{GameData.ChangeOneDayRewardList(Slot)}");
    }
}

/// <summary>Five claims make a day a bonus day. The third and the seventh of those bring a chest, which waits until it is taken.</summary>
public static class DailyBonus
{
    public const int ClaimsNeeded = 5, IngotChestDay = 3, GearChestDay = 7;

    const int Ingots = 50, ChestIngots = 150, ChestBoxRow = 3;

    static PlayerInfo Player => GameData.PlayerInfo;

    public static int Claims => Player.DayRewardIsGet.Count(static isClaimed => isClaimed);

    public static bool CanBeClaimed => Claims >= ClaimsNeeded && !Player.DayRewardAllRewardBtn;

    internal static void CountDay()
    {
        if (Claims < ClaimsNeeded || Player.DayRewardWeedDayIsRefresh) return;
        GameData.RecordDayRewardWeedDay();
        GameData.RecordDayRewardWeedDayIsRefresh(true);
        if (Player.DayRewardWeedDay == IngotChestDay) GameData.RecordDay3Reward(true);
        if (Player.DayRewardWeedDay == GearChestDay) GameData.RecordDay7Reward(true);
    }

    public static StoreOneGoods Claim()
    {
        GameData.RecordDayRewardAllBtn(true);
        return new Goods(GoodsKind.Ingots, Ingots).Pay(GoodsSource.DailyBonus);
    }

    public static StoreOneGoods ClaimIngotChest()
    {
        GameData.RecordDay3Reward(false);
        return new Goods(GoodsKind.Ingots, ChestIngots).Pay(GoodsSource.DailyBonus);
    }

    public static StoreOneGoods ClaimGearChest()
    {
        GameData.RecordDay7Reward(false);
        return Goods.Boxes((BoxGetType)StaticData.GetInfo<ShopList_Box>(ChestBoxRow)!.GetType).Pay(GoodsSource.DailyBonus);
    }
}
