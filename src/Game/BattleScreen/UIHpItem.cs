using System.Numerics;

namespace Shanmen.Game;

/// <summary>A bar of hit points.</summary>
public sealed class UIHpItem : Component
{
    public void Init(Role role, Node? target, Vector2 offset) { }
    public void Recycle() => ObjectPool.Instance?.Unspawn(Node);
}

/// <summary>A hero's bar of energy.</summary>
public sealed class UIHeroEnergyItem : GetOjbectBace
{
    public void UpdateUI(float progress) { }
    public void Show() { }
    public void Hide() { }
}
