using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// Squeezes a button while it is pressed and lets it bounce back. At rest and after each hiding its scale is 1: a layout
/// that wants it larger scales a node around it.
/// </summary>
public sealed class ButtonAnim : Component, IPointerTarget
{
    const float LongSeconds = 0.1f, ShortSeconds = 0.05f;

    Tween? running;

    void IPointerTarget.PointerDown(Vector2 world)
    {
        running?.Kill();
        running = Node.ScaleTo(0.7f, LongSeconds);
    }

    void IPointerTarget.PointerUp(Vector2 world, bool inside)
    {
        running?.Kill();
        running = Node.Sequence().Append(Node.ScaleTo(1.1f, LongSeconds)).Append(Node.ScaleTo(0.8f, ShortSeconds))
            .Append(Node.ScaleTo(1.05f, ShortSeconds)).Append(Node.ScaleTo(1, ShortSeconds));
    }

    protected override void Disabled()
    {
        running?.Kill();
        Node.Scale = Vector2.One;
    }
}
