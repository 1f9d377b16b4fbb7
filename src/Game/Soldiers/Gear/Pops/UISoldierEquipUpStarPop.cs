using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Soldiers;

/// <summary>Shows a weapon or head piece beside what it would be with one more star, and sells that star for fragments.</summary>
public sealed class UISoldierEquipUpStarPop : UIBase, IGalleryScreen
{
    const float BlinkSeconds = 0.35f;

    [Node] public Button closeBtn;
    [Node] public PriceButton starUpBtn;
    [Node] FragmentCounter[] counters;
    [Node] GearCard cardNow, cardNext;
    [Node] Label maxLvText1, maxLvText2;
    [Node] Node[] withNextStar;
    [Node] GearRows values;
    [Node] StarSkillRow nextSkill;

    GearPiece piece;

    /// <summary>Two tutorials give a star for nothing.</summary>
    static bool IsFree => UnlockStoreGuide.PaysForStar || Guides.Runs(GuideType.EquipStarGuide);

    public static void Open(GearPiece piece) => UIManager.Instance.ShowPopUp<UISoldierEquipUpStarPop>().Init(piece);

    protected override void Wake()
    {
        closeBtn.Clicked += CloseEvent;
        starUpBtn.Clicked += StarUpEvent;
    }

    void Init(GearPiece shown)
    {
        piece = shown;
        var next = piece.HasAllStars ? piece : piece with { Quality = piece.Quality + 1 };
        foreach (var counter in counters) counter.Refresh();
        Describe(piece, cardNow, maxLvText1);
        Describe(next, cardNext, maxLvText2);
        cardNext.Stars.Gained = !piece.HasAllStars;
        cardNext.Stars.Blink(piece.HasAllStars ? null : piece.Quality, BlinkSeconds);
        foreach (var part in withNextStar) part.Active = !piece.HasAllStars;
        values.Compare(piece, next);
        nextSkill.Fill(next, next.Quality);
        ShowPrice();
    }

    static void Describe(GearPiece piece, GearCard card, Label limit)
    {
        card.Fill(piece);
        limit.Text = $"(Max:{piece.HighestLevel})";
    }

    void ShowPrice()
    {
        starUpBtn.Text = piece.HasAllStars ? "已满星" : "升星";
        if (piece.HasAllStars) starUpBtn.ShowFinished("本装备已达到星级上限");
        else if (IsFree) starUpBtn.ShowFree();
        else starUpBtn.ShowCost(FragmentCounter.IconOf(piece.IsArms), $"{piece.StarPrice}", piece.CanPayStar);
    }

    static void MaxStarEvent() => UIStoreTipsPop.Say("获取高阶装备可升至更高星级！");

    void StarUpEvent()
    {
        if (piece.HasAllStars) MaxStarEvent();
        else if (IsFree || GameData.UseHorcrux(piece.StarPrice, piece.IsArms))
        {
            // Whoever raises one by himself needn't be shown how.
            if (!Guides.IsRunning && !Guides.IsFinished(GuideType.EquipStarGuide)) GuideManager.AheadFinishGuid(GuideType.EquipStarGuide);
            GameData.soliderEquipUpStar(piece.Key, piece.IsArms);
            piece = GearPiece.Of(piece.Key, piece.IsArms);
            UIUpStarBuffSurePop.Open(piece);
        }
        else
        {
            UIFragmentPanel.Open();
            UIStoreTipsPop.Say("材料不足，可从以下途径获取！");
        }
    }

    void CloseEvent()
    {
        UISoldierEquipInfoPop.Open(piece);
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(GearPiece.AllOwned(isArms: true).Last(static piece => piece.Quality == 2));

    [GalleryState]
    void TooFewFragments() => Init(GearPiece.AllOwned(isArms: false).Last(static piece => piece.Quality == 4));

    [GalleryState]
    void AllStars() => Init(GearPiece.AllOwned(isArms: true).First() with { Quality = Qualities.Highest });
}
