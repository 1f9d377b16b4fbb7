/*
 * Draws the worn piece of EqType, or a dimmed icon, and opens the list or the info pop-up on a
 * tap. ShowWorn looks the piece up on each enabling and each Event_ChangeEquip, so EqType must be
 * set before; setting it redraws nothing.
 */
namespace Shanmen.Game.Heroes;

/// <summary>The place for one type of hero equipment. An empty one shows the shadow of what belongs there.</summary>
public sealed class UIHeroEquipItem : Component
{
    const float ShadowAlpha = 0.35f;

    [Node] Button EquipInfo, AddImage;
    [Node] Image picture;

    public int EqType { get; set; }

    protected override void Wake()
    {
        AddImage.Clicked += ChangeEquipEvent;
        EquipInfo.Clicked += ShowEquipInfo;
        this.Listen(ShowWorn, Const.Event_ChangeEquip);
    }

    protected override void Enabled() => ShowWorn();

    void ChangeEquipEvent() => UIHeroEqListPop.Open(EqType);

    void ShowEquipInfo()
    {
        // An empty place ignores the tap.
        if (HeroEquip.Worn(EqType) is { } piece) UIHeroEquipInfoPop.Open(piece);
    }

    void ShowWorn()
    {
        var worn = HeroEquip.Worn(EqType);
        EquipInfo.Get<Image>()!.Sprite = worn is null ? "HeroPanel/socket" : Qualities.Frame(worn.Quality);
        AddImage.Get<Image>()!.Sprite = worn is null ? "Icon/plus" : "HeroPanel/swap";
        // With nothing worn, the first piece of the type lends its icon.
        picture.Sprite = (worn ?? HeroEquip.OfType(EqType).FirstOrDefault())?.Icon ?? "";
        picture.Node.Alpha = worn is null ? ShadowAlpha : 1;
    }
}
