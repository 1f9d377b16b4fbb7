using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// A hero's or disciple's head in the frame of its quality (1 to 5): out of a picture, or out of the figure itself.
/// Badge, level and stars show where they are given.
/// </summary>
public sealed class HeroFrame : ItemFrame
{
    [Node] Node window, levelPlate;
    [Node] Figure person;
    [Node] Image rarity;
    [Node] Label level;
    [Node] Stars starRow;
    string figure = "", badge = "", levelText = "";

    /// <summary>Name of the figure whose head shows.</summary>
    public string Figure
    {
        get => figure;
        set
        {
            figure = value;
            Show(pressed: false);
        }
    }

    /// <summary>"n", "r", "sr" or "ssr"; empty shows none.</summary>
    public string Badge
    {
        get => badge;
        set
        {
            badge = value;
            Show(pressed: false);
        }
    }

    /// <summary>Text of the plate at the lower edge; empty shows none.</summary>
    public string Level
    {
        get => levelText;
        set
        {
            levelText = value;
            Show(pressed: false);
        }
    }

    /// <summary>The stars below the frame; hidden at 0.</summary>
    public Stars StarRow => starRow;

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
        starRow.Active = starRow.Count > 0;
    }
}
