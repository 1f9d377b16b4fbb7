using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>The name of an energy skill, popping up over its hero.</summary>
public sealed class UISkillHintItem : GetOjbectBace
{
    const float GrowSeconds = 0.25f, StaySeconds = 1, FadeSeconds = 0.15f;

    [Node] WordArt textIm;

    public void Init(string name)
    {
        textIm.Word = name;
        Node.Scale = Vector2.Zero;
        Node.Alpha = 1;
        Node.ScaleTo(1, GrowSeconds).SetEase(Ease.OutBounce);
        Node.FadeTo(0, FadeSeconds).Delay(StaySeconds).OnComplete(() => ObjectPool.Instance?.Unspawn(Node));
    }
}
