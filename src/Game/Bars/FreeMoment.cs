using Shanmen.Game.Battle;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Bars;

/// <summary>The time for what nobody asked for: announcements, offers, gifts and advice.</summary>
public static class FreeMoment
{
    /// <summary>The player watches an ordinary level, isn't on an errand, and has seen the last victory to its end.</summary>
    public static bool IsNow => IsComing && !IsVictoryShowing;

    /// <summary>For the gifts of a level: he has also had some time to himself since the last lesson or announcement.</summary>
    public static bool IsForGifts => IsNow && !Breath.IsOn;

    /// <summary>For features and offers: he isn't fighting a boss, either, whose time runs.</summary>
    public static bool IsForNews => IsForGifts && !LevelManager.Instance.isBoss;

    /// <summary>Now, or while the last victory still shows: new features and tutorials begin then already.</summary>
    public static bool IsComing => IsFree && GameData.PlayerInfo.OffLineReward is null;

    /// <summary>For the earnings of an absence, which come before all else that waits.</summary>
    public static bool IsForEarnings => IsFree && !IsVictoryShowing;

    static bool IsFree => UIMainPanel.IsBattleFree && !Errand.IsOn;

    static bool IsVictoryShowing => UIManager.Instance.GetBase<UIGamePanel>() is { uiBossHint.IsCelebrating: true };
}
