/*
 * Sets the piece as it is beside the same piece with one more star, and sells that star. Init must
 * follow the showing of the pop-up, since it sets the piece that the handlers read. After a
 * purchase StarUpEvent runs Init again, so the pop-up stays open for the next star. Closing opens
 * the info pop-up anew with the same piece.
 */
namespace Shanmen.Game.Heroes;

/// <summary>Sells the stars of a piece of hero equipment for weapon fragments, one after another.</summary>
public sealed class UIHeroEquipUpStarPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] PriceButton starUpBtn;
    [Node] GearCard cardNow, cardNext;
    [Node] Price horCount;
    [Node] ItemList<StarSkillRow> skillParent;
    [Node] Node arrow, capHint;
    [Node] Effect upEffect;
    HeroEquip piece = null!;

    protected override void Wake()
    {
        starUpBtn.Clicked += StarUpEvent;
        closeBtn.Clicked += CloseEvent;
    }

    void CloseEvent()
    {
        UIHeroEquipInfoPop.Open(piece);
        Hide();
    }

    public override void Refresh() => upEffect.Active = false;

    public void Init(HeroEquip shown)
    {
        piece = shown;
        var stars = piece.Owned.starLevel;
        arrow.Active = cardNext.Active = !piece.HasAllStars;
        // At the cap this equals stars, so cardNext gains 0. Below it, 2 stars give 3: skills 1 to
        // 3 show their text, skill 4 its condition.
        var nextStars = piece.HasAllStars ? stars : stars + 1;
        piece.ShowOn(cardNow);
        piece.ShowOn(cardNext, nextStars - stars);
        cardNext.Stars.Blink(piece.HasAllStars ? null : stars);
        horCount.Set($"{GameData.PlayerInfo.Horcrux_arms}");
        // The skill of the next star can be read already.
        skillParent.Fill(piece.StarSkills,
            (row, skill) => row.Fill(skill.Star, skill.Star <= nextStars ? skill.Text : $"达到{skill.Star}星解锁", skill.Star <= stars));

        capHint.Active = piece.HasAllStars;
        ShowPrice();
    }

    void ShowPrice()
    {
        starUpBtn.Text = piece.HasAllStars ? "已满星" : "升星";
        if (piece.HasAllStars) starUpBtn.ShowFinished();
        else starUpBtn.ShowCost(HeroEquip.FragmentIcon, $"{piece.StarPrice}", GameData.PlayerInfo.Horcrux_arms >= piece.StarPrice);
    }

    static void MaxStarEvent() => UIStoreTipsPop.Say("获取高阶装备可升至更高星级！");

    void StarUpEvent()
    {
        // The cap is checked first, so UseHorcrux, which pays within the condition, isn't reached
        // for a piece with all stars.
        if (piece.HasAllStars) MaxStarEvent();
        else if (!GameData.UseHorcrux(piece.StarPrice, isArms: true)) UIStoreTipsPop.Say("材料不足，请去商城获取！");
        else
        {
            // The row index is the star count before the purchase: 2 stars point to index 2, the
            // row of star 3. After EquipStarUp it would point one row too far.
            upEffect.Node.WorldPosition = skillParent[piece.Owned.starLevel].Node.WorldPosition;
            upEffect.Replay();
            AudioManager.Play("gift");
            GameData.EquipStarUp(piece.Row.EquipType, piece.Row.ID);
            Init(piece);
        }
    }

    void IGalleryScreen.FillForGallery() => Init(HeroEquip.Of(1));

    [GalleryState]
    void AllStars()
    {
        Init(HeroEquip.Of(1));
        StarUpEvent();
    }
}
