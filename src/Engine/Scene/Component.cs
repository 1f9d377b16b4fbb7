using System.Collections;
using System.Collections.Concurrent;
using System.Numerics;

namespace Shanmen.Engine;

/// <summary>
/// A behaviour of a node. Its moments: <see cref="Wake"/> once and <see cref="Enabled"/> each time, both at once
/// inside the call that activates it; <see cref="Start"/> once, before its first step; then a step each frame.
/// </summary>
public abstract class Component
{
    bool on = true;
    bool woken, waking, running, started;
    List<(Action Begin, Action End)>? whileRunning;
    Action? atEnd;

    public Node Node { get; internal set; } = null!;

    /// <summary>False once the node has been destroyed.</summary>
    public bool Alive => Node is { Alive: true };

    /// <summary>The component's own switch; off, it stays in place and does nothing.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            on = value;
            Refresh();
        }
    }

    /// <summary>Switched on, on a node that is active together with all above it.</summary>
    public bool Running => running;

    /// <summary>The node's own active flag.</summary>
    public bool Active
    {
        get => Node.Active;
        set => Node.Active = value;
    }

    public Vector2 Position
    {
        get => Node.Position;
        set => Node.Position = value;
    }

    protected static App App => App.Current;

    protected virtual void Wake() { }
    protected virtual void Enabled() { }
    protected virtual void Start() { }
    protected virtual void Step() { }
    protected virtual void LateStep() { }
    protected virtual void Disabled() { }
    protected virtual void Destroyed() { }

    /// <summary>The first component of this type on the same node.</summary>
    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Runs a routine that ends with this component's activity.</summary>
    public Routine Run(IEnumerator steps) => Node.Tree.Routines.Add(this, steps);

    /// <summary>Runs the action after so many seconds of game time, unless this component has been hidden by then.</summary>
    public Routine Later(float seconds, Action action)
    {
        return Run(Steps());

        IEnumerator Steps()
        {
            yield return seconds;
            action();
        }
    }

    /// <summary>How often it has stopped running.</summary>
    internal int Stops { get; private set; }

    /// <summary>
    /// Ties something to this component: it begins each time before <see cref="Enabled"/> and ends each time before
    /// <see cref="Disabled"/>. Only <see cref="Wake"/> may call it, so that nothing is tied twice.
    /// </summary>
    public void WhileRunning(Action begin, Action end)
    {
        RequireWaking();
        (whileRunning ??= []).Add((begin, end));
    }

    /// <summary>The same for what begins now and ends when the component is destroyed.</summary>
    public void WhileAlive(Action begin, Action end)
    {
        RequireWaking();
        begin();
        atEnd += end;
    }

    void RequireWaking()
    {
        if (!waking) throw new InvalidOperationException($"{GetType().Name}: this call belongs into Wake, which runs once.");
    }

    internal void Refresh()
    {
        var now = on && Node.ActiveInTree;
        if (now == running) return;
        running = now;
        var tree = Node.Tree;
        if (now)
        {
            tree.Add(this);
            if (!woken)
            {
                woken = waking = true;
                tree.Guard(this, static c => c.Wake());
                waking = false;
            }
            if (running) tree.Guard(this, static c => c.Enable());
        }
        else
        {
            Stops++;
            tree.Remove(this);
            tree.Guard(this, static c => c.Disable());
        }
    }

    void Enable()
    {
        whileRunning?.ForEach(static tied => tied.Begin());
        Enabled();
    }

    void Disable()
    {
        whileRunning?.ForEach(static tied => tied.End());
        Disabled();
    }

    internal void End()
    {
        atEnd?.Invoke();
        if (woken) Node.Tree.Guard(this, static c => c.Destroyed());
    }

    internal void StartOnce()
    {
        if (started || !running) return;
        started = true;
        Node.Tree.Guard(this, static c => c.Start());
    }

    internal void CallStep() => Step();
    internal void CallLateStep() => LateStep();

    /// <summary>Which moments a component type answers, so that only those are called each frame.</summary>
    internal sealed class Moments
    {
        readonly ConcurrentDictionary<Type, (bool Start, bool Step, bool Late)> known = new();

        public (bool Start, bool Step, bool Late) Of(Component component) => known.GetOrAdd(component.GetType(), static type =>
            (Has(type, nameof(Component.Start)), Has(type, nameof(Component.Step)), Has(type, nameof(Component.LateStep))));

        static bool Has(Type type, string method) => type.GetMethod(method,
            System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic,
            Type.EmptyTypes)!.DeclaringType != typeof(Component);
    }
}
