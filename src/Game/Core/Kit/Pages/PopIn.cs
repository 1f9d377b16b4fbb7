using System.Numerics;

namespace Shanmen.Game;

/// <summary>Lets a panel pop in whenever it shows, a little too large, then settled.</summary>
public sealed class PopIn : Component
{
    const float Seconds = 0.22f, WaySeconds = 0.5f;

    /// <summary>Its place while it is on its way there.</summary>
    Vector2? home;
    bool isLeaving;

    protected override void Enabled()
    {
        Begin(0.6f);
        Node.ScaleTo(1, Seconds).SetEase(Ease.OutBack).OnRealTime().OnComplete(Settle);
    }

    /// <summary>Lets it come out of a point of the page instead.</summary>
    public void From(Vector2 world)
    {
        Begin(0);
        home ??= Position;
        Node.WorldPosition = world;
        Node.MoveTo(home.Value, WaySeconds).OnRealTime();
        Node.ScaleTo(1, WaySeconds).OnRealTime().OnComplete(Settle);
    }

    /// <summary>
    /// Lets it shrink into a point of the page, deaf to taps, and then runs the action, which hides the screen. If the screen is
    /// hidden before that, or comes out of a point again, the action is dropped.
    /// </summary>
    public void Back(Vector2 world, Action then)
    {
        if (!Running) then();
        else if (!isLeaving)
        {
            Begin(Node.Scale.X);
            SetLeaving(true);
            home ??= Position;
            Node.MoveWorldTo(world, WaySeconds).OnRealTime();
            Node.ScaleTo(0, WaySeconds).OnRealTime().OnComplete(then);
        }
    }

    void SetLeaving(bool leaving)
    {
        isLeaving = leaving;
        Node.Touchable = !leaving;
    }

    void Begin(float scale)
    {
        Node.KillTweens();
        Node.Tree.Pictures.Forget(Node);
        if (isLeaving) SetLeaving(false);
        Node.Scale = new(scale);
        // Growing letters are slow to draw: for that moment the panel is one picture. On real time, because some panels
        // tell that the game stands still.
        Node.AsPicture = true;
    }

    protected override void Disabled()
    {
        Node.KillTweens();
        if (isLeaving) SetLeaving(false);
        Settle();
    }

    void Settle()
    {
        Node.Scale = Vector2.One;
        if (home is { } place) Position = place;
        home = null;
        Node.Tree.Pictures.Forget(Node);
    }
}
