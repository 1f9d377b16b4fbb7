namespace Shanmen.Game;

/// <summary>A hero on a hanging scroll in the colour of its rarity: with its stars, or grey under a lock while it isn't owned.</summary>
public sealed class HeroCard : Button
{
    [Node] Node padlock, mark;
    [Node] Figure person;
    [Node] Label heroName;
    [Node] Stars starRow;

    /// <summary>The hero as the player has it.</summary>
    public void Fill(HeroInfo hero) => Fill(hero, GameData.PlayerInfo.HeroListInfo.TryGet(hero.ID)?.starLevel ?? 0);

    /// <summary>With these stars, whatever the record says; none locks it.</summary>
    public void Fill(HeroInfo hero, int stars)
    {
        var locked = stars == 0;
        Get<Image>()!.Sprite = Rarities.Scroll(hero.Rarity);
        person.Drawing = hero.PrefabName;
        heroName.Text = hero.Name;
        person.Node.Grey = locked;
        padlock.Active = locked;
        starRow.Active = !locked;
        starRow.Count = stars;
    }

    protected override void Show(bool pressed)
    {
        if (mark is not null) mark.Active = Selected;
    }
}
