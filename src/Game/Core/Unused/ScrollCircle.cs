using System.Numerics;

namespace Shanmen.Game;

/// <summary>A joystick: the node "content" is its knob, which can be dragged as far as the pad reaches.</summary>
public sealed class ScrollCircle : Component, IDragTarget
{
    [Node] Node content;
    Vector2 grabbed, padHome;
    float springSeconds = 0.15f;
    bool isStopped;

    /// <summary>The knob has moved to this place, seen from the middle. Let go, it is back there.</summary>
    public event Action<Vector2>? ContentPostionCanage;

    public Vector2 ContentPostion { get; private set; }

    float Radius => Node.Size.X / 2;

    protected override void Start() => padHome = Node.Parent!.Anchored;

    public void DragBegin(Vector2 world)
    {
        isStopped = false;
        content.KillTweens();
        grabbed = Node.ToLocal(world) - content.Anchored;
    }

    public void Drag(Vector2 world, Vector2 change)
    {
        if (isStopped) return;
        var way = Node.ToLocal(world) - grabbed;
        Tell(way.Length() > Radius ? Vector2.Normalize(way) * Radius : way);
        content.Anchored = ContentPostion;
    }

    public void DragEnd(Vector2 world)
    {
        if (!isStopped) OnPointerExit();
    }

    /// <summary>Puts the knob back and leaves it there for the rest of the drag.</summary>
    public void Stop()
    {
        isStopped = true;
        OnPointerExit();
        content.KillTweens();
        content.Anchored = Vector2.Zero;
    }

    /// <summary>Ends a stop. From now on the knob that is let go is back at once.</summary>
    public void ResetType()
    {
        isStopped = false;
        springSeconds = 0;
    }

    /// <summary>Lets the knob spring back, and returns a pad that was moved under the finger.</summary>
    public void OnPointerExit()
    {
        Node.Parent!.Anchored = padHome;
        content.MoveAnchoredTo(Vector2.Zero, springSeconds);
        Tell(Vector2.Zero);
    }

    void Tell(Vector2 place)
    {
        ContentPostion = place;
        ContentPostionCanage?.Invoke(place);
    }
}

/// <summary>A larger area on which a joystick can be dragged, too.</summary>
public sealed class ScrollPos : Component, IDragTarget, IPointerTarget
{
    [Node] ScrollCircle scrollCircle;
    bool isTrace;

    public Action? DownAction { get; set; }

    /// <summary>True leaves the joystick alone.</summary>
    public void SetIsTrace(bool value) => isTrace = value;

    public void Open() => Node.Touchable = true;
    public void Close() => Node.Touchable = false;

    void IPointerTarget.PointerDown(Vector2 world)
    {
        if (!isTrace) DownAction?.Invoke();
    }

    bool IDragTarget.Takes(Vector2 way) => !isTrace;
    void IDragTarget.DragBegin(Vector2 world) => scrollCircle.DragBegin(world);
    void IDragTarget.Drag(Vector2 world, Vector2 change) => scrollCircle.Drag(world, change);
    void IDragTarget.DragEnd(Vector2 world) => scrollCircle.DragEnd(world);
}
