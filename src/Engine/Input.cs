using System.Numerics;

namespace Shanmen.Engine;

/// <summary>What the pointer does. <see cref="DownAgain"/> is the second or a later press of a double click.</summary>
public enum PointerPhase { Move, Down, DownAgain, Up, Cancel, Wheel }

/// <summary>
/// What the components of the pressed node may answer, or those of the nearest node above it that has any. All of them
/// are told, in their order.
/// </summary>
public interface IPointerTarget
{
    /// <summary>The press stays a press however far it moves, and is no drag of what lies beneath.</summary>
    bool KeepsPress => false;

    /// <summary>The second click of a double click counts like the first.</summary>
    bool TakesDoubleClicks => true;

    void PointerDown(Vector2 world) { }

    /// <summary>The press ended; inside says whether the pointer was still over the node.</summary>
    void PointerUp(Vector2 world, bool inside) { }

    /// <summary>Pressed and released over the same node, without a drag in between.</summary>
    void Click(Vector2 world) { }

    void PointerEnter() { }
    void PointerExit() { }
}

/// <summary>A node that can be dragged, or that scrolls what is dragged on it.</summary>
public interface IDragTarget
{
    /// <summary>False leaves a drag in this direction to what lies further up in the tree.</summary>
    bool Takes(Vector2 way) => true;

    void DragBegin(Vector2 world);
    void Drag(Vector2 world, Vector2 change);

    void DragEnd(Vector2 world);

    /// <summary>The drag is over although the player hasn't let go: the window has lost the focus, or the node was hidden.</summary>
    void DragCancel(Vector2 world) => DragEnd(world);

    /// <summary>Turns of the mouse wheel over the node; true when it was used.</summary>
    bool Wheel(float turns) => false;
}

/// <summary>
/// The one pointer. Events wait for the next step. A press belongs to the topmost graphic that catches clicks;
/// after 10 pixels it becomes a drag of what can be dragged beneath, and clicks nothing. A double click belongs to what
/// its first press met: where that has closed or been covered, the second doesn't fall on whatever lies there now. Where it still
/// lies there, a second click beside it corrects the first, and counts.
/// </summary>
public sealed class Input
{
    const float DragDistance = 10;

    readonly App app;
    readonly Queue<(PointerPhase Phase, Vector2 World, float Turns)> waiting = new();
    readonly Finder finder = new();
    Handle<Component> pressed, pressedBefore, dragged, hovered;
    Vector2 pressedAt, pressedScale, last;
    double ignoredUntil, draggedAt = double.NegativeInfinity, pressedTime = double.NegativeInfinity;

    /// <summary>A press becomes one drag at most, also where that one was cancelled.</summary>
    bool hasDragged;

    /// <summary>One of these quick clicks was dropped already.</summary>
    bool hasSkipped;

    internal Input(App app) => this.app = app;

    /// <summary>Where the pointer is on the page, seen from its middle.</summary>
    public Vector2 Pointer => last;

    /// <summary>The button is down.</summary>
    public bool IsDown { get; private set; }

    /// <summary>Went down in this step, wherever.</summary>
    public bool WentDown { get; private set; }

    public bool WentUp { get; private set; }

    /// <summary>Presses that begin now meet nothing.</summary>
    public bool IsIgnored => app.Clock.RealTime < ignoredUntil;

    /// <summary>Since the player last let go of what he dragged, or turned the wheel and scrolled.</summary>
    public double SecondsSinceDrag => app.Clock.RealTime - draggedAt;

    /// <summary>Since he last pressed anything or scrolled with the wheel, or since the scene began.</summary>
    public double SecondsSincePress => app.Clock.RealTime - pressedTime;

    /// <summary>A key was pressed; the text is the key's name.</summary>
    public event Action<string>? Key;

    /// <summary>Characters were typed.</summary>
    public event Action<string>? Typed;

    /// <summary>The field that takes what is typed; while there is one, keys mean nothing else.</summary>
    public InputField? Field { get; internal set; }

