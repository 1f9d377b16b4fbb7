namespace Shanmen.Engine;

/// <summary>What a repeated tween does at the end of a round.</summary>
public enum Loop
{
    /// <summary>Jumps back to the beginning.</summary>
    Restart,
    /// <summary>Runs back the way it came.</summary>
    Return,
    /// <summary>Goes on from where it stands.</summary>
    Add,
}

/// <summary>
/// A change over time. It ends by itself with its owner, whether that is destroyed or goes back to a pool.
/// Where no ease is named it is out-quad.
/// </summary>
public abstract class Tween
{
    Ease ease = Ease.OutQuad;
    Loop loop;
    int rounds = 1;
    bool endless, begun;
    double elapsed;
    Action? onStart, onComplete;

    internal Node? Owner;
    internal bool Real, Listed;

    public float Duration { get; protected set; }
    public float DelaySeconds { get; private set; }

    /// <summary>Factor on the running of time; may change on the way.</summary>
    public float Speed { get; set; } = 1;

    public bool Paused { get; set; }

    /// <summary>Over, or killed.</summary>
    public bool Done { get; private set; }

    /// <summary>Seconds from the call to the end, delay and all rounds included.</summary>
    internal double Total => endless ? double.PositiveInfinity : DelaySeconds + Duration * rounds;

    public Tween SetEase(Ease value) { ease = value; return this; }
    public Tween Delay(float seconds) { DelaySeconds = seconds; return this; }

    /// <summary>Repeats this many times in all; less than one means that nothing happens.</summary>
    public Tween Repeat(int times, Loop kind = Loop.Restart)
    {
        rounds = times;
        loop = kind;
        if (times < 1) Kill();
        return this;
    }

    public Tween Endless(Loop kind = Loop.Restart)
    {
        endless = true;
        loop = kind;
        return this;
    }

    /// <summary>Runs on real time, also while the game stands still.</summary>
    public Tween OnRealTime() { Real = true; return this; }

    /// <summary>Called when the change begins, after the delay.</summary>
    public Tween OnStart(Action action) { onStart += action; return this; }
    public Tween OnComplete(Action action) { onComplete += action; return this; }

    /// <summary>Ends it where it stands; nothing is completed.</summary>
    public void Kill() => Done = true;

    /// <summary>Starts again from the beginning, also after the end.</summary>
    public void Restart()
    {
        Rewind();
        Paused = false;
        App.Current.Tweens.Add(this);
    }

    protected abstract void Begin();

    /// <summary>Shows the change at an eased share of the round; the round counts only for <see cref="Loop.Add"/>.</summary>
    protected abstract void Apply(float share, int round);

    internal virtual void Rewind()
    {
        elapsed = 0;
        begun = false;
        Done = false;
    }

    internal void Advance(double seconds)
    {
        if (Paused || Done) return;
        elapsed += seconds * Speed;
        if (elapsed < DelaySeconds) return;
        if (!begun)
        {
            begun = true;
            Begin();
            onStart?.Invoke();
            if (Done) return;
        }
        var time = elapsed - DelaySeconds;
        var round = Duration > 0 ? (int)Math.Min(time / Duration, int.MaxValue) : rounds;
        var over = !endless && round >= rounds;
        if (over) round = rounds - 1;
        var share = over ? 1 : Duration > 0 ? (float)(time / Duration - round) : 1;
        if (loop == Loop.Return && (round & 1) == 1) share = 1 - share;
        Apply(Curve(share), loop == Loop.Add ? round : 0);
        if (!over || Done) return;
        Done = true;
        onComplete?.Invoke();
    }

    protected virtual float Curve(float share) => ease.At(share);
}

/// <summary>All running tweens of an app.</summary>
public sealed class Tweens(App app)
{
    readonly List<Tween> running = [];

    public int Count => running.Count;

    public T Add<T>(T tween) where T : Tween
    {
        if (!tween.Listed) running.Add(tween);
        tween.Listed = true;
        return tween;
    }

    /// <summary>Takes a tween out, because a sequence runs it from now on.</summary>
    internal void Release(Tween tween)
    {
        running.Remove(tween);
        tween.Listed = false;
    }

    /// <summary>Ends every tween on this node.</summary>
    public void KillOf(Node node)
    {
        foreach (var tween in running)
            if (tween.Owner == node) tween.Kill();
    }

    internal void Run()
    {
        var ended = false;
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            try { tween.Advance(tween.Real ? app.Clock.RealDelta : app.Clock.Delta); }
            catch (Exception failure)
            {
                app.Log.Error($"Tween of {tween.Owner}: {failure}");
                tween.Kill();
            }
            ended |= tween.Done;
        }
        if (!ended) return;
        foreach (var tween in running) tween.Listed = !tween.Done;
        running.RemoveAll(static tween => !tween.Listed);
    }
}
