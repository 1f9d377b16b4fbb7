namespace Shanmen.Game;

public sealed partial class StaticData
{
    /// <summary>True when the reward of a daily task waits. Daily tasks are closed.</summary>
    public static bool DayRewardShowRedPoint1() => false;

    /// <summary>True when the reward of an achievement waits. Achievements are closed.</summary>
    public static bool DayRewardShowRedPoint2() => false;
}
