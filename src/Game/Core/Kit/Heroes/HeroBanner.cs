namespace Shanmen.Game;

/// <summary>A hero's rarity and name on a silk band, below its figure.</summary>
public sealed class HeroBanner : Component
{
    [Node] Image rarity;
    [Node] Label heroName;

    /// <summary>The rarity's letters, for whoever stamps them down.</summary>
    public Node Badge => rarity.Node;

    public void Fill(HeroInfo hero)
    {
        rarity.Sprite = Rarities.Badge(hero.Rarity);
        heroName.Text = hero.Name;
    }
}
