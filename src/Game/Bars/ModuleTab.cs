namespace Shanmen.Game.Bars;

/// <summary>A module's button in the bottom bar: in tones of wood under a lock, live, or standing out as the chosen one.</summary>
public sealed class ModuleTab : Button
{
    /// <summary>How far its picture goes down while it is pressed.</summary>
    const float PressedDepth = 3;

    [Node] Node chosen;
    [Node] Image picture;
    [Node] Node lockMark;
    [Node] Label words;

    public ModuleType Module { get; set; }

    /// <summary>The feature that opens it. The battle is always open.</summary>
    public FunctionType Feature { get; set; }

    /// <summary>Pictures of the open and of the locked module.</summary>
    public string Icon { get; set; } = "";
    public string LockedIcon { get; set; } = "";

    /// <summary>What a locked one says, behind the level that opens it.</summary>
    public string Opens { get; set; } = "";

    public bool IsReached => Module == ModuleType.Battle || Features.CanBeUsed(Feature);

    public bool IsOpen { get; set => Change(ref field, value); }

    public Node RedPoint => Node.Child("RedPoint")!;

    protected override void Show(bool pressed)
    {
        if (chosen is null) return;
        chosen.Active = Selected;
        lockMark.Active = !IsOpen;
        words.Active = IsOpen;
        words.Font = Selected ? 26 : 22;
        picture.Sprite = IsOpen ? Icon : LockedIcon;
        var (size, height) = PictureLook;
        picture.Node.Size = new(size);
        picture.Node.Anchored = new(0, pressed ? height - PressedDepth : height);
    }

    (float Size, float Height) PictureLook => this switch
    {
        { IsOpen: false } => (70, 4),
        { Selected: true } => (84, 23),
        _ => (72, 12),
    };
}
