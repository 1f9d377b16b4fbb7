namespace Shanmen.Game.Heroes;

/// <summary>A text that rises for a moment and goes back to its pool; hidden earlier, at once.</summary>
public sealed class LevelUpTextEffect : Component
{
    const float Rise = 100;

    [Node] Label text;
    int task;

    /// <summary>Seconds until it is gone.</summary>
    public float Time { get; set; } = 0.2f;

    public void Init(string str)
    {
        text.Text = str;
        task = App.Timers.AddTimeTask(Recycle, Time, owner: this);
        Node.MoveBy(new(0, Rise), 1);
    }

    protected override void Disabled() => End();

    /// <summary>Makes room for the next one.</summary>
    public void End()
    {
        if (App.Timers.DeleteTimeTask(task)) Recycle();
    }

    void Recycle() => ObjectPool.Instance?.Unspawn(Node);
}
