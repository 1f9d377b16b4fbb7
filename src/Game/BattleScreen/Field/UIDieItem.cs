using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>A small sign that rises and fades where a soldier fell.</summary>
public sealed class UIDieItem : Component
{
    const float Rise = 0.7f, Seconds = 0.7f;

    public void Show(Vector2 pos)
    {
        Node.WorldPosition = pos;
        Node.Alpha = 1;
        Node.MoveWorldTo(pos + WorldUnit.At(0, Rise), Seconds).OnComplete(() => ObjectPool.Instance?.Unspawn(Node));
        Node.FadeTo(0, 0.5f).Delay(0.2f);
    }
}
