using System.Numerics;

namespace Shanmen.Game;

// Time away is a gap in the game's running, whatever its cause: minimised, closed, killed, or the machine asleep.
public sealed partial class GameData
{
    /// <summary>Shorter absences earn nothing.</summary>
    public const int ShortAbsenceSeconds = 300;

    /// <summary>More than is ever paid for.</summary>
    const int LongestAbsenceSeconds = TimeUtil.Day;

    /// <summary>Notes that the game runs at this moment, and keeps the gap since it last did if that was an absence.</summary>
    public static void RecordOffLineTime()
    {
        // Only the server's time can be compared with the last one.
        if (!TimeManager.Instance.IsNet) return;
        var player = PlayerInfo;
        var gap = player.OffLineTime == 0 ? 0 : Now - player.OffLineTime;
        player.OffLineTime = Now;
        if (gap <= ShortAbsenceSeconds) return;
        player.Absences.Add((int)Math.Min(gap, LongestAbsenceSeconds));
        Save();
    }

    /// <summary>Announces a day that hasn't been announced yet, however it came.</summary>
    public static void AnnounceNewDay()
    {
        // Before the server's first answer the time is the machine's, whose date may be another.
        if (!TimeManager.Instance.IsNet || !TimeUtil.IsAnotherDay(PlayerInfo.AnnouncedDay)) return;
        Change(static player => player.AnnouncedDay = Now, Const.Event_NewDay);
    }

    /// <summary>Turns the oldest absence into earnings, which come to those that still wait.</summary>
    public static void AddOffLineReward(int levelReached, BigInteger gold, int stones) => Change(player =>
    {
        var reward = player.OffLineReward ??= new() { LevelBefore = player.Level };
        reward.LevelReached = levelReached;
        reward.Gold = $"{Tools.ToBigNum(reward.Gold) + gold}";
        reward.Stones += stones;
        reward.Seconds = Math.Min(reward.Seconds + player.Absences[0], LongestAbsenceSeconds);
        player.Absences.RemoveAt(0);
    });

    /// <summary>Pays what waits so many times; with 0 the player goes without it.</summary>
    public static void TakeOffLineReward(int times)
    {
        if (PlayerInfo.OffLineReward is not { } reward) return;
        Change(static player => player.OffLineReward = null);
        if (times == 0) return;
        AddForgeStoneCount(reward.Stones * times, GetForgeStoneType.OffLine);
        AddGold(Tools.ToBigNum(reward.Gold) * times, GetGoldPos.离线, isUpdate: false);
    }
}

/// <summary>What the soldiers have earned without the player, until he takes it.</summary>
public sealed class OffLineReward
{
    [RowOf<LevelInfo>] public int LevelBefore = 1, LevelReached = 1;
    [NumberText(Whole = true)] public string Gold = "0";
    [Modest] public int Stones;
    [Between(0, TimeUtil.Day)] public int Seconds;
}
