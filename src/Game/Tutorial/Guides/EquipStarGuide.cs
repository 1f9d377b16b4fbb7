using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Shows a player who has gathered fragments how to turn them into a star.</summary>
public sealed class EquipStarGuide : GuideBace<EquipStarGuide.Steps>
{
    public enum Steps
    {
        [Tip] Suggest,
        [Tip] LeadToWorkshop,
        LeadToPiece,
        OpenStarUp,
        [Tip] TellOfPrice,
        TakeStar,
        [Tip] Praise,
    }

    /// <summary>So many other things are taught before stars have their turn again.</summary>
    const int LessonsBetween = 3;

    const float ScrollSeconds = 0.2f, SlideSeconds = 1;

    /// <summary>The elder stands above the workshop, and above the pop-ups.</summary>
    const float WorkshopTipHeight = 250, TipHeight = 560;

    GearPiece piece;

    /// <summary>
    /// The player can enter a workshop and pay for a star of something that is worn, and the store's tutorial, which teaches the
    /// same, lies some time back.
    /// </summary>
    public static bool IsDue => Guides.IsFinished(GuideType.UnlockStoreGuide) && !IsStoreFresh
        && Features.IsOpen(FunctionType.SoldierManage) && Choose() is { IsWorn: true, CanPayStar: true };

    /// <summary>Too little else was taught since, though something could be.</summary>
    static bool IsStoreFresh
    {
        get
        {
            var known = GameData.PlayerInfo.GuideTypes;
            return known.IndexOf(GuideType.UnlockStoreGuide) >= known.Count - LessonsBetween && known.Count < (int)GuideType.Count - 1;
        }
    }

    static UISoldierPanel Soldier => UISoldierPanel.Instance!;

    /// <summary>
    /// The piece with the fewest stars, a weapon as long as there are fragments of weapons. The newest kind only has its turn
    /// when the others need no star. None without fragments, or when that piece can't take one.
    /// </summary>
    static GearPiece? Choose()
    {
        if (GameData.PlayerInfo.SoldierList.Keys.Order().ToArray() is not [.. var older, var newest]) return null;
        var isArms = GameData.GetHorcrux(isArms: true) != 0;
        if (GameData.GetHorcrux(isArms) == 0) return null;
        var chosen = GearPiece.AllOwned(isArms)
            .Where(piece => !piece.HasAllStars && older.Contains(piece.SoldierID))
            .OrderBy(static piece => (piece.Quality, piece.SoldierID))
            .FirstOrDefault(GearPiece.OfKind(newest, isArms).First());
        return chosen is { IsOwned: true, HasAllStars: false } ? chosen : null;
    }

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.Suggest, () => Tell()),
            (Steps.LeadToWorkshop, LeadToWorkshop),
            (Steps.LeadToPiece, LeadToPiece),
            (Steps.OpenStarUp, OpenStarUp),
            (Steps.TellOfPrice, () => Explain(TipHeight)),
            (Steps.TakeStar, () => LeadTo(Shown<UISoldierEquipUpStarPop>().starUpBtn)),
            (Steps.Praise, () => Conclude(TipHeight)));
        Screen.CanScroll = false;
        GoOn();
    }

    protected override Steps? Rollback(Steps saved) =>
        saved is > Steps.LeadToWorkshop and < Steps.Praise ? Steps.LeadToWorkshop : saved;

    void LeadToWorkshop()
    {
        if (Choose() is not { } chosen)
        {
            End();
            return;
        }
        piece = chosen;
        LeadToSoldierScreen(piece.SoldierID, ScrollSeconds, arrived: () => ShowHeroAndTip(WorkshopTipHeight));
    }

    void LeadToPiece() => Pause(SlideSeconds, piece.IsArms ? PointAtPiece : PointAtHeadTab);

    void PointAtHeadTab()
    {
        var tab = Soldier.toggleList[UISoldierPanel.HeadTab];
        PointAt(tab.Node);
        WaitFor(tab, () => Pause(SlideSeconds, PointAtPiece));
    }

    /// <summary>A card that has refused to open leaves nothing to show.</summary>
    void OpenStarUp()
    {
        if (IsShown<UISoldierEquipInfoPop>()) AskFor(Shown<UISoldierEquipInfoPop>().starUpBtn);
        else End();
    }

    void PointAtPiece()
    {
        var place = GearPiece.OfKind(piece.SoldierID, piece.IsArms).ToList().IndexOf(piece);
        AskFor((piece.IsArms ? Soldier.toggleWeaponList : Soldier.toggleHeadList)[place].InfoBtn);
    }
}
