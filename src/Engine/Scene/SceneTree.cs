using System.Numerics;

namespace Shanmen.Engine;

/// <summary>The tree of everything that lives in one app, and the order in which it steps.</summary>
public sealed class SceneTree : IDisposable
{
    /// <summary>Width and height of the page in its own pixels.</summary>
    public static readonly Vector2 PageSize = new(750, 1334);

    readonly Component.Moments moments;
    readonly List<Component?> stepping = [], late = [];
    readonly Queue<Component> toStart = new();
    int stepHoles, lateHoles;

    internal SceneTree(App app)
    {
        App = app;
        moments = app.Content.Part(_ => new Component.Moments());
        Routines = new Routines(app);
        Root = new Node(this, "Page") { Size = PageSize };
        Root.EnterTree();
    }

    public App App { get; }

    /// <summary>The page itself; its children are the scene and what outlives it.</summary>
    public Node Root { get; }

    internal Routines Routines { get; }
    public NodePictures Pictures { get; } = new();

    /// <summary>Lifted nodes are drawn right after this one (the layer of the pop-ups).</summary>
    public Node? LiftAbove { get; set; }

    /// <summary>A node that fills the page and lets nothing through: while it is active, what comes before it isn't drawn.</summary>
    public Node? Cover { get; set; }

    /// <summary>How many graphics have appeared since the page was last drawn.</summary>
    internal int NewGraphics { get; set; }

    /// <summary>Lists that place their children, and what else wants to settle before drawing.</summary>
    public event Action? Settling;

    internal void Add(Component component)
    {
        if (component is Graphic) NewGraphics++;
        var (start, step, lateStep) = moments.Of(component);
        if (start) toStart.Enqueue(component);
        if (step) stepping.Add(component);
        if (lateStep) late.Add(component);
    }

    internal void Remove(Component component)
    {
        var (_, step, lateStep) = moments.Of(component);
        if (step) Forget(stepping, component, ref stepHoles);
        if (lateStep) Forget(late, component, ref lateHoles);
    }

    static void Forget(List<Component?> list, Component component, ref int holes)
    {
        var at = list.IndexOf(component);
        if (at < 0) return;
        list[at] = null;
        holes++;
    }

    internal void Step()
    {
        // Components made in a Start start as well, before any Step.
        while (toStart.TryDequeue(out var component)) component.StartOnce();
        Each(stepping, ref stepHoles, static component => component.CallStep());
        Routines.Step();
    }

    internal void LateStep()
    {
        Each(late, ref lateHoles, static component => component.CallLateStep());
        Settling?.Invoke();
    }

    void Each(List<Component?> list, ref int holes, Action<Component> call)
    {
        // Components added during the steps take their first one in the next frame.
        for (int i = 0, count = list.Count; i < count; i++)
            if (list[i] is { } component) Guard(component, call);
        if (holes == 0) return;
        list.RemoveAll(static component => component is null);
        holes = 0;
    }

    /// <summary>Calls a component; its failure becomes a log line that names the node, and the others go on.</summary>
    internal void Guard(Component component, Action<Component> call)
    {
        try { call(component); }
        catch (Exception failure) { App.Log.Error($"{component.Node} {component.GetType().Name}: {failure}"); }
    }

    public void Dispose()
    {
        Root.Destroy();
        Pictures.Dispose();
    }
}
