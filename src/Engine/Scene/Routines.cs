using System.Collections;

namespace Shanmen.Engine;

/// <summary>
/// A piece of work that waits in between: <c>yield return 0.5f</c> waits half a second of game time,
/// <c>yield return null</c> one frame, another enumerator until that has run.
/// </summary>
public sealed class Routine
{
    internal Component Owner = null!;
    internal int Loan, Stops;
    internal readonly Stack<IEnumerator> Steps = new();
    internal double WaitUntil;

    public bool Done { get; internal set; }

    public void Stop() => Done = true;
}

/// <summary>Runs the routines; one ends with the activity of its component.</summary>
sealed class Routines(App app)
{
    readonly List<Routine> all = [];

    public Routine Add(Component owner, IEnumerator steps)
    {
        var routine = new Routine { Owner = owner, Loan = owner.Node.Loan, Stops = owner.Stops };
        routine.Steps.Push(steps);
        // The part before the first wait runs at once.
        Advance(routine);
        if (!routine.Done) all.Add(routine);
        return routine;
    }

    public void Step()
    {
        for (int i = 0, count = all.Count; i < count; i++)
        {
            var routine = all[i];
            // An owner that was hidden and shown again within one frame has begun anew.
            var owner = routine.Owner;
            if (!owner.Running || owner.Node.Loan != routine.Loan || owner.Stops != routine.Stops) routine.Done = true;
            if (!routine.Done && app.Clock.Time >= routine.WaitUntil) Advance(routine);
        }
        all.RemoveAll(static routine => routine.Done);
    }

    void Advance(Routine routine)
    {
        try
        {
            while (routine.Steps.TryPeek(out var steps))
            {
                if (!steps.MoveNext())
                {
                    routine.Steps.Pop();
                    continue;
                }
                switch (steps.Current)
                {
                    case IEnumerator inner: routine.Steps.Push(inner); continue;
                    case float seconds: routine.WaitUntil = app.Clock.Time + seconds; return;
                    case null: return;
                    case var other: throw new InvalidOperationException($"A routine can't wait for {other}.");
                }
            }
        }
        catch (Exception failure)
        {
            app.Log.Error($"{routine.Owner.Node} {routine.Owner.GetType().Name}: {failure}");
        }
        routine.Done = true;
    }
}
