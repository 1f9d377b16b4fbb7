using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// An effect from the pool. It goes back by itself when everything has been shown; one that loops stays until somebody
/// recycles it. Whoever keeps one keeps a <see cref="Handle{T}"/>.
/// </summary>
public sealed class PooledEffect : Component, INamedTemplate, IReusable
{
    Handle<Component> followed;
    Vector2 way;

    Effect Effect => Get<Effect>()!;

    /// <summary>Plays an effect below a parent, at a point of the page.</summary>
    public static PooledEffect? Show(string name, Node? parent, Vector2 world)
    {
        // The blow that wins a dungeon's point clears the field before its own effect shows.
        if (parent is { Alive: false }) return null;
        if (ObjectPool.Instance?.Spawn<PooledEffect>(name, Const.Effect, parent) is not { } shown) return null;
        shown.Node.WorldPosition = world;
        return shown;
    }

    public void SetTemplate(string name)
    {
        Effect.Play = name;
        Effect.Finished += Recycle;
    }

    /// <summary>Shows the other way round. Effects are drawn for who strikes to the right.</summary>
    public bool Mirrored { set => Effect.Mirrored = value; }

    /// <summary>Factor on its pace; it lasts until the effect goes back.</summary>
    public float Speed { set => Effect.Speed = value; }

    /// <summary>
    /// Turns what flies or reaches towards a point of the page. To the left it is mirrored, so that nothing flies on its back.
    /// </summary>
    public void AimAt(Vector2 world)
    {
        var target = Node.ToLocal(world);
        Effect.Mirrored = target.X < 0;
        Effect.Target = new Vector2(Math.Abs(target.X), target.Y);
    }

    /// <summary>It loops, until somebody recycles it.</summary>
    public bool Stays => Effect.Loops;

    /// <summary>Goes with a figure from now on, for as long as that is on the field.</summary>
    public void Follow(Component figure)
    {
        followed = figure;
        way = Node.WorldPosition - figure.Node.WorldPosition;
    }

    protected override void LateStep()
    {
        if (followed.TryGet(out var figure)) Node.WorldPosition = figure.Node.WorldPosition + way;
    }

    public void Recycle() => ObjectPool.Instance?.Unspawn(Node);

    /// <summary>Lets one go that loops: with the ending that it has, or it grows pale.</summary>
    public void End()
    {
        const float FadeSeconds = 0.15f;
        if (Effect.HasEnding) Effect.Finish();
        else Node.FadeTo(0, FadeSeconds).OnComplete(Recycle);
    }

    void IReusable.OnUnspawn()
    {
        followed = default;
        Effect.Mirrored = false;
    }

    protected override void Enabled()
    {
        Speed = 1;
        // On the field, what lies on the ground or behind the figures is drawn below all of them.
        var ground = IsOnField ? LevelManager.Instance.ground : null;
        if (Effect.Under != ground)
        {
            Effect.On = false;
            Effect.Under = ground;
            Effect.On = true;
        }
        // Nothing to show: there is no such effect.
        if (Effect.Done) App.Timers.AddTimeTask(Recycle, 0, owner: this);
    }

    bool IsOnField
    {
        get
        {
            for (var above = Node.Parent; above is not null; above = above.Parent)
                if (above.Get<LevelManager>() is not null) return true;
            return false;
        }
    }
}
