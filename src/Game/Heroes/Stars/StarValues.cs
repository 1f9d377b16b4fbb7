using Shanmen.Game.Battle;

namespace Shanmen.Game.Heroes;

/// <summary>All that depends on an owned hero's stars.</summary>
readonly record struct StarValues(int LevelCap, float Cooldown, HeroInfoAllType Values)
{
    /// <param name="moreStars">Stars beyond those that he has; -1 gives his values before the last one.</param>
    public static StarValues Of(KnownHero hero, int moreStars) => new(
        StaticData.GetHeroMaxLevel(hero.ID, moreStars),
        UIGameSkillPanel.GetHeroCD(hero.ID, moreStars),
        hero.ValuesWith(hero.Stars + moreStars));
}
