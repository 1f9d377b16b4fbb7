/*
 * Plays child tweens and calls along one timeline, itself advanced like any other tween. Adding an
 * entry stretches `Duration`; `Apply` then turns the share of the round into seconds, fires calls
 * that are due and hands each child the time that passed since the last step. Reset makes all
 * entries ready to play again, but writes nothing to their targets.
 */
namespace Shanmen.Engine;

/// <summary>
/// Tweens and calls at fixed times of one run. It can repeat, be made paused and be started again;
/// its own ease is linear.
/// </summary>
public sealed class Sequence : Tween
{
    readonly record struct Entry(double At, Tween? Tween, Action? Call);

    readonly List<Entry> entries = [];
    readonly List<bool> called = [];
    /// <summary>
    /// `last` is the start of the newest entry, for `Join`; `shown` is the time already played in
    /// this round.
    /// </summary>
    double last, shown;

    /// <summary>After everything that is there so far.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Together with the entry added last.</summary>
    public Sequence Join(Tween tween) => Insert(last, tween);

    public Sequence Insert(double at, Tween tween)
    {
        // Left in the running list, the tween would advance twice a frame.
        App.Current.Tweens.Release(tween);
        // The length is taken now, so the tween's delay and repeats must be set before.
        Put(at, tween, null, tween.Total);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        // `last` stays, so a `Join` after this still starts with the entry before the wait.
        Duration += seconds;
        return this;
    }

    public Sequence Call(Action action)
    {
        Put(Duration, null, action, 0);
        return this;
    }

    void Put(double at, Tween? tween, Action? call, double length)
    {
        if (double.IsInfinity(length)) throw new ArgumentException("An endless tween can't stand in a sequence.");
        entries.Add(new Entry(at, tween, call));
        called.Add(false);
        last = at;
        Duration = (float)Math.Max(Duration, at + length);
    }

    protected override void Begin() => Reset();

    protected override float Curve(float share) => share;

    protected override void Apply(float share, int round)
    {
        var now = (double)share * Duration;
        // Time that runs backward, as when a new round starts, replays the entries from 0.
        if (now < shown) Reset();
        for (var i = 0; i < entries.Count; i++)
        {
            var (at, tween, call) = entries[i];
            if (now < at) continue;
            if (call is not null)
            {
                if (called[i]) continue;
                called[i] = true;
                call();
            }
            else tween!.Advance(now - Math.Max(at, shown));
        }
        // Set only after the loop, which needs the old value: a child at 1 gets 0.2 when time goes
        // from 0.9 to 1.2.
        shown = now;
    }

    internal override void Rewind()
    {
        base.Rewind();
        Reset();
    }

    void Reset()
    {
        shown = 0;
        for (var i = 0; i < entries.Count; i++)
        {
            called[i] = false;
            entries[i].Tween?.Rewind();
        }
    }
}
