namespace Shanmen.Game;

/// <summary>A thing in the frame of its quality (1 to 5), with its amount.</summary>
public sealed class ItemFrame : Component
{
    [Node] Image frame, picture;
    [Node] Label amount;
    int quality = 1;

    public int Quality
    {
        get => quality;
        set
        {
            quality = value;
            if (frame is not null) frame.Sprite = "Kit/frame-" + Math.Clamp(value, 1, 5);
        }
    }

    public void Fill(string sprite, string text, int quality = 1)
    {
        picture.Sprite = sprite;
        amount.Text = text;
        Quality = quality;
    }

    protected override void Wake() => Quality = quality;
}
