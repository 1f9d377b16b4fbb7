using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Bars;

/// <summary>A module's button in the bottom bar: in tones of wood under a lock, live, or standing out as the chosen one.</summary>
public sealed class ModuleTab : Button
{
    /// <summary>Pixels that the chosen one's picture is larger.</summary>
    const float SelectedGrowth = 12;

    [Node] Node chosen;
    [Node] Image picture;
    [Node] Node lockMark;
    [Node] Label words;

    bool isOpen;

    public ModuleType Module { get; set; }

    /// <summary>The feature that opens it. The battle is always open.</summary>
    public FunctionType Feature { get; set; }

    /// <summary>Pictures of the open and of the locked module.</summary>
    public string Icon { get; set; } = "";
    public string LockedIcon { get; set; } = "";

    /// <summary>What a locked one says, behind the level that opens it.</summary>
    public string Opens { get; set; } = "";

    public bool IsReached => Module == ModuleType.Battle || UIFunctionNotice.IsUnlockModule(Feature);

    public bool IsOpen
    {
        get => isOpen;
        set
        {
            isOpen = value;
            Show(pressed: false);
        }
    }

    public Node RedPoint => Node.Child("RedPoint")!;

    protected override void Show(bool pressed)
    {
        if (chosen is null) return;
        chosen.Active = Selected;
        lockMark.Active = !isOpen;
        words.Active = isOpen;
        words.Font = Selected ? 26 : 22;
        picture.Sprite = isOpen ? Icon : LockedIcon;
        picture.Node.Size = new(isOpen ? Selected ? 72 + SelectedGrowth : 72 : 70);
        picture.Node.Anchored = new(0, (isOpen ? Selected ? 23 : 12 : 4) - (pressed ? 3 : 0));
    }
}
