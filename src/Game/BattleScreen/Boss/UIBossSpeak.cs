using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>A speech bubble that pops up, stays for a while and goes again. Its owner keeps it for the next line.</summary>
public sealed class UIBossSpeak : GetOjbectBace
{
    const float GrowSeconds = 0.25f, FadeSeconds = 0.15f, ShrinkSeconds = 0.1f;

    /// <summary>Characters; a longer line of the boss would reach the heroes.</summary>
    const int LongestLine = 11;

    [Node] Bubble bubble;
    int task;

    public void Init(string content, float time)
    {
        bubble.Text = Phrases.InLines(content, LongestLine);
        Active = true;
        Node.KillTweens();
        Node.Scale = Vector2.Zero;
        Node.Alpha = 1;
        Node.ScaleTo(1, GrowSeconds).SetEase(Ease.OutBounce);
        // A newer line is not cut short by the time of an older one.
        App.Timers.DeleteTimeTask(task);
        task = App.Timers.AddTimeTask(RecycleAnim, time, owner: this);
    }

    public void RecycleAnim() => Node.FadeTo(0, FadeSeconds).OnComplete(Recycle);

    public void Recycle()
    {
        App.Timers.DeleteTimeTask(task);
        // A bubble that is still growing would outlast the shrinking and stay.
        Node.KillTweens();
        Node.ScaleTo(0, ShrinkSeconds);
    }
}
