namespace Shanmen.Game.Heroes;

/// <summary>One of the five stars that hero equipment can have. A tap tells what it brings.</summary>
public sealed class StarMedal : Button
{
    [Node] Image star;
    [Node] Label starCount;
    [Node] Node padlock, mark;

    /// <param name="isOutOfReach">This piece can never gain it.</param>
    public void Fill(int number, bool isGained, bool isOutOfReach)
    {
        star.Sprite = isGained ? "Icon/star-on" : "Icon/star-off";
        starCount.Text = $"{number}";
        padlock.Active = isOutOfReach;
    }

    protected override void Show(bool pressed)
    {
        if (mark is not null) mark.Active = Selected;
    }
}
