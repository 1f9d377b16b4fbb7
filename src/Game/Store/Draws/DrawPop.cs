namespace Shanmen.Game.Store;

/// <summary>
/// A link in the chain of goods, shows and results: closing it opens what comes next. All that it shows has been given
/// before, so the chain can break anywhere.
/// </summary>
public abstract class DrawPop : UIBase
{
    const float FlashSeconds = 0.25f;

    /// <summary>True while it closes because the rest of its run is skipped.</summary>
    protected bool SkipsAll { get; private set; }

    public static bool IsAnyOpen => UIManager.Instance.AllUIs.Values.Any(screen => screen is DrawPop { Active: true });

    /// <summary>A tutorial that begins puts the chain aside until it is over.</summary>
    public override bool CanShow => !Guides.IsRunning;

    protected abstract void GoOn();

    public sealed override void Hide()
    {
        if (Active)
        {
            Active = false;
            // Open the next one before closing this one, so that no queued pop-up gets in between.
            GoOn();
        }
        base.Hide();
    }

    /// <summary>Gives the rest of the run and goes on to its summary.</summary>
    public void AllSkipEvent()
    {
        SkipsAll = true;
        Hide();
        SkipsAll = false;
    }

    /// <summary>The light of the burst that ended the show fades from the result.</summary>
    protected static void FadeOut(Node flash)
    {
        flash.KillTweens();
        flash.Alpha = 1;
        flash.FadeTo(0, FlashSeconds);
    }
}
