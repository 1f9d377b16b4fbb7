/*
 * Finds the texts in the CurrencyInfo table by the good's name, which also serves as the title,
 * while the caller supplies the picture.
 */
namespace Shanmen.Game.Bars;

/// <summary>Explains a dungeon good: where it comes from and what it buys.</summary>
public sealed class UICurrencyInfoPop : UIBase, IGalleryScreen
{
    [Node(Id = "closeBtn")] Button CloseBtn;
    [Node(Id = "title")] Label NameTF;
    [Node] Image icon;
    [Node] Label OutputContentTF, UseContentTF;

    protected override void Wake() => CloseBtn.Clicked += Hide;

    public void Init(string name, string sprite)
    {
        var row = StaticData.GetInfo<CurrencyInfo>(name);
        NameTF.Text = name;
        icon.Sprite = sprite;
        // A name without a row leaves both texts empty instead of failing.
        OutputContentTF.Text = row?.Output ?? "";
        UseContentTF.Text = row?.Use ?? "";
    }

    void IGalleryScreen.FillForGallery() => Init("侠客令", "Icon/hero-token");
}
