namespace Shanmen.Engine;

/// <summary>
/// Real time is the seconds stepped; game time is the same times the game's speed.
/// Both start at 0 with the app.
/// </summary>
public sealed class Clock(DateTimeOffset startedAt) : TimeProvider
{
    readonly Dictionary<string, double> factors = [];
    double away;

    /// <summary>Seconds of play, at the game's speed.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds of play, whatever the game's speed.</summary>
    public double RealTime { get; private set; }

    /// <summary>Game seconds of the running step.</summary>
    public float Delta { get; private set; }

    public float RealDelta { get; private set; }
    public int Frame { get; private set; }

    /// <summary>The product of all named factors.</summary>
    public double Speed { get; private set; } = 1;

    /// <summary>The machine's time as this app knows it: it moves with the steps and with time away.</summary>
    public DateTimeOffset UtcNow => startedAt.AddSeconds(RealTime + away);

    public override DateTimeOffset GetUtcNow() => UtcNow;

    /// <summary>Each reason to slow, stop or speed up the game owns one factor; 1 takes it away.</summary>
    public void SetSpeed(string reason, double factor)
    {
        if (factor == 1) factors.Remove(reason); else factors[reason] = factor;
        Speed = 1;
        foreach (var value in factors.Values) Speed *= value;
    }

    internal void Advance(double seconds)
    {
        Frame++;
        RealDelta = (float)seconds;
        Delta = (float)(seconds * Speed);
        RealTime += seconds;
        Time += seconds * Speed;
    }

    internal void Skip(double seconds) => away += seconds;
}