    /// <summary>
    /// For a page that has come by itself, or buttons that have taken another's place: a press in their first moments was meant for
    /// what lay there before.
    /// </summary>
    public void Ignore(double seconds = 0.5) => ignoredUntil = Math.Max(ignoredUntil, app.Clock.RealTime + seconds);

    /// <summary>A scene begins: nobody has had the time to press anything in it.</summary>
    public void BeginScene() => pressedTime = app.Clock.RealTime;

    /// <summary>For what has made way for the press that has just met it: that counts for what lies beneath.</summary>
    public void PressAgain()
    {
        if (IsDown) Press(pressedAt, isRepeat: false);
    }

    public void Send(PointerPhase phase, Vector2 world, float turns = 0) => waiting.Enqueue((phase, world, turns));

    public void SendKey(string name) => app.Post(() => Key?.Invoke(name));
    public void SendText(string text) => app.Post(() => Typed?.Invoke(text));

    /// <summary>The topmost node at a point that catches clicks. What has slid off the page catches none: no veil reaches there.</summary>
    public Node? At(Vector2 world) => IsOnPage(world) ? finder.Find(app.Scene.Root, world) : null;

    static bool IsOnPage(Vector2 world) => Math.Abs(world.X) <= SceneTree.PageSize.X / 2 && Math.Abs(world.Y) <= SceneTree.PageSize.Y / 2;

    internal void Deliver()
    {
        WentDown = false;
        WentUp = false;
        if (dragged.Value is { Running: false } hidden) CancelHiddenDrag(hidden);
        for (var count = waiting.Count; count > 0 && waiting.TryDequeue(out var next); count--)
        {
            var (phase, world, turns) = next;
            app.Log.Guard(() => Deliver(phase, world, turns));
        }
    }

    /// <summary>Ends the press at once, without a click or a drop.</summary>
    internal void Cancel()
    {
        waiting.Clear();
        app.Log.Guard(() => Deliver(PointerPhase.Cancel, last, 0));
    }

    void CancelHiddenDrag(Component hidden)
    {
        dragged = default;
        app.Log.Guard(() => ((IDragTarget)hidden).DragCancel(last));
    }

    void Deliver(PointerPhase phase, Vector2 world, float turns)
    {
        var change = world - last;
        last = world;
        switch (phase)
        {
            case PointerPhase.Down:
            case PointerPhase.DownAgain:
                Press(world, isRepeat: phase == PointerPhase.DownAgain && Vector2.Distance(world, pressedAt) <= DragDistance);
                break;
            case PointerPhase.Move:
                Hover(world);
                if (!IsDown) break;
                if (dragged.Value is IDragTarget running) running.Drag(world, change);
                else if (!hasDragged && Vector2.Distance(world, pressedAt) > DragDistance) BeginDrag(world);
                break;
            case PointerPhase.Up:
            case PointerPhase.Cancel:
                if (!IsDown) break;
                IsDown = false;
                WentUp = true;
                End(world, phase == PointerPhase.Up);
                break;
            case PointerPhase.Wheel:
                for (var node = At(world); node is not null; node = node.Parent)
                {
                    if (!node.Components.Any(part => part is IDragTarget { } target && part.On && target.Wheel(turns))) continue;
                    pressedTime = draggedAt = app.Clock.RealTime;
                    break;
                }
                break;
        }
    }

    void Press(Vector2 world, bool isRepeat)
    {
        IsDown = true;
        WentDown = true;
        hasDragged = IsIgnored;
        pressedTime = app.Clock.RealTime;
        var before = pressedBefore.Value;
        // From the last click it may still be bouncing back.
        var met = IsIgnored ? null : TargetAt(world, held: isRepeat ? before : null);
        var isElsewhere = met != before;
        var isLost = isRepeat && isElsewhere && TargetAt(pressedAt, held: before) != before;
        pressedAt = world;
        if (!isRepeat || isElsewhere) (pressedScale, hasSkipped) = (met?.Node.Scale ?? Vector2.One, false);
        // Whoever clicks on and on means it: only the second click is dropped.
        var isSecond = isRepeat && !isElsewhere && !hasSkipped && met is IPointerTarget { TakesDoubleClicks: false };
        hasSkipped |= isSecond;
        pressed = isSecond || isLost ? null : met;
        pressedBefore = met;
        Tell(pressed.Value, target => target.PointerDown(world));
    }

