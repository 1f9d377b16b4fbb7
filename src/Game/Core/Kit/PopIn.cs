using System.Numerics;

namespace Shanmen.Game;

/// <summary>Lets a panel pop in whenever it shows, a little too large, then settled.</summary>
public sealed class PopIn : Component
{
    const float Seconds = 0.22f, WaySeconds = 0.5f;

    /// <summary>Its place while it is on its way there.</summary>
    Vector2? home;

    protected override void Enabled()
    {
        Begin(0.6f);
        Node.ScaleTo(1, Seconds).SetEase(Ease.OutBack).OnRealTime().OnComplete(Settle);
    }

    /// <summary>Lets it come out of a point of the page instead.</summary>
    public void From(Vector2 world)
    {
        Begin(0);
        home = Position;
        Node.WorldPosition = world;
        Node.MoveTo(home.Value, WaySeconds).OnRealTime();
        Node.ScaleTo(1, WaySeconds).OnRealTime().OnComplete(Settle);
    }

    void Begin(float scale)
    {
        Node.KillTweens();
        Node.Scale = new(scale);
        // Growing letters are slow to draw: for that moment the panel is one picture. On real time, because some panels
        // tell that the game stands still.
        Node.AsPicture = true;
    }

    protected override void Disabled() => Settle();

    void Settle()
    {
        Node.Scale = Vector2.One;
        if (home is { } place) Position = place;
        home = null;
        Node.Tree.Pictures.Forget(Node);
    }
}
