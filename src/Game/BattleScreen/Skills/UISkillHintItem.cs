using System.Numerics;

namespace Shanmen.Game.BattleScreen;

/// <summary>The name of an energy skill, popping up over its hero.</summary>
public sealed class UISkillHintItem : GetOjbectBace
{
    const float Grow = 0.25f, Stay = 1, Fade = 0.15f;

    [Node] WordArt textIm;

    public void Init(string name)
    {
        textIm.Word = name;
        Node.Scale = Vector2.Zero;
        Node.Alpha = 1;
        Node.ScaleTo(1, Grow).SetEase(Ease.OutBounce);
        Node.FadeTo(0, Fade).Delay(Stay).OnComplete(() => ObjectPool.Instance?.Unspawn(Node));
    }
}
