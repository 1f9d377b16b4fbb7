namespace Shanmen.Game;

/// <summary>A thing in the frame of its quality (1 to 5), with its amount. It can be tapped where the layout lets it be touched.</summary>
public class ItemFrame : Button
{
    [Node] Image frame;
    [Node] Node mark, shade;
    [Node(Optional = true)] Image picture;
    [Node(Optional = true)] Label amount;
    int quality = 1;
    bool locked;

    public int Quality
    {
        get => quality;
        set
        {
            quality = value;
            Show(pressed: false);
        }
    }

    /// <summary>Darkened, under a lock; it can still be tapped.</summary>
    public bool Locked
    {
        get => locked;
        set
        {
            locked = value;
            Show(pressed: false);
        }
    }

    public void Fill(string sprite, string text, int quality = 1)
    {
        picture.Sprite = sprite;
        amount.Text = text;
        Quality = quality;
    }

    protected override void Show(bool pressed)
    {
        if (frame is null) return;
        frame.Sprite = "Kit/frame-" + Math.Clamp(quality, 1, 5);
        mark.Active = Selected;
        shade.Active = locked || !Interactable;
        shade.Children[0].Active = locked;
    }
}
