using System.Collections.Immutable;
using System.Reflection;

namespace Shanmen.Game;

/// <summary>The task of the main line, the daily tasks and the achievements: what they count and what was taken.</summary>
public sealed partial class GameData
{
    /// <summary>What the daily tasks count, each under the name of its field.</summary>
    static readonly ImmutableArray<FieldInfo> dailyCounters =
        [.. typeof(PlayerInfo).GetFields().Where(field => field.Name.StartsWith("DayReward_"))];

    /// <summary>The task of the main line that is on.</summary>
    static MainTaskRow? NowMission => PlayerInfo.NowMissionIndex <= StaticData.Rows<MainTaskEarly>().Length
        ? StaticData.GetInfo<MainTaskEarly>(PlayerInfo.NowMissionIndex)
        : StaticData.GetInfo<MainTask>(PlayerInfo.NowMissionIndex);

    /// <summary>Reports an action to the task of the main line, which counts it when it waits for that.</summary>
    public static void NowMissionCountAdd(NowMissionType type, int count = 1)
    {
        Save();
        if (NowMission is not { } task || !type.Advances(task)) return;
        PlayerInfo.NowMissionCount += count;
        EventSystem.Broadcast(Const.Event_NowMissionCountAdd);
    }

    /// <summary>Goes on to another task of the main line.</summary>
    public static void RecordNowMissionIndex(int index) => Change(player =>
    {
        player.NowMissionIndex = index;
        player.NowMissionCount = 0;
    });

    public static void RecordNowMissionTime() => Change(player => player.NowMissionTime = Now);

    /// <summary>Adds to a daily counter; the type is the name of its field.</summary>
    public static void RecordDayRewardCount(string type, int count = 1)
    {
        // First, or the first action after midnight would be wiped with yesterday's.
        ResetDailyTasks();
        if (dailyCounters.FirstOrDefault(field => field.Name == type) is { } counter)
            counter.SetValue(PlayerInfo, (int)counter.GetValue(PlayerInfo)! + count);
        Changed(Const.Event_RefreshDayRewardAndAchi);
    }

    /// <summary>Sees to it that the tasks are today's. They are drawn when somebody first looks at them.</summary>
    public static void RenewDailyTasks()
    {
        ResetDailyTasks();
        if (PlayerInfo.DayRewardIntList.Count == 0) ChangeDayRewardList();
    }

    /// <summary>On a new day the counters, claims and exchanges begin again. Bonus days and their chests stay.</summary>
    static void ResetDailyTasks()
    {
        if (!TimeUtil.IsNewDay(PlayerInfo.DayRewardTime)) return;
        App.Current.Log.Info("日期改变");
        RecordDayReward();
        ReSetDayRewardCount();
        PlayerInfo.DayRewardIntList = [];
        Array.Clear(PlayerInfo.DayRewardIsGet);
        Array.Clear(PlayerInfo.DayRewardIsRefresh);
        RecordDayRewardWeedDayIsRefresh(false);
        RecordDayRewardAllBtn(false);
    }

    public static void RecordDayReward() => Change(player => player.DayRewardTime = Now);

    public static void ReSetDayRewardCount()
    {
        foreach (var counter in dailyCounters) counter.SetValue(PlayerInfo, 0);
        Save();
    }

    public static void RecordDayRewardIsGet(int index, bool isGet) =>
        Change(player => player.DayRewardIsGet[index] = isGet, Const.Event_DayRewardIsGet);

    public static void RecordDayRewardIsRefresh(int index, bool isGet) => Change(player => player.DayRewardIsRefresh[index] = isGet);

    /// <summary>Draws the tasks of a new day, all different.</summary>
    public static void ChangeDayRewardList()
    {
        App.Current.Log.Info("刷新每日悬赏");
        var left = StaticData.GetInfoList<Task>();
        var drawn = new List<int>();
        while (drawn.Count < DailyTask.Slots && left.Pick(task => task.Random) is { } task)
        {
            drawn.Add(task.TaskID);
            left.Remove(task);
        }
        Change(player => player.DayRewardIntList = drawn);
    }

    /// <summary>Draws another task for one place, and gives its id.</summary>
    public static int ChangeOneDayRewardList(int index)
    {
        var left = StaticData.GetInfoList<Task>();
        left.RemoveAll(task => PlayerInfo.DayRewardIntList.Contains(task.TaskID));
        var id = left.Pick(task => task.Random)?.TaskID ?? 1;
        App.Current.Log.Info("当前更换到的目标任务:" + StaticData.GetInfo<Task>(id)?.TaskText);
        Change(player => player.DayRewardIntList[index] = id);
        return id;
    }

    public static void RecordDayRewardWeedDay() => Change(player => player.DayRewardWeedDay++);

    public static void RecordDayRewardWeedDayIsRefresh(bool isRefresh) => Change(player => player.DayRewardWeedDayIsRefresh = isRefresh);

    public static void RecordDayRewardAllBtn(bool isRefresh) =>
        Change(player => player.DayRewardAllRewardBtn = isRefresh, Const.Event_DayRewardIsGet);

    public static void RecordDay3Reward(bool isRefresh) => Change(player => player.DayRewardDay3CanGet = isRefresh);

    public static void RecordDay7Reward(bool isRefresh) => Change(player => player.DayRewardDay7CanGet = isRefresh);

    /// <summary>Notes that a stage of an achievement was claimed.</summary>
    public static void AchiUpStage(int id, int count = 1) => Change(player => player.AchiStage[id] += count);

    public static void AddOpenAllBoxCount(int count) => CountAchievement(player => player.Achi_OpenAllBoxCount += count);

    public static void AddWatchVideoCount(int count) => CountAchievement(player => player.Achi_WatchVideoCount += count);

    public static void AddUseSpeedUpCount(int count) => CountAchievement(player => player.Achi_UseSpeedUp += count);

    public static void AddOpenHeroCount(int count) => Change(player => player.Achi_OpenHero += count);

    static void CountAchievement(Action<PlayerInfo> count)
    {
        Change(count);
        EventSystem.Broadcast(Const.Event_RefreshDayRewardAndAchi);
    }
}
