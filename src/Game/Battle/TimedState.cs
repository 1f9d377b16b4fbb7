namespace Shanmen.Game.Battle;

/// <summary>
/// What a figure on the field is for a while: frozen, shielded, a swordsman. It ends when its time is up, when it is told
/// to, and always when the figure goes back to its pool, so that a reused one begins without it.
/// </summary>
public sealed class TimedState
{
    Role? owner;
    Handle<PooledEffect> look;
    Action? undo;
    int endTask;

    public bool On => owner is not null;

    /// <summary>Begins; one that is on ends first. So change what <paramref name="undo"/> changes back after this call.</summary>
    /// <param name="look">The effect that shows it, and goes with it.</param>
    /// <param name="seconds">Without them it lasts until it is ended.</param>
    /// <param name="timeUp">Follows only when its time has run out.</param>
    public void Begin(Role owner, PooledEffect? look, float? seconds = null, Action? undo = null, Action? timeUp = null)
    {
        End();
        this.owner = owner;
        this.look = look;
        this.undo = undo;
        owner.states.Add(this);
        if (seconds is not { } span) return;
        endTask = App.Current.Timers.AddTimeTask(() =>
        {
            End();
            timeUp?.Invoke();
        }, span, owner: owner);
    }

    /// <summary>Hands over the effect, which no longer goes with the state.</summary>
    public PooledEffect? TakeLook()
    {
        var taken = look.Value;
        look = default;
        return taken;
    }

    public void End()
    {
        if (owner is null) return;
        owner.states.Remove(this);
        App.Current.Timers.DeleteTimeTask(endTask);
        owner = null;
        TakeLook()?.Recycle();
        undo?.Invoke();
    }
}