    void BeginDrag(Vector2 world)
    {
        if (pressed.Value is { } kept && kept.Node.Components.Any(static part => part is IPointerTarget { KeepsPress: true } && part.On))
            return;
        if (DragTarget(At(pressedAt), world - pressedAt) is not { } target) return;
        // The button's press is cancelled, and the drag starts where the press began.
        Tell(pressed.Value, button => button.PointerUp(world, false));
        pressed = default;
        dragged = target;
        hasDragged = true;
        ((IDragTarget)target).DragBegin(pressedAt);
        ((IDragTarget)target).Drag(world, world - pressedAt);
    }

    static Component? DragTarget(Node? node, Vector2 way)
    {
        for (; node is not null; node = node.Parent)
            foreach (var component in node.ComponentList)
                if (component is IDragTarget target && component.On && target.Takes(way)) return component;
        return null;
    }

    void End(Vector2 world, bool click)
    {
        var drag = dragged.Value;
        var press = pressed.Value;
        var inside = click && press is not null && TargetAt(world, held: press)?.Node == press.Node;
        dragged = default;
        pressed = default;
        if (drag is not null) draggedAt = app.Clock.RealTime;
        if (click) (drag as IDragTarget)?.DragEnd(world);
        else (drag as IDragTarget)?.DragCancel(world);
        if (press is null) return;
        Tell(press, target => target.PointerUp(world, inside));
        if (inside) Tell(press, target => target.Click(world));
    }

    void Hover(Vector2 world)
    {
        var now = TargetAt(world, held: pressed.Value);
        var before = hovered.Value;
        if (now?.Node == before?.Node) return;
        hovered = now;
        Tell(before, static target => target.PointerExit());
        Tell(now, static target => target.PointerEnter());
    }

    /// <summary>What takes the pointer here. The held button is as large as when it was pressed, however it shrinks.</summary>
    Component? TargetAt(Vector2 world, Component? held)
    {
        if (held?.Node is not { } node) return PointerTarget(At(world));
        var shrunk = node.Scale;
        node.Scale = pressedScale;
        var met = PointerTarget(At(world));
        node.Scale = shrunk;
        return met;
    }

    static Component? PointerTarget(Node? node)
    {
        for (; node is not null; node = node.Parent)
            foreach (var component in node.ComponentList)
                if (component is IPointerTarget && component.On) return component;
        return null;
    }

    /// <summary>Calls all pointer targets on the node of this one; one of them may switch off or destroy the others.</summary>
    void Tell(Component? first, Action<IPointerTarget> call)
    {
        if (first is null) return;
        foreach (var component in first.Node.ComponentList.ToArray())
            if (component is IPointerTarget target && component.Running) app.Log.Guard(() => call(target));
    }

    /// <summary>Walks in drawing order and keeps the last graphic that catches the point.</summary>
    sealed class Finder : TreeWalk
    {
        Vector2 world;
        Node? found;

        public Node? Find(Node root, Vector2 at)
        {
            world = at;
            found = null;
            Visit(root, Matrix3x2.Identity);
            return found;
        }

        protected override bool Enter(Node node, Matrix3x2 matrix, float alpha)
        {
            if (!node.Touchable || !Matrix3x2.Invert(matrix, out var inverse)) return false;
            var local = Vector2.Transform(world, inverse);
            if (node.Clips && !node.Covers(local)) return false;
            foreach (var component in node.ComponentList)
                if (component is Graphic { On: true, Touch: true } graphic && graphic.Hits(local)) found = node;
            return true;
        }

        protected override void Leave(Node node) { }
    }
}
