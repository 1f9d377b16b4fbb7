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
    string figure = "", badge = "", levelText = "";
    int starCount;

    /// <summary>Name of the figure whose head shows.</summary>
    public string Figure { get => figure; set => Change(ref figure, value); }

    /// <summary>A picture in place of the figure.</summary>
    public string Picture { get => picture.Sprite; set => picture.Sprite = value; }

    /// <summary>Colour behind the head: "blue", "rose", "leaf", "dusk" or "gold".</summary>
    public string Back { set => ground.Sprite = "Kit/back-" + value; }

    /// <summary>"n", "r", "sr" or "ssr"; empty shows none.</summary>
    public string Badge { get => badge; set => Change(ref badge, value); }

    /// <summary>Text of the plate at the lower edge; empty shows none.</summary>
    public string Level { get => levelText; set => Change(ref levelText, value); }

    /// <summary>Lit ones of the five stars below; 0 shows no stars.</summary>
    public int StarCount { get => starCount; set => Change(ref starCount, value); }

    /// <summary>A hero's portrait in the frame of its rarity.</summary>
    public void Fill(HeroInfo hero, int stars = 0, string level = "")
    {
        Picture = hero.Portrait();
        Quality = Rarities.Quality(hero.Rarity);
        Back = Rarities.Back(hero.Rarity);
        StarCount = stars;
        Level = level;
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        Show(pressed: false);
    }

    protected override void Show(bool pressed)
    {
        base.Show(pressed);
        if (window is null) return;
        var grown = Node.Size.X / 150;
        window.Rounding = 11 * grown;
        person.Active = figure.Length > 0;
        if (figure.Length > 0)
        {
            person.Drawing = figure;
            person.ShowHead(0.85f * grown);
        }
        rarity.Active = badge.Length > 0;
        rarity.Sprite = badge.Length > 0 ? "Kit/badge-" + badge : "";
        rarity.Node.Size = new Vector2(108, 43) * Math.Clamp(grown, 0.7f, 1);
        levelPlate.Active = levelText.Length > 0;
        level.Text = levelText;
        starRow.Active = starCount > 0;
        starRow.Count = starCount;
    }
}
