namespace Shanmen.Game;

/// <summary>What stands in the frame of its quality (1 to 5). It can be tapped where the layout lets it be touched.</summary>
public abstract class Framed : Button
{
    /// <summary>Radius of the frame's corners, in widths of the frame.</summary>
    const float Corner = 17 / 96f;

    [Node] Image frame;
    [Node] Node mark, shade;

    public int Quality { get; set => Change(ref field, value); } = 1;

    /// <summary>Darkened, under a lock; it can still be tapped.</summary>
    public bool Locked { get; set => Change(ref field, value); }

    protected override void Show(bool pressed)
    {
        // Set by a layout before its parts exist; shown when it wakes.
        if (frame is null) return;
        frame.Sprite = Qualities.Frame(Quality);
        mark.Active = Selected;
        shade.Active = Locked || !Interactable;
        shade.Clips = true;
        shade.Rounding = Corner * Node.Size.X;
        shade.Children[0].Active = Locked;
    }
}
