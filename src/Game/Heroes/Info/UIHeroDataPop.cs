/*
 * Lists six chosen values of a hero and his power, all reckoned with one star whatever he has.
 * Init keeps the hero, so that a change of the rank buffs can run it again.
 */
namespace Shanmen.Game.Heroes;

/// <summary>What any hero is worth with one star, so that heroes can be compared.</summary>
public sealed class UIHeroDataPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] PowerPlate powerTextMesh;
    [Node] HeroShow figure;
    [Node] ItemList<ValueRow> rows;

    static HeroValue[] Compared =>
        [HeroValue.Attack, HeroValue.Crit, HeroValue.CritDamage, HeroValue.SkillSpeed, HeroValue.Gold, HeroValue.Prestige];

    KnownHero hero;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        Listen(() => Init(hero), Const.Event_RankBuffListChange);
    }

    public void Init(KnownHero shown)
    {
        hero = shown;
        // Only the stars are made equal; his own level still counts, which is 1 for a hero not
        // owned.
        var values = hero.ValuesWith(stars: 1);
        powerTextMesh.Set(hero.PowerWith(stars: 1));
        figure.Fill(hero.Row);
        rows.Fill(Compared, (row, value) =>
        {
            row.Name(value.Title, value.Icon);
            row.Fill(Tools.ToPercent(value.Of(values)));
        });
    }

    void IGalleryScreen.FillForGallery() => Init(KnownHero.Of(5));
}
