namespace Shanmen.Game;

/// <summary>What stands in the frame of its quality (1 to 5). It can be tapped where the layout lets it be touched.</summary>
public abstract class Framed : Button
{
    /// <summary>Radius of the frame's corners, in widths of the frame.</summary>
    const float Corner = 17 / 96f;

    [Node] Image frame;
    [Node] Node mark, shade;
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

    protected override void Show(bool pressed)
    {
        // Set by a layout before its parts exist; shown when it wakes.
        if (frame is null) return;
        frame.Sprite = Qualities.Frame(quality);
        mark.Active = Selected;
        shade.Active = locked || !Interactable;
        shade.Clips = true;
        shade.Rounding = Corner * Node.Size.X;
        shade.Children[0].Active = locked;
    }
}
