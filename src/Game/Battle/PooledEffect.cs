using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// An effect from the pool. It goes back by itself when everything has been shown; one that loops stays until somebody
/// recycles it. Whoever keeps one keeps a <see cref="Handle{T}"/>.
/// </summary>
public sealed class PooledEffect : Component, INamedTemplate
{
    public const string Folder = "Effect/Prefabs/";

    Effect Effect => Get<Effect>()!;

    /// <summary>Plays an effect below a parent, at a point of the page.</summary>
    public static PooledEffect? Show(string name, Node? parent, Vector2 world)
    {
        if (ObjectPool.Instance?.Spawn<PooledEffect>(name, Folder, parent) is not { } shown) return null;
        shown.Node.WorldPosition = world;
        return shown;
    }

    public void SetTemplate(string name) => Effect.Play = name;

    /// <summary>Turns what flies or reaches towards a point of the page.</summary>
    public void AimAt(Vector2 world) => Effect.Target = Node.ToLocal(world);

    public void Recycle() => ObjectPool.Instance?.Unspawn(Node);
}
