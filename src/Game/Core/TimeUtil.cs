namespace Shanmen.Game;

/// <summary>
/// The time that counts for waits, boosts and new days, in seconds since 1970: the server's as soon as it is known.
/// </summary>
public static class TimeUtil
{
    /// <summary>In seconds.</summary>
    public const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>The moments that are taken for possible: from the first second of 1970 to the year 3000.</summary>
    public const long Earliest = 1, Latest = 32_503_680_000;

    /// <summary>The server's time; 0 before its first answer.</summary>
    public static long netLongTime => TimeManager.Instance.Milliseconds / 1000;

    /// <summary>Now. In milliseconds it is known only before the server has answered.</summary>
    public static long GetTimeStamp(bool bflag = true) => netLongTime == 0 ? GetSystemTimeStamp(bflag) : netLongTime;

    /// <summary>The device's own time, in seconds or milliseconds.</summary>
    public static long GetSystemTimeStamp(bool bflag) => TimeManager.ConvertToTimeStamp(App.Current.Clock.UtcNow.UtcDateTime, bflag);

    /// <summary>The date and time that the player's own clock showed at that moment.</summary>
    public static DateTime NormalizeTimpstampBackDateTime(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).LocalDateTime;

    /// <summary>
    /// True when a new day has begun for the player since that moment. Everything that renews daily asks here;
    /// a clock that was set back brings no second day.
    /// </summary>
    public static bool IsNewDay(long since) => DateOf(since) < DateOf(GetTimeStamp());

    /// <summary>True on any other date than that moment's, an earlier one too.</summary>
    public static bool IsAnotherDay(long moment) => DateOf(moment) != DateOf(GetTimeStamp());

    static DateTime DateOf(long seconds) => NormalizeTimpstampBackDateTime(seconds).Date;

    /// <summary>When the player's next day begins.</summary>
    public static long NextMidnight() => MidnightAfter(GetTimeStamp(), days: 1);

    /// <summary>When the day begins that lies so many days after a moment's.</summary>
    public static long MidnightAfter(long moment, int days) => new DateTimeOffset(DateOf(moment).AddDays(days)).ToUnixTimeSeconds();

    /// <summary>How many midnights have passed since a moment.</summary>
    public static int DaysSince(long moment) => (DateOf(GetTimeStamp()) - DateOf(moment)).Days;

    /// <summary>Seconds until a moment; 0 once it has come.</summary>
    public static long SecondsUntil(long moment) => Math.Max(0, moment - GetTimeStamp());

    /// <summary>A duration: 1天02时03分04秒, 1d02h03m04s or 1:02:03:04. Cut, it ends with its second unit.</summary>
    public static string GetSecondToFormat(long lastSecond, bool autoCut, TimeSeparator separator)
    {
        ReadOnlySpan<string> units = separator switch
        {
            TimeSeparator.Chinese => ["天", "时", "分", "秒"],
            TimeSeparator.English => ["d", "h", "m", "s"],
            _ => [":", ":", ":", ""],
        };
        ReadOnlySpan<long> parts = [lastSecond / Day, lastSecond / Hour % 24, lastSecond / Minute % 60, lastSecond % 60];
        var first = 0;
        while (first < 3 && parts[first] == 0) first++;
        // Minutes are never cut: "3:04" says more than "3".
        var last = autoCut && first < 2 ? first + 1 : 3;
        var text = "";
        for (var i = first; i <= last; i++) text += (i == first ? $"{parts[i]}" : $"{parts[i]:00}") + units[i];
        return text.TrimEnd(':');
    }

    /// <summary>What is left of something, as a clock shows it: 00:12:45.</summary>
    public static string GetSecondClock(long second) => $"{second / Hour:00}:{second / Minute % 60:00}:{second % 60:00}";

    /// <summary>The same without hours when there are none: 12:45.</summary>
    public static string GetShortClock(long second) => second >= Hour ? GetSecondClock(second) : $"{second / Minute:00}:{second % 60:00}";

    /// <summary>The same, and in the last minute only the seconds: 45.</summary>
    public static string GetShortestClock(long second) => second < Minute ? $"{second:00}" : GetShortClock(second);

    // ---- Nothing in the game calls these.

    public static long ToSeconds(long millis) => millis / 1000;

    public static string NormalizeTimpstamp0(long seconds) => NormalizeTimpstampBackDateTime(seconds).ToString("yyyy-MM-dd");

    /// <summary>天时分秒; hours and smaller parts take two digits.</summary>
    public static string GetSecondString(long second)
    {
        var days = second >= Day ? $"{second / Day}天" : "";
        var hours = second >= Hour ? $"{second / Hour % 24:00}时" : "";
        return $"{days}{hours}{second / Minute % 60:00}分{second % 60:00}秒";
    }

    /// <summary>"26 : 03 : 04", without hours "03 : 04".</summary>
    public static string GetSecondStrings(long second) => GetShortClock(second).Replace(":", " : ");
}

/// <summary>How a duration is written.</summary>
public enum TimeSeparator { Chinese, English, Colon }
