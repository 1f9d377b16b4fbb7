using System.Numerics;

namespace Shanmen.Game.Arena;

/// <summary>A side's bonus, which pops up over each of its heroes and stays for a moment.</summary>
public sealed class UIShowBuffItem : Component
{
    const float ComesAfter = 0.4f, StaysSeconds = 2, Rise = 0.5f;

    [Node] Label text;

    public void Show(string content, Vector2 at)
    {
        text.Text = content;
        Node.WorldPosition = at;
        StartStrAnim();
    }

    void StartStrAnim()
    {
        Node.Scale = Vector2.Zero;
        Node.Alpha = 1;
        Node.ScaleTo(1, 0.8f).SetEase(Ease.OutElastic).Delay(ComesAfter);
        Node.MoveBy(WorldUnit.At(0, Rise), 0.5f).Delay(ComesAfter);
        Node.FadeTo(0, 0.25f).Delay(ComesAfter + StaysSeconds).OnComplete(Recycle);
    }

    void Recycle() => ObjectPool.Instance?.Unspawn(Node);
}
