using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// A hero's or disciple's head: out of a picture, or out of the figure itself. Badge, level and stars show where they are given.
/// </summary>
public sealed class HeroFrame : Framed
{
    [Node] Node window, levelPlate;
    [Node] Figure person;
    [Node] Image ground, picture, rarity;
    [Node] Label level;
    [Node] Stars starRow;

    /// <summary>Name of the figure whose head shows.</summary>
    public string Figure { get; set => Change(ref field, value); } = "";

    /// <summary>A picture in place of the figure.</summary>
    public string Picture { get => picture.Sprite; set => picture.Sprite = value; }

    /// <summary>Colour behind the head: "blue", "rose", "leaf", "dusk" or "gold".</summary>
    public string Back { set => ground.Sprite = "Kit/back-" + value; }

    /// <summary>"n", "r", "sr" or "ssr"; empty shows none.</summary>
    public string Badge { get; set => Change(ref field, value); } = "";

    /// <summary>Text of the plate at the lower edge; empty shows none.</summary>
    public string Level { get; set => Change(ref field, value); } = "";

    /// <summary>Lit ones of the five stars below; 0 shows no stars.</summary>
    public int StarCount { get; set => Change(ref field, value); }

    /// <summary>A hero's portrait in the frame of its rarity.</summary>
    public void Fill(HeroInfo hero, int stars = 0, string level = "")
    {
        Picture = hero.Portrait();
        Quality = Rarities.Quality(hero.Rarity);
        Back = Rarities.Back(hero.Rarity);
        StarCount = stars;
        Level = level;
    }

    protected override void Show(bool pressed)
    {
        base.Show(pressed);
        if (window is null) return;
        var grown = Node.Size.X / 150;
        window.Rounding = 11 * grown;
        person.Active = Figure.Length > 0;
        if (Figure.Length > 0)
        {
            person.Drawing = Figure;
            person.ShowHead(0.85f * grown);
        }
        rarity.Active = Badge.Length > 0;
        rarity.Sprite = Badge.Length > 0 ? "Kit/badge-" + Badge : "";
        rarity.Node.Size = new Vector2(108, 43) * Math.Clamp(grown, 0.7f, 1);
        levelPlate.Active = Level.Length > 0;
        level.Text = Level;
        starRow.Active = StarCount > 0;
        starRow.Count = StarCount;
    }
}
