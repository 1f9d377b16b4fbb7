/*
 * Fills cards, heads, skill buttons, a banner and a power plate from the hero table and fixed
 * values. The scene must bring no more cards than there are heroes, and at least four skill
 * buttons.
 */
namespace Shanmen.Gallery;

/// <summary>Every hero on its card, and what else stands around a hero.</summary>
sealed class GalleryHeroCards : Component, IGalleryScreen
{
    [Node] HeroCard[] cards;
    [Node] SkillButton[] skills;
    [Node] SkillButton lockedSkill;
    [Node] HeroBanner banner;
    [Node] PowerPlate power;
    [Node] HeroFrame[] heads;

    public void FillForGallery()
    {
        var heroes = StaticData.Rows<HeroInfo>();
        // Stars run 1 to 5, then 0 for the sixth card.
        for (var i = 0; i < cards.Length; i++) cards[i].Fill(heroes[i], stars: (i + 1) % 6);
        for (var i = 0; i < heads.Length; i++)
            heads[i].Fill(heroes.First(hero => hero.Rarity == i), stars: i + 1, level: $"Lv.{9 * i + 1}");
        skills[0].Fill("HeroPanel/stunt-5", rank: 2, energy: 25);
        skills[1].Fill("HeroPanel/skill-5", rank: 1);
        skills[2].Fill("HeroPanel/stunt-3", energy: 18);
        skills[3].Fill("HeroPanel/blow-5");
        lockedSkill.Lock("3星解锁");
        banner.Fill(heroes[1]);
        power.Set(4826);
    }
}
