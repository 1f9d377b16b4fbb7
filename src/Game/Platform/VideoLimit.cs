namespace Shanmen.Game;

/// <summary>When a feature has nothing more to give for a video, and the toast that says so.</summary>
public sealed record VideoLimit(Func<bool> IsReached, string Refusal)
{
    /// <summary>For a reward that can always be given.</summary>
    public static VideoLimit None => new(static () => false, "");

    /// <summary>True, with the toast, when the limit is reached. Other ways to the same reward ask here too.</summary>
    public bool Refuses()
    {
        if (!IsReached()) return false;
        if (Refusal.Length > 0) UIStoreTipsPop.Say(Refusal);
        return true;
    }
}
