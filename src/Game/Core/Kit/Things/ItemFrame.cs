namespace Shanmen.Game;

/// <summary>A thing with its amount.</summary>
public sealed class ItemFrame : Framed
{
    [Node] Image picture;
    [Node] Label amount;

    public void Fill(string sprite, string text, int quality = 1)
    {
        picture.Sprite = sprite;
        amount.Text = text;
        Quality = quality;
    }
}
