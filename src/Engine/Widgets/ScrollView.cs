using System.Numerics;

namespace Shanmen.Engine;

/// <summary>What happens where the content of a scroll view ends.</summary>
public enum ScrollEnds
{
    /// <summary>It gives way a little and springs back.</summary>
    Elastic,
    /// <summary>It stops.</summary>
    Hard,
    /// <summary>Nothing: the content can be dragged anywhere and stays there.</summary>
    Open,
}

/// <summary>
/// A window onto its larger child "content". Drags and the wheel move that, and let go it glides on. Code may move the
/// content too, by its position or a tween. What stands beside the content keeps its place, and dragging it scrolls all
/// the same. Runs on real time.
/// </summary>
public sealed class ScrollView : Graphic, IDragTarget
{
    /// <summary>Page pixels a notch of the wheel.</summary>
    const float Notch = 120;

    /// <summary>How fast gliding ends, how fast the wheel's way is run, and how firmly the ends pull, each a second.</summary>
    const float Friction = 2.5f, WheelPace = 16, Spring = 14;

    /// <summary>Slower than this, in pixels a second, it stands.</summary>
    const float Slowest = 8;

    bool vertical = true, horizontal, held;
    bool dragged;
    Vector2 grabbed, start, speed, placed, before;
    Vector2? wheelTo, shown;
    Node? content;
    Tween? travel;

    public ScrollView() => Touch = true;

    /// <summary>The position changed, whoever moved it; both parts as in the properties. Comes before the frame is drawn.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>The node that is moved: the child named "content", or else the first one.</summary>
    public Node Content
    {
        get => content ?? (Content = Node.Child("content") ?? Node.Children[0]);
        set
        {
            content = value;
            content.OnWholePixels = true;
        }
    }

    /// <summary>The player may scroll up and down. Code may still move the content when it is off.</summary>
    public bool Vertical
    {
        get => vertical;
        set
        {
            vertical = value;
            if (!value) Halt();
        }
    }

    /// <summary>The player may scroll to the sides.</summary>
    public bool Horizontal
    {
        get => horizontal;
        set
        {
            horizontal = value;
            if (!value) Halt();
        }
    }

    /// <summary>Nothing that the player does moves the content, whatever else is allowed. Code may still move it.</summary>
    public bool Held
    {
        get => held;
        set
        {
            held = value;
            if (!value) return;
            dragged = false;
            Halt();
        }
    }

    public ScrollEnds Ends { get; set; }

    /// <summary>1 at the upper end, 0 at the lower one.</summary>
    public float VerticalPosition
    {
        get => Range.Y > 0 ? 1 - Offset.Y / Range.Y : 1;
        set => MoveTo(Offset with { Y = (1 - value) * Range.Y });
    }

    /// <summary>0 at the left end, 1 at the right one.</summary>
    public float HorizontalPosition
    {
        get => Range.X > 0 ? Offset.X / Range.X : 0;
        set => MoveTo(Offset with { X = value * Range.X });
    }

    /// <summary>Page pixels from the upper left corner of the content to that of the view, right and downward.</summary>
    public Vector2 Offset
    {
        get
        {
            var (inner, outer) = (Content, Node.Corner);
            var corner = inner.Position + inner.Corner * inner.Scale;
            return new(outer.X - corner.X, corner.Y + inner.Size.Y * inner.Scale.Y - outer.Y - Node.Size.Y);
        }
        private set
        {
            var way = value - Offset;
            if (way != Vector2.Zero) Content.Anchored += new Vector2(-way.X, way.Y);
            placed = Offset;
        }
    }

    /// <summary>The offset at the lower right end; 0 where the content fits.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Size * Content.Scale - Node.Size);

    /// <summary>Goes to an offset at once, within the ends, and ends all gliding.</summary>
    public void MoveTo(Vector2 offset)
    {
        travel?.Kill();
        Halt();
        Offset = Within(offset);
    }

    /// <summary>Brings the middle of a node of the content into the view at once, as far as the ends allow.</summary>
    /// <param name="share">Where in the view: 0 is its upper or left edge, 1 the other one.</param>
    public void ScrollTo(Node inside, float share = 0.5f) => MoveTo(OffsetOf(inside, share));

    /// <summary>The same over time. It ends early when the player scrolls or the view is hidden.</summary>
    public Tween GlideTo(Node inside, float seconds, float share = 0.5f)
    {
        var to = OffsetOf(inside, share);
        var from = Offset;
        MoveTo(from);
        return travel = Node.Change(0, 1, seconds, done => Offset = Vector2.Lerp(from, to, done));
    }

    Vector2 OffsetOf(Node inside, float share)
    {
        Stack.PlaceAround(Content);
        // Not by way of the page: a panel that pops in may have no size there yet.
        var middle = inside.Corner + inside.Size / 2;
        for (var at = inside; at != Node; at = at.Parent ?? throw new ArgumentException($"{inside} isn't inside {Node}."))
            middle = Vector2.Transform(middle, at.Local);
        var way = new Vector2(middle.X - Node.Corner.X, Node.Corner.Y + Node.Size.Y - middle.Y) - Node.Size * share;
        return Within(Offset + new Vector2(Range.X > 0 ? way.X : 0, Range.Y > 0 ? way.Y : 0));
    }

    public override void Draw(Painter painter) { }

