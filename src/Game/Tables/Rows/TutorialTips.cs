namespace Shanmen.Game;

/// <summary>One tip of a tutorial; a tutorial shows its tips in sheet order.</summary>
public sealed class GuideTips : Row
{
    public int TipsID { get; init; }
    /// <summary>Name of the tutorial's <see cref="GuideType"/>.</summary>
    public string TipsPanel { get; init; }
    public string TipsPanel_cf { get; init; } // unread
    public string TipsPanel_dr { get; init; } // unread
    public int TipsStep { get; init; } // unread
    public int Lv { get; init; } // unread
    public string TipsText { get; init; }
}
