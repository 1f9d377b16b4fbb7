using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Moments;

/// <summary>What keeps the player from listening, the weightiest first.</summary>
public enum Busy
{
    /// <summary>On another page, in a dungeon or in a lesson.</summary>
    Elsewhere,
    /// <summary>On his way to a new workshop, or waiting for its first disciple.</summary>
    OnErrand,
    /// <summary>The earnings of his absence come before all else.</summary>
    Earnings,
    Victory,
    /// <summary>The boss is there, gets away, or comes next.</summary>
    BossFight,
    /// <summary>One grade after another.</summary>
    Buying,
    /// <summary>He is looking for something on the page.</summary>
    Scrolling,
    /// <summary>See <see cref="Moments.Breath"/>.</summary>
    Breath,
    /// <summary>He has pressed something, or the scene has begun, a few seconds ago.</summary>
    Pressing,
    No,
}

/// <summary>The time for what nobody asked for. The README in this folder tells who waits for what.</summary>
public static class FreeMoment
{
    /// <summary>So soon he may scroll on.</summary>
    const double ScrollSeconds = 2;

    /// <summary>Between two presses in a row less time passes.</summary>
    const double BeatSeconds = 1;

    /// <summary>Whoever has pressed nothing for so long is only watching.</summary>
    const double WatchingSeconds = 6;

    public static Busy Busy =>
        !UIMainPanel.IsBattleFree ? Busy.Elsewhere
        : Errand.IsOn ? Busy.OnErrand
        : GameData.PlayerInfo.OffLineReward is not null ? Busy.Earnings
        : IsVictoryShowing ? Busy.Victory
        : IsBossFight ? Busy.BossFight
        : PlantManage.Instance!.IsBuying ? Busy.Buying
        : App.Current.Input.SecondsSinceDrag < ScrollSeconds ? Busy.Scrolling
        : Breath.IsOn ? Busy.Breath
        : App.Current.Input.SecondsSincePress <= WatchingSeconds ? Busy.Pressing
        : Busy.No;

    /// <summary>New features and lessons may line up.</summary>
    public static bool IsComing => Busy > Busy.Earnings && !Breath.IsOn;

    /// <summary>For what the player has to do with anyway, such as advice after a lost boss.</summary>
    public static bool IsNow => Busy > Busy.Scrolling;

    /// <summary>For what his own purchase has brought.</summary>
    public static bool IsForResults => IsNow && App.Current.Input.SecondsSincePress > BeatSeconds;

    /// <summary>For features: he has also had some time to himself since the last lesson, announcement or offer.</summary>
    public static bool IsForNews => Busy > Busy.Breath;

    /// <summary>For what is to be bought, and for the gifts of a new level: he also has his hands free.</summary>
    public static bool IsForOffers => Busy == Busy.No;

    /// <summary>For the earnings of an absence.</summary>
    public static bool IsForEarnings => Busy >= Busy.Earnings && !IsVictoryShowing;

    /// <summary>
    /// Also until the player has read that the boss got away, and when he comes next, as at the start of a game that was closed
    /// before him.
    /// </summary>
    public static bool IsBossFight => LevelManager.Instance is { isBoss: true } or { isBossEscape: true } || LevelManager.IsBossDue;

    static bool IsVictoryShowing => UIManager.Instance.GetBase<UIGamePanel>() is { uiBossHint.IsCelebrating: true };
}