    bool IDragTarget.Takes(Vector2 way)
    {
        if (held) return false;
        var upright = Math.Abs(way.Y) >= Math.Abs(way.X);
        return Ends == ScrollEnds.Open ? vertical || horizontal
            : vertical && Range.Y > 0 && (upright || horizontal) || horizontal && Range.X > 0 && (!upright || vertical);
    }

    void IDragTarget.DragBegin(Vector2 world)
    {
        travel?.Kill();
        Halt();
        dragged = true;
        grabbed = Node.ToLocal(world);
        before = placed;
        // Where the pointer would have taken the content if the ends did not hold it back.
        start = placed + Pull(placed, static (over, room) => over * 2 * room / Math.Max(1, room - Math.Abs(over)) - over);
    }

    void IDragTarget.Drag(Vector2 world, Vector2 change)
    {
        if (!dragged) return;
        var way = Node.ToLocal(world) - grabbed;
        var at = start + new Vector2(horizontal ? -way.X : 0, vertical ? way.Y : 0);
        Offset = Ends switch
        {
            ScrollEnds.Elastic => at + Pull(at, static (over, room) => over * room / (Math.Abs(over) + 2 * room) - over),
            ScrollEnds.Hard => Within(at),
            _ => at,
        };
    }

    void IDragTarget.DragEnd(Vector2 world) => dragged = false;

    bool IDragTarget.Wheel(float turns)
    {
        // A strip in a page that scrolls up and down leaves the wheel to the page.
        if (held || !vertical && (!horizontal || IsInsideVertical())) return false;
        var from = wheelTo ?? Offset;
        var way = -turns * Notch;
        var to = Within(from + (vertical ? new(0, way) : new Vector2(way, 0)));
        if (to == from) return false;
        travel?.Kill();
        Halt();
        wheelTo = to;
        return true;
    }

    bool IsInsideVertical()
    {
        for (var above = Node.Parent; above is not null; above = above.Parent)
            if (above.Get<ScrollView>() is { vertical: true, On: true }) return true;
        return false;
    }

    protected override void Disabled()
    {
        dragged = false;
        travel?.Kill();
        Halt();
    }

    protected override void LateStep()
    {
        var seconds = App.Clock.RealDelta;
        if (seconds > 0) Glide(seconds);
        var now = new Vector2(HorizontalPosition, VerticalPosition);
        if (now == shown) return;
        var first = shown is null;
        shown = now;
        if (!first) Changed?.Invoke(now);
    }

    void Glide(float seconds)
    {
        var at = Offset;
        if (dragged)
        {
            // A mean over some frames: a finger that rests before it lets go throws nothing.
            speed = Vector2.Lerp(speed, (at - before) / seconds, 1 - MathF.Exp(-20 * seconds));
            before = at;
            return;
        }
        if (at != placed || travel is { Done: false })
        {
            // While code moves the content, gliding and the ends don't act.
            Halt();
            return;
        }
        if (App.Input.WentDown && Node.Contains(App.Input.Pointer)) Halt();
        if (wheelTo is { } to)
        {
            at = Vector2.Distance(at, to) < 0.5f ? to : Vector2.Lerp(at, to, 1 - MathF.Exp(-WheelPace * seconds));
            if (at == to) wheelTo = null;
        }
        else
        {
            var end = Ends;
            var range = Range;
            if (horizontal) Run(ref at.X, ref speed.X, range.X, end, seconds);
            if (vertical) Run(ref at.Y, ref speed.Y, range.Y, end, seconds);
        }
        Offset = at;
    }

    static void Run(ref float at, ref float speed, float range, ScrollEnds ends, float seconds)
    {
        var over = ends == ScrollEnds.Open ? 0 : at - Math.Clamp(at, 0, range);
        if (over == 0)
        {
            at += speed * seconds;
            speed = Math.Abs(speed) < Slowest ? 0 : speed * MathF.Exp(-Friction * seconds);
            return;
        }
        var end = at - over;
        // A damped spring, solved for the whole step, so that long steps don't make it swing.
        var rest = MathF.Exp(-Spring * seconds);
        var push = speed + Spring * over;
        at = end + (over + push * seconds) * rest;
        speed = (speed - Spring * push * seconds) * rest;
        if (ends == ScrollEnds.Elastic && (Math.Abs(at - end) > 0.5f || Math.Abs(speed) > Slowest)) return;
        at = end;
        speed = 0;
    }

    void Halt()
    {
        speed = Vector2.Zero;
        wheelTo = null;
        placed = content is null ? default : Offset;
    }

    Vector2 Within(Vector2 offset)
    {
        if (Ends == ScrollEnds.Open) return offset;
        var within = Vector2.Clamp(offset, Vector2.Zero, Range);
        // A list that is narrower than its view stays in its middle.
        return horizontal || Range.X > 0 ? within : within with { X = Offset.X };
    }

    /// <summary>What the ends add to an offset beyond them; up to a third of the view can be pulled into sight.</summary>
    Vector2 Pull(Vector2 offset, Func<float, float, float> give)
    {
        if (Ends != ScrollEnds.Elastic) return Vector2.Zero;
        var over = offset - Within(offset);
        var room = Node.Size / 3;
        return new(over.X == 0 ? 0 : give(over.X, room.X), over.Y == 0 ? 0 : give(over.Y, room.Y));
    }
}
