using System.Numerics;

namespace Shanmen.Engine;

/// <summary>
/// Tells of a drag that begins on its node, in points of the page; the listeners move what is to move. Each
/// <see cref="Began"/> is followed by exactly one <see cref="Dropped"/> or <see cref="Cancelled"/>. The node, or one below it,
/// needs a graphic that catches clicks.
/// </summary>
public class Draggable : Component, IDragTarget
{
    /// <summary>With the point at which the press began.</summary>
    public event Action<Vector2>? Began;

    public event Action<Vector2>? Moved;

    /// <summary>The player has let go.</summary>
    public event Action<Vector2>? Dropped;

    /// <summary>The window has lost the focus, the node was hidden, or <see cref="Cancel"/> was called: put things back.</summary>
    public event Action? Cancelled;

    /// <summary>Asked before a drag begins; false leaves it to what lies further up, such as a scroll view.</summary>
    public Func<bool>? CanBegin { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>Ends the running drag; the rest of that press does nothing.</summary>
    public void Cancel()
    {
        if (Finish()) Cancelled?.Invoke();
    }

    /// <summary>Ends the running drag without a notice; false where none runs.</summary>
    protected bool Finish()
    {
        var wasDragged = IsDragged;
        IsDragged = false;
        return wasDragged;
    }

    protected override void Disabled() => Cancel();

    public virtual bool Takes(Vector2 way) => CanBegin?.Invoke() ?? true;

    void IDragTarget.DragBegin(Vector2 world)
    {
        IsDragged = true;
        Began?.Invoke(world);
    }

    void IDragTarget.Drag(Vector2 world, Vector2 change)
    {
        if (IsDragged) Moved?.Invoke(world);
    }

    void IDragTarget.DragEnd(Vector2 world)
    {
        if (Finish()) Dropped?.Invoke(world);
    }

    void IDragTarget.DragCancel(Vector2 world) => Cancel();
}
