using System.Numerics;

namespace Shanmen.Game;

/// <summary>Squeezes a button while it is pressed and lets it bounce back.</summary>
public sealed class ButtonAnim : Component, IPointerTarget
{
    const float Long = 0.1f, Short = 0.05f;

    Tween? running;

    void IPointerTarget.PointerDown(Vector2 world)
    {
        running?.Kill();
        running = Node.ScaleTo(0.7f, Long);
    }

    void IPointerTarget.PointerUp(Vector2 world, bool inside)
    {
        running?.Kill();
        running = Node.Sequence().Append(Node.ScaleTo(1.1f, Long)).Append(Node.ScaleTo(0.8f, Short))
            .Append(Node.ScaleTo(1.05f, Short)).Append(Node.ScaleTo(1, Short));
    }

    protected override void Disabled()
    {
        running?.Kill();
        Node.Scale = Vector2.One;
    }
}
