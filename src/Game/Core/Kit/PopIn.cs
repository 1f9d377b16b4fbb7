namespace Shanmen.Game;

/// <summary>Lets a panel pop in whenever it shows, a little too large, then settled.</summary>
public sealed class PopIn : Component
{
    const float Seconds = 0.22f;

    protected override void Enabled()
    {
        Node.KillTweens();
        Node.Scale = new(0.6f);
        // Growing letters are slow to draw: for that moment the panel is one picture.
        Node.AsPicture = true;
        // On real time: some panels tell that the game stands still.
        Node.ScaleTo(1, Seconds).SetEase(Ease.OutBack).OnRealTime().OnComplete(Settle);
    }

    protected override void Disabled() => Settle();

    void Settle()
    {
        Node.Scale = System.Numerics.Vector2.One;
        Node.Tree.Pictures.Forget(Node);
    }
}
