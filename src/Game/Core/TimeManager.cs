using System.Globalization;

namespace Shanmen.Game;

/// <summary>
/// Keeps the game on the server's time. While the server can't be reached the game stands still, so that nothing that
/// depends on the time runs on a wrong one.
/// </summary>
public sealed class TimeManager : CSingleton<TimeManager>
{
    const int Never = -1;

    /// <summary>Seconds between two questions, answered or not.</summary>
    const float Interval = 5;

    readonly Clock clock = App.Current.Clock;
    long answered;
    double answeredAt;
    int asking = Never;
    Action? returned;

    /// <summary>The server has answered since the start or since the last failure.</summary>
    public bool IsNet { get; private set; }

    /// <summary>Server time in milliseconds since 1970, 0 before the first answer. It goes on between the answers and stands while the server is lost.</summary>
    public long Milliseconds => answered == 0 || !IsNet ? answered : answered + (long)((clock.RealTime - answeredAt) * 1000);

    /// <summary>Begins to ask, at once and then every few seconds.</summary>
    public void Init()
    {
        Lose();
        App.Current.Timers.DeleteTimeTask(asking);
        asking = App.Current.Timers.AddTimeTask(GetTime, Interval, 0, isRealtime: true);
        App.Current.BeforeFocusRegained = AskFirst;
        GetTime();
    }

    public void GetTime() => NetManager.Instance.GetTime(UpdateTime, TimeFill);

    /// <summary>The server has answered, with milliseconds as digits.</summary>
    public void UpdateTime(string time)
    {
        (answered, answeredAt) = (long.Parse(time, NumberStyles.None, CultureInfo.InvariantCulture), clock.RealTime);
        if (!IsNet)
        {
            IsNet = true;
            clock.SetSpeed("server", 1);
            // What goes wrong in a listener is no failure of the clock.
            App.Current.Log.Guard(static () => EventSystem.Broadcast(Const.Event_NetSucceed));
        }
        var waiting = returned;
        returned = null;
        waiting?.Invoke();
    }

    /// <summary>The server hasn't answered.</summary>
    public void TimeFill()
    {
        Lose();
        clock.SetSpeed("server", 0);
        EventSystem.Broadcast(Const.Event_NetFill);
    }

    /// <summary>Seconds or milliseconds from the beginning of 1970 to a date, as it stands.</summary>
    public static long ConvertToTimeStamp(DateTime date, bool bflag)
    {
        var span = date - DateTime.UnixEpoch;
        return (long)Math.Round(bflag ? span.TotalSeconds : span.TotalMilliseconds);
    }

    void Lose() => (answered, IsNet) = (Milliseconds, false);

    /// <summary>After time away the others hear of the return when the time is right again.</summary>
    void AskFirst(Action tell) => NetManager.Instance.GetTime(time =>
    {
        UpdateTime(time);
        tell();
    }, () =>
    {
        returned += tell;
        TimeFill();
    });
}
