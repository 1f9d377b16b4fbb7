/*
 * Fills a pop-up with the facts of one hero skill at its own level, but gives the hero's star
 * count as the level shown.
 */
namespace Shanmen.Game.Heroes;

/// <summary>A skill without its steps, numbered by the hero's stars.</summary>
public sealed class UIHeroSkillTip : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] SkillFacts facts;
    [Node] Label title;

    protected override void Wake() => closeBtn.Clicked += Hide;

    public void Init(SkillOfHero skill)
    {
        title.Text = skill.Kind;
        facts.Fill(skill, skill.Level, isPreview: false);
        facts.ShownLevel = skill.Hero.Stars;
    }

    void IGalleryScreen.FillForGallery() => Init(new(KnownHero.Of(5), HeroSkillGenre.JiNeng));
}
