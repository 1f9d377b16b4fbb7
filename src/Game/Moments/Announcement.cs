namespace Shanmen.Game.Moments;

/// <summary>
/// Tells of something that has just opened. There is never more than one: when it closes, the next feature that is due is announced.
/// </summary>
public abstract class Announcement : UIBase
{
    /// <summary>Has something to tell that the player hasn't seen yet.</summary>
    protected abstract bool IsWaiting { get; }

    /// <summary>
    /// Whoever has left the battle before he was told is told on his return: the new button and its tutorial are there. A tutorial
    /// that runs is interrupted by nothing but what it announces itself.
    /// </summary>
    public override bool CanShow => Active || (IsWaiting && (IsPartOfTutorial || FreeMoment.IsForNews));

    /// <summary>The tutorial that runs waits for what this has to tell.</summary>
    protected virtual bool IsPartOfTutorial => false;

    static IEnumerable<Announcement> All => UIManager.Instance.AllUIs.Values.OfType<Announcement>();

    /// <summary>One is on the page, or waits for another pop-up to close.</summary>
    public static bool IsAnyOpen => All.Any(static one => one.Active || one.IsWaiting);

    /// <summary>Lines up again what had to make way for a tutorial.</summary>
    public static void ShowWaiting()
    {
        foreach (var one in All.ToArray())
            if (one is { Active: false, IsWaiting: true }) UIManager.Instance.Show(one.GetType(), isQueue: true);
    }

    public override void Hide()
    {
        // Closing lets the next pop-up in.
        if (!Guides.IsRunning) Breath.Begin();
        base.Hide();
        Closed();
        EventSystem.Broadcast(Const.Event_JudgeUnlockFunction);
    }

    /// <summary>What follows when the player has seen it.</summary>
    protected virtual void Closed() { }
}
