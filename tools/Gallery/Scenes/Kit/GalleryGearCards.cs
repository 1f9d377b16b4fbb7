/*
 * Fills gear cards, rows, skills and quality words from pieces made here, not from a player's
 * gear. Two pieces, a weapon and a hat, feed the single views, and their variants come from
 * "with", which leaves the piece itself unchanged for the next call.
 */
namespace Shanmen.Gallery;

/// <summary>Gear in every quality, its values and its skills.</summary>
sealed class GalleryGearCards : Component, IGalleryScreen
{
    [Node] GearCard[] cards;
    [Node] GearCard locked, wide;
    [Node] GearRows plain, compared, counting;
    [Node] StarSkillRow[] skills;
    [Node] Label[] words;

    public void FillForGallery()
    {
        for (var i = 0; i < cards.Length; i++)
        {
            // Keys go up by five after each pair, arms first: cards 0 and 1 have key 1, cards 2
            // and 3 key 6.
            cards[i].Fill(GearPiece.Of(key: 1 + i / 2 * 5, isArms: i % 2 == 0) with { Quality = i + 1 });
            cards[i].ShowLevel(level: 5 + 6 * i, exp: 3 + 70 * i * i, neededExp: 7 + 300 * i);
        }
        locked.ShowLocked();

        var weapon = GearPiece.Of(key: 6, isArms: true) with { Quality = 3, Level = 12 };
        var hat = GearPiece.Of(key: 6, isArms: false) with { Quality = 2 };
        wide.Fill(weapon);
        wide.ShowLevel(level: 12, exp: 38, neededExp: 55);
        plain.Fill(weapon);
        compared.Compare(hat, hat with { Quality = 3 });
        counting.AttributeEffect(weapon, weapon with { Quality = 5 });
        for (var i = 0; i < skills.Length; i++) skills[i].Fill(weapon, stars: 3 + i);
        // Starts again at quality 1 after the highest.
        for (var i = 0; i < words.Length; i++) words[i].ShowQuality(i % Qualities.Highest + 1);
        App.Step(1.2);
    }
}
