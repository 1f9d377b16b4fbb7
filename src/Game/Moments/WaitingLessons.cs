using Shanmen.Game.Bars;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Moments;

/// <summary>The lessons that are due while they can't begin. <see cref="GuideManager"/> runs them.</summary>
public sealed class WaitingLessons : CSingleton<WaitingLessons>
{
    /// <summary>Triggered when they couldn't begin.</summary>
    readonly List<GuideType> kept = [];

    /// <summary>Broken off in this scene. Only their trigger begins them again, or the player would never be rid of them.</summary>
    readonly HashSet<GuideType> postponed = [];

    static bool IsPlayerFree => FreeMoment.IsComing && !Announcement.IsAnyOpen;

    /// <summary>The page shows what the first step of a kept lesson needs.</summary>
    static bool CanBegin(GuideType type) => GuideManager.CanBeFollowed(type) && type switch
    {
        GuideType.UnlockForgeGuide => UIMainPanel.Module == ModuleType.Forge,
        GuideType.UnlockRishGuide => UIMainPanel.Module == ModuleType.Turbulent,
        _ => IsPlayerFree,
    };

    /// <summary>Their screens trigger them whenever they fit, so no trigger of theirs has to be kept.</summary>
    static bool IsTriggeredAgain(GuideType type) =>
        type is GuideType.UnlockMapGuide or GuideType.UnlockTreasureGuide or GuideType.HeroStarGuide;

    /// <summary>A scene begins.</summary>
    public static void Clear()
    {
        Instance.kept.Clear();
        Instance.postponed.Clear();
    }

    public static void Keep(GuideType type)
    {
        if (!IsTriggeredAgain(type) && !Instance.kept.Contains(type)) Instance.kept.Add(type);
    }

    public static void Postpone(GuideType type)
    {
        Instance.postponed.Add(type);
        Instance.kept.Remove(type);
    }

    /// <summary>Begins one that had to wait, if the page is right for it.</summary>
    public static bool StartKept()
    {
        var kept = Instance.kept;
        kept.RemoveAll(Guides.IsFinished);
        var first = Guides.IsUnderWay ? -1 : kept.FindIndex(CanBegin);
        if (first < 0) return false;
        GuideManager.StartGuide(kept[first]);
        return true;
    }

    /// <summary>
    /// An announcement may have been cut off before its lesson began: one such lesson begins now, or that of the stars. Whoever
    /// is back for a boss fight, or from the last lesson, is left in peace until his next return.
    /// </summary>
    public static void StartMissed()
    {
        if (!IsPlayerFree || FreeMoment.IsBossFight) return;
        foreach (var type in GuideManager.Announced)
        {
            if (Guides.IsFinished(type) || Instance.postponed.Contains(type) || !GuideManager.CanBeFollowed(type)) continue;
            GuideManager.StartGuide(type);
            return;
        }
        if (!Guides.IsFinished(GuideType.EquipStarGuide) && EquipStarGuide.IsDue)
            EventSystem.Broadcast(Const.Event_EquipStarGuide, GuideType.EquipStarGuide);
    }
}
