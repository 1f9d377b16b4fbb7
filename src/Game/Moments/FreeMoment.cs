using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Moments;

/// <summary>The time for what nobody asked for: announcements, offers, gifts and advice.</summary>
public static class FreeMoment
{
    /// <summary>So soon he may scroll on.</summary>
    const double ScrollSeconds = 2;

    /// <summary>Between two presses in a row less time passes.</summary>
    const double BeatSeconds = 1;

    /// <summary>Whoever has pressed nothing for so long is only watching.</summary>
    const double WatchingSeconds = 6;

    /// <summary>
    /// The player watches an ordinary level, isn't on an errand, and has seen the last victory to its end. He fights no boss,
    /// isn't buying one grade after another, and isn't looking for something on the page.
    /// </summary>
    public static bool IsNow => IsComing && !IsVictoryShowing && !IsBossFight && !PlantManage.Instance!.IsBuying && !IsScrolling;

    /// <summary>For features: he has also had some time to himself since the last lesson, announcement or offer.</summary>
    public static bool IsForNews => IsNow && !Breath.IsOn;

    /// <summary>For what is to be bought, and for the gifts of a new level: he also has his hands free.</summary>
    public static bool IsForOffers => IsForNews && App.Current.Input.SecondsSincePress > WatchingSeconds;

    /// <summary>For what his own purchase has brought.</summary>
    public static bool IsForResults => IsNow && App.Current.Input.SecondsSincePress > BeatSeconds;

    /// <summary>He sees the battle and is on no errand: new features and tutorials may line up.</summary>
    public static bool IsComing => IsFree && GameData.PlayerInfo.OffLineReward is null;

    /// <summary>For the earnings of an absence, which come before all else that waits.</summary>
    public static bool IsForEarnings => IsFree && !IsVictoryShowing;

    public static bool IsBossFight => LevelManager.Instance.isBoss;

    static bool IsScrolling => App.Current.Input.SecondsSinceDrag < ScrollSeconds;

    static bool IsFree => UIMainPanel.IsBattleFree && !Errand.IsOn;

    static bool IsVictoryShowing => UIManager.Instance.GetBase<UIGamePanel>() is { uiBossHint.IsCelebrating: true };
}
