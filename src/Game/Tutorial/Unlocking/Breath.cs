using Shanmen.Game.Bars;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// Time of his own for the player: after a lesson or an announcement he plays on for a while before the next one, or an offer, comes.
/// </summary>
public sealed class Breath : MonoSingleton<Breath>
{
    /// <summary>Only what he spends in the battle counts, as he is called away from there.</summary>
    public const float Seconds = 30;

    float left;

    public static bool IsOn => Instance is { left: > 0 };

    public static void Begin()
    {
        if (Instance is { } breath) breath.left = Seconds;
    }

    protected override void Step()
    {
        if (left <= 0 || !UIMainPanel.IsBattleFree || UIManager.Instance.IsAnyPopUpOpen) return;
        left -= App.Clock.Delta;
        if (left <= 0) EventSystem.Broadcast(Const.Event_JudgeUnlockFunction);
    }
}
