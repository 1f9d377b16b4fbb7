namespace Shanmen.Game.Store;

/// <summary>What plays before a result. It ends with its last effect, or is skipped: alone, or with the rest of its run.</summary>
public abstract class DrawShow : DrawPop
{
    const float ShakeSeconds = 0.25f, ShakeWidth = 6;

    /// <summary>Holds all that moves.</summary>
    [Node] Node stage;

    protected void EndsWith(Effect last, Button skip, Button? skipAll = null)
    {
        last.Finished += ComeToEnd;
        skip.Clicked += SkipEvent;
        skipAll?.Clicked += AllSkipEvent;
    }

    /// <summary>A press that was to skip the rest isn't meant for the result's buttons.</summary>
    void ComeToEnd()
    {
        SkipEvent();
        App.Input.Ignore();
    }

    /// <summary>Goes on to the result.</summary>
    public void SkipEvent() => Hide();

    protected override void Disabled() => stage.KillTweens();

    /// <summary>An empty timeline in the place of the last one.</summary>
    protected Sequence Begin()
    {
        stage.KillTweens();
        stage.Position = default;
        return stage.Sequence();
    }

    protected void Bang(string sound)
    {
        AudioManager.Play(sound);
        stage.Shake(new(ShakeWidth), ShakeSeconds);
    }
}
