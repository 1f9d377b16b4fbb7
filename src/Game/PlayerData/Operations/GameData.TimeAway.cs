using System.Numerics;

namespace Shanmen.Game;

// Time away is a gap in the game's running, whatever its cause: minimised, closed, killed, or the machine asleep.
public sealed partial class GameData
{
    /// <summary>Shorter absences earn nothing.</summary>
    public const int ShortAbsenceSeconds = 300;

    /// <summary>More than is ever shown.</summary>
    const int LongestAbsenceSeconds = TimeUtil.Day;

    /// <summary>What the clock showed of the time played when the record was last seen running.</summary>
    double seenAt;

    /// <summary>
    /// Seconds since the game was last seen running. Those in which it only stood still before the player's eyes, because the
    /// server was lost, are none.
    /// </summary>
    static long SecondsAway =>
        PlayerInfo.OffLineTime == 0 ? 0 : Now - PlayerInfo.OffLineTime - (long)(App.Current.Clock.RealTime - Instance.seenAt);

    /// <summary>Notes that the game runs at this moment. An absence that isn't worked out yet goes on until it is.</summary>
    public static void RecordOffLineTime()
    {
        if (SecondsAway <= ShortAbsenceSeconds) NoteRunning();
    }

    /// <summary>The same, and ends an absence. Answers its seconds, or 0 without one.</summary>
    public static long EndAbsence()
    {
        var seconds = SecondsAway;
        return NoteRunning() && seconds > ShortAbsenceSeconds ? seconds : 0;
    }

    /// <summary>
    /// After time away the server hasn't told the time yet, and an absence may be waiting for it. What ends with time ends only then,
    /// because it may have helped until its end.
    /// </summary>
    static bool IsTimeKnown => TimeManager.Instance.IsNet;

    /// <summary>Only the server's time can be compared with the last one. Without it the time played is added to that.</summary>
    static bool NoteRunning()
    {
        if (IsTimeKnown)
        {
            PlayerInfo.OffLineTime = Now;
            Instance.seenAt = App.Current.Clock.RealTime;
            return true;
        }
        if (PlayerInfo.OffLineTime > 0)
        {
            var played = (long)(App.Current.Clock.RealTime - Instance.seenAt);
            PlayerInfo.OffLineTime += played;
            Instance.seenAt += played;
        }
        return false;
    }

    /// <summary>Announces a day that hasn't been announced yet, however it came.</summary>
    public static void AnnounceNewDay()
    {
        // Before the server's first answer the time is the machine's, whose date may be another.
        if (!IsTimeKnown || !TimeUtil.IsAnotherDay(PlayerInfo.AnnouncedDay)) return;
        Change(static player => player.AnnouncedDay = Now, Const.Event_NewDay);
    }

    /// <summary>
    /// Keeps what an absence has earned, together with what still waits. The battle moves to the level as soon as it may.
    /// </summary>
    public static void AddOffLineReward(long seconds, int levelReached, BigInteger gold, int stones) => Change(player =>
    {
        var reward = player.OffLineReward ??= new() { LevelBefore = player.Level };
        // After a retreat he may come back from an absence to less than he left before.
        reward.LevelBefore = Math.Min(reward.LevelBefore, player.Level);
        reward.LevelReached = player.LevelReachedAway = levelReached;
        reward.Gold = $"{Tools.ToBigNum(reward.Gold) + gold}";
        reward.Stones += stones;
        reward.Seconds = (int)Math.Min(reward.Seconds + seconds, LongestAbsenceSeconds);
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
