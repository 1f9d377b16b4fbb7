namespace Shanmen.Game;

/// <summary>
/// Writes into its label how long it is until a deadline, never less than nothing. While the label is hidden it does nothing at all;
/// shown again it is right at once. A label has one: <see cref="Countdowns"/> starts it in the place of the one before.
/// </summary>
public sealed class Countdown : Component
{
    /// <param name="Loan">A label that has gone back to its pool or list counts no longer.</param>
    internal sealed record Order(Label Label, int Loan, Func<long> Deadline, Func<long, string> Format, Action? Ended,
        Action<long>? Ticked);

    Order? order;
    (long Now, long Deadline) shown;
    bool hasEnded;

    internal void Begin(Order next)
    {
        order = next;
        hasEnded = false;
        Write(next);
    }

    internal void Stop() => order = null;

    Order? Current => order?.Loan == Node.Loan ? order : null;

    protected override void Enabled()
    {
        if (Current is { } counting) Write(counting);
        // The time may have run out while the label was hidden: the next step tells.
        shown = default;
    }

    protected override void Step()
    {
        if (Current is not { } counting || shown == (TimeUtil.GetTimeStamp(), counting.Deadline())) return;
        // A deadline such as midnight moves on in the second in which it is reached.
        var isReached = !hasEnded && shown.Deadline > 0 && TimeUtil.GetTimeStamp() >= shown.Deadline;
        var isOver = Write(counting) == 0 || isReached;
        if (!isOver || hasEnded || !ReferenceEquals(order, counting)) return;
        hasEnded = true;
        counting.Ended?.Invoke();
    }

    long Write(Order counting)
    {
        shown = (TimeUtil.GetTimeStamp(), counting.Deadline());
        var left = Math.Max(0, shown.Deadline - shown.Now);
        if (left > 0) hasEnded = false;
        counting.Label.Text = counting.Format(left);
        counting.Ticked?.Invoke(left);
        return left;
    }
}

/// <summary>Starts and stops a label's <see cref="Countdown"/>. Deadlines are time stamps of <see cref="TimeUtil"/>.</summary>
public static class Countdowns
{
    /// <param name="format">From the seconds that are left to the text; 00:12:45 where none is given.</param>
    /// <param name="ended">
    /// Runs once when the deadline is reached, also if that moves on at once; never inside this call. For a deadline that is past it
    /// runs within a second.
    /// </param>
    /// <param name="ticked">Is given the seconds that are left: now, at each showing and each second.</param>
    public static void CountDown(this Label label, long deadline, Func<long, string>? format = null, Action? ended = null,
        Action<long>? ticked = null) => label.CountDown(() => deadline, format, ended, ticked);

    /// <summary>The same for a deadline that moves, such as a field of the record. One call, in <c>Wake</c>, is enough.</summary>
    public static void CountDown(this Label label, Func<long> deadline, Func<long, string>? format = null, Action? ended = null,
        Action<long>? ticked = null) =>
        (label.Get<Countdown>() ?? label.Node.Add<Countdown>())
            .Begin(new(label, label.Node.Loan, deadline, format ?? TimeUtil.GetSecondClock, ended, ticked));

    /// <summary>Ends the label's countdown, if it has one, and shows a text in its place.</summary>
    public static void StopCountdown(this Label label, string text = "")
    {
        label.Get<Countdown>()?.Stop();
        label.Text = text;
    }
}
