using System.Numerics;

namespace Shanmen.Engine;

/// <summary>A drag to the side that turns to the previous or the next of something, once a press.</summary>
public sealed class Swipe : Draggable
{
    const float ReturnSeconds = 0.25f;

    float pressedX, homeX;
    Tween? returning;

    public Swipe()
    {
        Began += Begin;
        Moved += Follow;
        Dropped += _ => SlideBack();
        Cancelled += SlideBack;
    }

    /// <summary>With -1 for the previous one, when the pointer has gone to the right, and 1 for the next.</summary>
    public event Action<int>? Swiped;

    /// <summary>Page pixels that the pointer has to exceed.</summary>
    public float Distance { get; set; } = 120;

    /// <summary>Goes with the pointer, and slides back after too short a way. After a swipe it is the listener's to place.</summary>
    public Node? Follower { get; set; }

    public override bool Takes(Vector2 way) => Math.Abs(way.X) >= Math.Abs(way.Y) && base.Takes(way);

    void Begin(Vector2 world)
    {
        pressedX = world.X;
        if (returning is { Done: false }) returning.Kill();
        else homeX = Follower?.X ?? 0;
    }

    void Follow(Vector2 world)
    {
        var way = world.X - pressedX;
        Follower?.X = homeX + way;
        if (Math.Abs(way) > Distance && Finish()) Swiped?.Invoke(-Math.Sign(way));
    }

    void SlideBack() => returning = Follower?.MoveXTo(homeX, ReturnSeconds);
}
