namespace Shanmen.Game.Dungeons;

public enum PrizeState { Far, Due, Taken }

/// <summary>A chest or reward that is tapped to take it. Rays turn behind one that is due.</summary>
public sealed class DungeonPrize : Button
{
    const float DegreesASecond = 240;

    static readonly Color Dimmed = new(0x80, 0x80, 0xA0);

    [Node] Node rays, taken;
    [Node] Image picture;
    [Node] Label words;

    public static PrizeState StateOf(bool isReached, bool isTaken)
    {
        if (!isReached) return PrizeState.Far;
        return isTaken ? PrizeState.Taken : PrizeState.Due;
    }

    public void Fill(string sprite, string text, PrizeState state)
    {
        picture.Sprite = sprite;
        picture.Color = state == PrizeState.Taken ? Dimmed : Color.White;
        words.Text = text;
        rays.Active = state == PrizeState.Due;
        taken.Active = state == PrizeState.Taken;
    }

    protected override void Step()
    {
        if (rays.Active) rays.Rotation = (rays.Rotation + DegreesASecond * App.Clock.Delta) % 360;
    }
}
