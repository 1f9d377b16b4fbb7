using Shanmen.Game.Bars;

namespace Shanmen.Game.Moments;

/// <summary>
/// Time of his own for the player: after a lesson, an announcement or an offer he plays on for a while before the next one comes.
/// </summary>
public sealed class Breath : MonoSingleton<Breath>
{
    /// <summary>Only what he spends in the battle counts, as he is called away from there.</summary>
    public const float Seconds = 30;

    /// <summary>After any other pop-up he only sees the battle again first.</summary>
    const float Glance = 3;

    /// <summary>After a victory he spends what it has paid.</summary>
    const float Payday = 6;

    float left;
    (int Waiting, Busy Busy) logged;

    public static bool IsOn => Instance is { left: > 0 };

    public static void Begin(float seconds = Seconds)
    {
        if (Instance is { } breath) breath.left = seconds;
    }

    protected override void Wake()
    {
        base.Wake();
        this.ListenAlways(AfterVictory, Const.Event_LevelChange);
    }

    void AfterVictory()
    {
        // Levels that he has passed before fall within seconds, and behind another page he reaches for nothing.
        if (UIMainPanel.IsBattleInView && GameData.PlayerInfo.Level == GameData.PlayerInfo.MaxLevel) Lengthen(Payday);
    }

    void Lengthen(float seconds) => left = Math.Max(left, seconds);

    protected override void Step()
    {
        LogWhatWaits();
        if (!UIMainPanel.IsBattleFree) return;
        if (UIManager.Instance.IsAnyPopUpOpen) Lengthen(Glance);
        else Pass();
    }

    /// <summary>For a developer who asks why a pop-up doesn't come.</summary>
    void LogWhatWaits()
    {
        var queue = UIManager.Instance.Queue;
        if (queue.Count == 0) return;
        var now = (queue.Count, FreeMoment.Busy);
        if (now == logged) return;
        logged = now;
        foreach (var pop in queue)
            if (!pop.CanShow) App.Log.Info($"{pop.Node.Name} waits: {now.Busy}");
    }

    void Pass()
    {
        if (left <= 0) return;
        left -= App.Clock.Delta;
        // The last moment lasts until the boss is beaten, or has got away.
        if (FreeMoment.IsBossFight) left = Math.Max(left, float.Epsilon);
        if (left <= 0) EventSystem.Broadcast(Const.Event_JudgeUnlockFunction);
    }
}
