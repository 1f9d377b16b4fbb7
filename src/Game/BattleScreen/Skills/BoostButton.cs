namespace Shanmen.Game.Battle;

/// <summary>
/// One of the two round buttons for boosts: it lies under a mask until it opens, calls the player now and then,
/// and turns its light while the boost runs.
/// </summary>
public sealed class BoostButton : Component
{
    const float PulseSeconds = 0.2f, RestSeconds = 3;

    [Node] Node icon, light, flash, running, mask, red;
    [Node] Label idle, time, unlockText;

    Sequence? pulse;
    Tween? spin;
    int tickTask;
    bool isRunning;

    /// <summary>Seconds until the boost ends; 0 or less when none runs.</summary>
    public Func<int> SecondsLeft { get; set; } = static () => 0;

    /// <summary>Whether a red point calls the player while no boost runs.</summary>
    public Func<bool> Calls { get; set; } = static () => false;

    /// <summary>Shows what else depends on the boost; runs whenever the button is refreshed.</summary>
    public Action Refreshed { get; set; } = static () => { };

    /// <summary>Opens it, or tells under the mask why it is closed.</summary>
    public void Open(bool isOpen, string why)
    {
        mask.Active = !isOpen;
        unlockText.Text = why;
        Refresh();
    }

    public void Refresh()
    {
        var seconds = SecondsLeft();
        isRunning = seconds > 0;
        time.Active = running.Active = light.Active = isRunning;
        idle.Active = !isRunning;
        red.Active = !isRunning && !mask.Active && Calls();
        time.Text = TimeUtil.GetSecondClock(seconds);
        Refreshed();
        if (pulse is null)
        {
            spin = light.TurnBy(-180, 1).SetEase(Ease.Linear).Endless(Loop.Add);
            pulse = icon.Sequence();
            pulse.Append(icon.ScaleTo(1.3f, PulseSeconds)).Call(Flash).Append(icon.ScaleTo(1, PulseSeconds)).Wait(RestSeconds).Endless();
        }
        spin!.Paused = !isRunning;
        pulse.Paused = isRunning || mask.Active;
        if (pulse.Paused)
        {
            icon.Scale = new(1);
            flash.Active = false;
        }
        App.Timers.DeleteTimeTask(tickTask);
        if (isRunning) tickTask = App.Timers.AddTimeTask(Refresh, 1, owner: this);
    }

    void Flash()
    {
        // An effect begins anew when it is switched on.
        flash.Active = false;
        flash.Active = true;
    }
}
