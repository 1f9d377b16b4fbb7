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
    DateTimeOffset answeredAt;
    int asking = Never, asked, latest;
    /// <summary>The first question since the player was away last.</summary>
    int firstSince;
    Action? waiting;

    /// <summary>The server has answered since the start or since the last failure.</summary>
    public bool IsNet { get; private set; }

    /// <summary>
    /// Server time in milliseconds since 1970, 0 before the first answer.
    /// It goes on between the answers and stands while the server is lost.
    /// </summary>
    public long Milliseconds => answered == 0 || !IsNet ? answered : answered + (long)(clock.UtcNow - answeredAt).TotalMilliseconds;

    /// <summary>Begins to ask, at once and then every few seconds.</summary>
    public void Init()
    {
        Lose();
        App.Current.Timers.DeleteTimeTask(asking);
        asking = App.Current.Timers.AddTimeTask(GetTime, Interval, 0, isRealtime: true);
        App.Current.BeforeFocusRegained = AskAgain;
        GetTime();
    }

    public void GetTime()
    {
        var question = ++asked;
        NetManager.Instance.GetTime(time =>
        {
            // Ignore answers to requests from before an absence.
            if (question < firstSince) return;
            UpdateTime(time);
            latest = Math.Max(latest, question);
        }, () =>
        {
            // A timeout counts only if no later request was answered.
            if (question > latest && question >= firstSince) TimeFill();
        });
    }

    /// <summary>The server has answered, with milliseconds as digits. Throws at anything else, which makes it no answer.</summary>
    public void UpdateTime(string time)
    {
        var milliseconds = long.Parse(time, NumberStyles.None, CultureInfo.InvariantCulture);
        if (milliseconds / 1000 is < TimeUtil.Earliest or > TimeUtil.Latest) throw new FormatException($"{time} can't be the time.");
        answered = milliseconds;
        answeredAt = clock.UtcNow;
        if (!IsNet)
        {
            IsNet = true;
            clock.SetSpeed("server", 1);
            Tell(static () => EventSystem.Broadcast(Const.Event_NetSucceed));
        }
        var told = waiting;
        waiting = null;
        Tell(told);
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

    void Lose()
    {
        answered = Milliseconds;
        IsNet = false;
    }

    /// <summary>
    /// After time away the machine's clock is believed until the server answers. The others hear of the return then, whichever question
    /// the answer is to.
    /// </summary>
    void AskAgain(Action then)
    {
        Lose();
        waiting += then;
        firstSince = asked + 1;
        GetTime();
    }

    /// <summary>What goes wrong in a listener is no failure of the clock.</summary>
    static void Tell(Action? listener)
    {
        if (listener is not null) App.Current.Log.Guard(listener);
    }
}
