namespace Shanmen.Game;

/// <summary>Sends its object back to the pool after a while; switched off earlier, at once.</summary>
public sealed class DestroyMe : Component
{
    int task;

    /// <summary>Seconds of game time.</summary>
    public float Time { get; set; } = 0.2f;

    protected override void Enabled() => task = App.Timers.AddTimeTask(Recycle, Time, owner: this);

    protected override void Disabled()
    {
        if (App.Timers.DeleteTimeTask(task)) Recycle();
    }

    void Recycle() => ObjectPool.Instance?.Unspawn(Node);
}
