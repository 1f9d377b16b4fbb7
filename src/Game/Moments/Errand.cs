using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Moments;

/// <summary>
/// A new workshop that the player was led to, or that he has just bought. Until its first disciple has left nothing else calls
/// him away, unless he turns to something else himself or passes a level.
/// </summary>
public sealed class Errand : MonoSingleton<Errand>
{
    PlantItem? workshop;
    Tween? way;

    public static bool IsOn => Instance is { workshop: not null };

    /// <param name="way">The page is still scrolling there.</param>
    public static void Begin(PlantItem workshop, Tween? way = null)
    {
        if (Instance is not { } errand) return;
        errand.workshop = workshop;
        errand.way = way;
    }

    protected override void Wake()
    {
        base.Wake();
        this.ListenAlways(End, Const.Event_LevelChange);
    }

    protected override void Step()
    {
        if (workshop is null || way is { Done: false }) return;
        var hasTurnedAway = !Guides.IsUnderWay && !UIMainPanel.IsBattleFree;
        if (workshop.HasSentSoldier || hasTurnedAway || !UIGamePanel.Instance.IsInView(workshop)) End();
    }

    void End()
    {
        if (workshop is null) return;
        workshop = null;
        EventSystem.Broadcast(Const.Event_JudgeUnlockFunction);
    }
}
