using Shanmen.Game.Bars;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// Time of his own for the player: after a lesson, an announcement or an offer he plays on for a while before the next one comes.
/// </summary>
public sealed class Breath : MonoSingleton<Breath>
{
    /// <summary>Only what he spends in the battle counts, as he is called away from there.</summary>
    public const float Seconds = 30;

    /// <summary>After any other pop-up he only sees the battle again first.</summary>
    const float Glance = 3;

    /// <summary>A new level's gifts wait only so long after whatever has closed.</summary>
    const float Calm = 8;

    float left, passed = Calm;

    public static bool IsOn => Instance is { left: > 0 };

    public static bool HasJustBegun => Instance is { passed: < Calm };

    public static void Begin(float seconds = Seconds)
    {
        if (Instance is not { } breath) return;
        breath.left = seconds;
        breath.passed = 0;
    }

    protected override void Step()
    {
        if (!UIMainPanel.IsBattleFree) return;
        if (UIManager.Instance.IsAnyPopUpOpen) Begin(Math.Max(left, Glance));
        else Pass();
    }

    void Pass()
    {
        passed += App.Clock.Delta;
        if (left <= 0) return;
        left -= App.Clock.Delta;
        // The last moment lasts until the boss is beaten, or has got away.
        if (FreeMoment.IsBossFight) left = Math.Max(left, App.Clock.Delta);
        if (left <= 0) EventSystem.Broadcast(Const.Event_JudgeUnlockFunction);
    }
}
