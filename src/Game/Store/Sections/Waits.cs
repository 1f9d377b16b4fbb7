/*
 * Turns waits into seconds and seconds into words that name the two largest units. The arms of
 * both switches are tried in order, so they must run from the largest unit down.
 */
using static Shanmen.Game.TimeUtil;

namespace Shanmen.Game.Store;

/// <summary>The waits between two free things, and how the store words them.</summary>
static class Waits
{
    public static int DayToSecond(int day, int hour, int minute) => day * Day + hour * Hour + minute * Minute;

    /// <summary>
    /// 3725 seconds give "1时02分钟后免费"; the odd 5 seconds are dropped.
    /// </summary>
    public static string UntilFree(long left) => left switch
    {
        >= Day => $"{left / Day}天{left % Day / Hour:00}小时后免费",
        >= Hour => $"{left / Hour}时{left % Hour / Minute:00}分钟后免费",
        >= Minute => $"{left / Minute}分{left % Minute:00}秒后免费",
        > 0 => $"{left}秒后免费",
        _ => "免费",
    };

    /// <summary>
    /// Without leading zeros, and with no word for the end: 0 gives "0分0秒后刷新".
    /// </summary>
    public static string UntilRenewed(long left) => left switch
    {
        >= Day => $"{left / Day}天{left % Day / Hour}小时后刷新",
        >= Hour => $"{left / Hour}时{left % Hour / Minute}分钟后刷新",
        _ => $"{left / Minute}分{left % Minute}秒后刷新",
    };
}
