/*
 * Compares a piece of equipment at its present level with the same piece one level higher, and on
 * closing returns to the piece's info pop-up.
 */
namespace Shanmen.Game.Heroes;

/// <summary>What a level would do for a piece of hero equipment. Such levels can't be bought.</summary>
public sealed class UIHeroEquipUpLVPop : UIBase, IGalleryScreen
{
    const int HighestLevel = 30, PricePerLevel = 100;

    [Node] Button closeBtn;
    [Node] PriceButton levelUpBtn;
    [Node] GearCard card;
    [Node] Price horCount;
    [Node] ValueRow levels;
    [Node] ItemList<ValueRow> attributeList;

    public void Init(HeroEquip piece)
    {
        var level = piece.Owned.Grade;
        // At level 30 next stays 30, so both columns agree and the button is disabled below.
        var next = level < HighestLevel ? level + 1 : level;
        piece.ShowOn(card);
        horCount.Set($"{GameData.PlayerInfo.Horcrux_arms}");
        levels.Fill($"Lv.{level}", $"{next}");
        attributeList.Fill(piece.ValuesAt(level).Zip(piece.ValuesAt(next)), (row, value) =>
        {
            row.Name(value.First.Title, value.First.Icon);
            row.Fill(value.First.Text, value.Second.Text);
        });
        levelUpBtn.Text = next > level ? "升级" : "已满级";
        // From level 4 next is 5 and the price 400; at the cap it reads 29 * 100 = 2900.
        levelUpBtn.ShowCost("", $"{(next - 1) * PricePerLevel}");
        levelUpBtn.Interactable = next > level;
        // Assigned, not added, so a second Init replaces the handler along with the piece it
        // holds.
        closeBtn.OnClick = () => CloseEvent(piece);
    }

    void CloseEvent(HeroEquip piece)
    {
        UIHeroEquipInfoPop.Open(piece);
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(HeroEquip.Of(1));
}
