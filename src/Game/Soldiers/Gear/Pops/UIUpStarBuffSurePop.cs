namespace Shanmen.Game.Soldiers;

/// <summary>Shows what a new star has made of a weapon or head piece.</summary>
public sealed class UIUpStarBuffSurePop : UIBase, IGalleryScreen
{
    const float SkillDelaySeconds = 0.55f, SlideSeconds = 0.8f;

    [Node] public Button sureBtn;
    [Node] GearCard card;
    [Node] GearRows values;
    [Node] Node skillHolder;
    [Node] StarSkillRow skill;

    GearPiece piece;

    /// <param name="piece">With its new star.</param>
    public static void Open(GearPiece piece) => UIManager.Instance.ShowPopUp<UIUpStarBuffSurePop>().Init(piece);

    protected override void Wake() => sureBtn.Clicked += SureEvent;

    void Init(GearPiece raised)
    {
        piece = raised;
        AudioManager.Play("gxhd");
        card.Fill(piece);
        card.Stars.Gained = true;
        values.AttributeEffect(piece with { Quality = piece.Quality - 1 }, piece);
        skill.Fill(piece, piece.Quality);
        skillHolder.KillTweens();
        skillHolder.X = SceneTree.PageSize.X;
        skillHolder.MoveXTo(0, SlideSeconds).SetEase(Ease.OutBack).Delay(SkillDelaySeconds);
    }

    void SureEvent()
    {
        UISoldierEquipUpStarPop.Open(piece);
        Hide();
    }

    double IGalleryScreen.ShowSeconds => 2.5;

    void IGalleryScreen.FillForGallery() => Init(GearPiece.AllOwned(isArms: true).Last(static piece => piece.Quality == 3));
}
