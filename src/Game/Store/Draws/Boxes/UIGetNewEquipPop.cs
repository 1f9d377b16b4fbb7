/*
 * Shows what one opened box brought and, for a duplicate, a second stage that refines it into
 * fragments. Open passes the box to SetInit, which stores it, fills the labels and starts the
 * entrance. YesEvent then closes the screen or switches to refining, and closing runs GoOn, which
 * picks the next screen. YesEvent and GoOn both read the stored box, so SetInit has to run before
 * them.
 */
namespace Shanmen.Game.Store;

/// <summary>The piece that a box held, with its stars and values. A duplicate turns into fragments when it is confirmed.</summary>
public sealed class UIGetNewEquipPop : DrawPop, IGalleryScreen
{
    /// <summary>When each part arrives.</summary>
    const float StarsAt = 0.3f, SecondsAStar = 0.12f, FactsAt = 0.35f;

    [Node] Button yesBtn, skipBtn, jumpAllBtn;
    [Node] PriceButton reGetBtn;
    [Node] Node getEquipMod, piece, facts, flash;
    [Node] Node[] starList;
    [Node] Refining HorMod;
    [Node] PaperScroll scroll;
    [Node] Effect light;
    [Node] Image icon, iconBG, headImage;
    [Node] Label title, nameText, levelText, qualityText, wearerText, des;
    [Node] ValueRow[] attributeList;
    OpenedBox? box;

    public static void Open(OpenedBox box) => UIManager.Instance.ShowPopUp<UIGetNewEquipPop>().SetInit(box);

    protected override void Wake()
    {
        yesBtn.Clicked += YesEvent;
        skipBtn.Clicked += Hide;
        jumpAllBtn.Clicked += AllSkipEvent;
    }

    void SetInit(OpenedBox opened)
    {
        box = opened;
        // An owned piece is shown at its owned level, one not owned at level 1. The copy leaves
        // opened.Piece unchanged.
        var gear = opened.Piece with { Level = opened.Piece.Owned?.level ?? 1 };
        title.Text = opened.Gain switch { Gain.New => "新装备", Gain.Better => "新品质", _ => "已拥有" };
        icon.Sprite = gear.Icon;
        iconBG.Sprite = Qualities.Frame(gear.Quality);
        nameText.Text = gear.Name;
        levelText.Text = $"Lv.{gear.Level}";
        qualityText.ShowQuality(gear.Quality);
        var wearer = StaticData.GetInfo<OccupationInfo>(gear.Row.SoldierID)!;
        headImage.Sprite = wearer.Portrait();
        wearerText.Text = wearer.SoldierName + (gear.IsArms ? "的武器" : "的行装");
        // Zip ends with the shorter side, so a surplus row or value is passed over.
        foreach (var (row, value) in attributeList.Zip(gear.Values))
        {
            row.Name(value.Title, value.Icon);
            row.Fill(value.Text, "");
        }
        // Needs quality 2 or more; a duplicate shows no skill at any quality.
        var hasSkill = gear.Quality > 1 && opened.Gain != Gain.Fragments;
        des.Text = hasSkill ? gear.SkillText : "";
        des.Node.Parent!.Active = hasSkill;
        reGetBtn.ShowIngots(Draws.RedrawPrice(opened.Cost));
        jumpAllBtn.Active = opened.Run is not null;
        // Back to the first stage, as an earlier showing may have ended in refining.
        ShowRefining(false);
        Arrive(gear.Quality);
    }

    void Arrive(int quality)
    {
        AudioManager.Play("gxhd");
        FadeOut(flash);
        light.Play = $"gear_light_{quality}";
        piece.PopInAfter(0);
        scroll.Unroll();
        facts.PopInAfter(FactsAt, asPicture: true);
        // With quality 3, stars 0 to 2 are active and land at 0.3, 0.42 and 0.54 seconds.
        for (var i = 0; i < starList.Length; i++)
        {
            starList[i].Active = i < quality;
            starList[i].StampAfter(StarsAt + SecondsAStar * i);
        }
    }

    void YesEvent()
    {
        Guides.Advance(GuideType.UnlockStoreGuide);
        // Anything but fragments has no second stage, so confirming closes the screen and the
        // chain goes on.
        if (box is not { Gain: Gain.Fragments, Piece: var gear })
        {
            Hide();
            return;
        }
        title.Text = "装备炼化";
        ShowRefining(true);
        var player = GameData.PlayerInfo;
        // The stock passed along and the effect both follow IsArms, so they must change together.
        HorMod.Play(gear.Goods.AsFragments().Line(), gear.IsArms ? player.Horcrux_arms : player.Horcrux_hemet,
            gear.IsArms ? "weaponDebrisEffect" : "armourDebrisEffect");
    }

    void ShowRefining(bool isShown)
    {
        // The two stages are opposites. jumpAllBtn is left alone, so the rest of a run can be
        // skipped from either.
        HorMod.Active = skipBtn.Active = isShown;
        getEquipMod.Active = yesBtn.Active = !isShown;
    }

    protected override void GoOn()
    {
        // Finish gives the boxes still left before the summary opens. Without a run, Draws.GoOn
        // turns to the waiting draws.
        if (SkipsAll && box?.Run is { } run) UITenEquipOpenPop.Open(run.Finish());
        else Draws.GoOn(box?.Run);
    }

    double IGalleryScreen.ShowSeconds => 1.5;

    /// <summary>
    /// Built with the constructor and not with Give, so the example adds nothing to the player's
    /// gear.
    /// </summary>
    void IGalleryScreen.FillForGallery() => SetInit(new(BoxGetType.黄金宝箱, GearPiece.OfRow(14, isArms: true), Gain.New));

    [GalleryState]
    void Plain() => SetInit(new(BoxGetType.青铜宝箱, GearPiece.OfRow(21, isArms: false), Gain.Fragments));

    [GalleryState]
    void Refined()
    {
        // Refining appears here only if Give reports fragments; with another gain YesEvent would
        // close the screen.
        SetInit(OpenedBox.Give(BoxGetType.青铜宝箱, GearPiece.OfRow(1, isArms: true), isLimit: false));
        YesEvent();
    }
}
