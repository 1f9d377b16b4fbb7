namespace Shanmen.Game.Soldiers;

/// <summary>Shows what a stone has made of a piece of gear: its splinters fly into the bar, and the values count up.</summary>
public sealed class UIForgeBuffSurePop : StovePop, IGalleryScreen
{
    const int FewestSplinters = 3, MostSplinters = 5;
    const float FillSeconds = 0.5f;

    [Node] Button sureBtn;
    [Node] GearCard card;
    [Node] GearRows values;
    [Node] ValueRow levelRow;
    [Node] Label addNum;
    [Node] Image stoneImage;

    /// <summary>The piece whose bar waits for the first splinter.</summary>
    SoldierEquipInfo? waiting;

    protected override void Wake() => sureBtn.Clicked += SureEvent;

    /// <param name="piece">With the stone's experience.</param>
    /// <param name="lastExp">What was in its bar before.</param>
    public void Init(GearPiece piece, int lastExp)
    {
        var owned = waiting = piece.Owned!;
        AudioManager.Play("gxhd");
        stoneImage.Sprite = StoneSprite;
        addNum.Text = $"装备强度+{Stone.Exp}";
        card.Fill(piece);
        card.ShowLevel(owned.lastGrade, lastExp, owned.lastMaxExp);
        levelRow.Fill($"Lv.{owned.lastGrade}", owned.level > owned.lastGrade ? $"{owned.level}" : "");
        values.AttributeEffect(piece with { Level = owned.lastGrade }, piece);
        StoneFly();
    }

    protected override void Disabled()
    {
        waiting = null;
        card.Node.KillTweens();
    }

    /// <summary>The splinters start once the panel has popped in and stands where it belongs.</summary>
    void StoneFly()
    {
        const float PopInSeconds = 0.25f;
        Later(PopInSeconds, () =>
        {
            var splinters = App.Random.Next(FewestSplinters, MostSplinters + 1);
            FlyingThings.Fly(Node, stoneImage.Node.WorldPosition, card.Bar.Node.WorldPosition, "StonePrefab", splinters,
                onArrival: FillBar, delay: 0, sprite: StoneSprite);
        });
    }

    /// <summary>The bar fills up and starts again only once, however many levels were gained.</summary>
    void FillBar()
    {
        if (waiting is not { } owned) return;
        waiting = null;
        var from = card.Bar.Value;
        card.ShowLevel(owned.level, owned.Exp, owned.nextExp);
        var to = card.Bar.Value;
        if (owned.level > owned.lastGrade) RunBar(from, 1).OnComplete(() => RunBar(0, to));
        else RunBar(from, to);
    }

    Tween RunBar(float from, float to)
    {
        card.Bar.Value = from;
        return card.Node.Change(from, to, FillSeconds, share => card.Bar.Value = share);
    }

    void SureEvent()
    {
        Hide();
        Guides.Advance(GuideType.UnlockForgeGuide);
    }

    double IGalleryScreen.ShowSeconds => 2.5;

    void IGalleryScreen.FillForGallery()
    {
        var piece = GearPiece.AllOwned(isArms: true).MaxBy(static weapon => weapon.Quality);
        HoldExample();
        GameData.SoliderEquipLevelUp(piece.Key, Stone.Exp, piece.IsArms);
        Init(GearPiece.Of(piece.Key, piece.IsArms), lastExp: 0);
    }
}
