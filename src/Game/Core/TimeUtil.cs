namespace Shanmen.Game;

/// <summary>The time that counts for waits, boosts and new days, in seconds since 1970.</summary>
public static class TimeUtil
{
    /// <summary>Now, in seconds or milliseconds.</summary>
    public static long GetTimeStamp(bool bflag = true)
    {
        var span = App.Current.Clock.UtcNow - DateTimeOffset.UnixEpoch;
        return (long)Math.Round(bflag ? span.TotalSeconds : span.TotalMilliseconds);
    }

    /// <summary>The date and time that the player's own clock showed at that moment.</summary>
    public static DateTime NormalizeTimpstampBackDateTime(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).LocalDateTime;

    /// <summary>
    /// True when a new day has begun for the player since that moment. Everything that renews daily asks here;
    /// a clock that was set back brings no second day.
    /// </summary>
    public static bool IsNewDay(long since) => NormalizeTimpstampBackDateTime(since).Date < NormalizeTimpstampBackDateTime(GetTimeStamp()).Date;
}
