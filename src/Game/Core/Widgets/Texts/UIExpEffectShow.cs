using System.Numerics;

namespace Shanmen.Game;

/// <summary>Rises in the battle whenever experience is gained.</summary>
public sealed class UIExpEffectShow : Component
{
    /// <summary>Page pixels; it stays below the feet of the next enemy.</summary>
    const float Rise = 20;

    [Node] Label text;
    Tween? grow, rise;

    public void Show(int exp)
    {
        text.Text = "EXP +" + Tools.Format(exp);
        Active = true;
        Position = Vector2.Zero;
        Node.Scale = Vector2.Zero;
        if (grow is null)
        {
            grow = Node.ScaleTo(1, 0.8f).SetEase(Ease.OutElastic);
            rise = Node.MoveYTo(Rise, 1.5f).OnComplete(Recycle);
            return;
        }
        grow.Restart();
        rise!.Restart();
    }

    void Recycle() => ObjectPool.Instance?.Unspawn(Node);
}
