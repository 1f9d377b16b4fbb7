using System.Numerics;

namespace Shanmen.Game;

/// <summary>A projectile on its way to a target.</summary>
public sealed class Bullet : Component, INamedTemplate
{
    public void SetTemplate(string name) { }

    /// <summary>Starts the flight from where the projectile has been placed; the offset is added to the target's place.</summary>
    public void Init(Node target, BigInteger attack, Vector2 offset, bool isSkill, Role? targetRole) { }
}
