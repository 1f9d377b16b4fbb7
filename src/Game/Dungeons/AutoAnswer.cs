namespace Shanmen.Game.Dungeons;

/// <summary>
/// Counts down in its label and then answers a pop-up for the player, so that a run goes on by itself. On game time, and only
/// while the pop-up is in front.
/// </summary>
public sealed class AutoAnswer : Component
{
    int timer;
    Routine? silent;

    Label Words => Get<Label>()!;

    /// <param name="text">From the seconds that are left to what the label says.</param>
    public void Begin(int seconds, Func<int, string> text, Action answer)
    {
        Stop();
        timer = App.Timers.AddTimeTask(() =>
        {
            if (!this.IsInFront()) return;
            Words.Text = text(seconds);
            if (--seconds < 0) answer();
        }, 1, count: 0, owner: this);
    }

    /// <summary>Answers after a moment, without counting.</summary>
    public void BeginSilently(float seconds, Action answer)
    {
        Stop();
        silent = this.LaterInFront(seconds, answer);
    }

    public void Stop()
    {
        App.Timers.DeleteTimeTask(timer);
        silent?.Stop();
        Words.Text = "";
    }
}
