namespace Shanmen.Game;

/// <summary>A skill that a piece of gear gains with one of its stars.</summary>
public sealed class StarSkillRow : Component
{
    [Node] Image star, padlock;
    [Node] Label starCount, skillText;

    public void Fill(int stars, string text, bool unlocked)
    {
        star.Sprite = unlocked ? "Icon/star-on" : "Icon/star-off";
        starCount.Text = $"{stars}";
        skillText.Text = text;
        skillText.Tone = unlocked ? "gain" : "label";
        padlock.Active = !unlocked;
    }

    /// <summary>The skill that a soldier's gear has from this many stars on.</summary>
    public void Fill(GearPiece piece, int stars) => Fill(stars, (piece with { Quality = stars }).SkillText, piece.Quality >= stars);
}
