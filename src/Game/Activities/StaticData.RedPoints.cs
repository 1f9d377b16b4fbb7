namespace Shanmen.Game;

public sealed partial class StaticData
{
    /// <summary>True when the reward of a daily task waits. There are no tasks yet.</summary>
    public static bool DayRewardShowRedPoint1() => false;

    /// <summary>True when the reward of an achievement waits.</summary>
    public static bool DayRewardShowRedPoint2() => false;
}
