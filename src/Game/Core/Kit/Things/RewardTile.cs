namespace Shanmen.Game;

/// <summary>Something to win or buy: its picture in the frame of its quality, the count on a plate, the name below.</summary>
public sealed class RewardTile : Button
{
    const float PlateMargin = 24, NarrowestPlate = 52;

    [Node] Image border, picture;
    [Node] Node glow, tick, plate;
    [Node] Label countText, nameText;

    /// <summary>Dimmed and ticked: the player has had it.</summary>
    public bool Taken { get => tick.Active; set => tick.Active = value; }

    /// <summary>A light behind it: it waits to be taken, or is the best of the lot.</summary>
    public bool Glows { get => glow.Active; set => glow.Active = value; }

    public void Fill(StoreOneGoods line) => Fill(line.Sprite, line.CountText, line.name, line.Quality);

    public void Fill(Goods goods) => Fill(goods.Line());

    /// <summary>An empty count or name doesn't show. It is neither taken nor glowing afterwards.</summary>
    public void Fill(string icon, string count = "", string name = "", int quality = 1)
    {
        picture.Sprite = icon;
        border.Sprite = Qualities.Frame(quality);
        nameText.Text = name;
        countText.Text = count;
        plate.Active = count.Length > 0;
        plate.Size = plate.Size with { X = Math.Min(Node.Size.X, Math.Max(NarrowestPlate, countText.PreferredSize.X + PlateMargin)) };
        Taken = Glows = false;
    }
}
