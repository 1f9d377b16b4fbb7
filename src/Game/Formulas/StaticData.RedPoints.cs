namespace Shanmen.Game;

public sealed partial class StaticData
{
    /// <summary>True when the reward of one of today's tasks waits, or their bonus. The chests don't count.</summary>
    public static bool DayRewardShowRedPoint1()
    {
        GameData.RenewDailyTasks();
        return DailyTask.Today.Any(static task => task.CanBeClaimed) || DailyBonus.CanBeClaimed;
    }

    /// <summary>True when the reward of an achievement waits.</summary>
    public static bool DayRewardShowRedPoint2() => Achievement.All.Any(static achievement => achievement.CanBeClaimed);
}
