using System.Numerics;

namespace Shanmen.Engine;

/// <summary>
/// Something to click. Listeners run in the order in which they were added, over a snapshot: one may take itself out
/// while it runs. Code can click it too.
/// </summary>
public class Button : Component, IPointerTarget
{
    static readonly Color Dimmed = new(0x96, 0x8A, 0x80);

    readonly List<Node> sunk = [];
    bool finished;
    /// <summary>The picture's colour and the caption's outline, while others take their place.</summary>
    Color? undimmed, ownOutline;

    public event Action? Clicked;

    /// <summary>It was clicked while it was switched off.</summary>
    public event Action? Refused;

    /// <summary>
    /// One listener that replaces the one before it, for a button that is filled again and again. It runs before the others.
    /// </summary>
    public Action? OnClick { get; set; }

    public int Listeners => Clicked?.GetInvocationList().Length ?? 0;

    /// <summary>The pointer went down on it, or left it and came up.</summary>
    public event Action<bool>? Pressed;

    /// <summary>Switched off it stays visible, shows its disabled picture and swallows clicks.</summary>
    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>It has nothing more to give. It looks switched off, yet takes clicks, so that it can say why.</summary>
    public bool Finished
    {
        get => finished;
        set
        {
            if (finished == value) return;
            finished = value;
            Show(pressed: false);
        }
    }

    /// <summary>Marks the chosen one of several.</summary>
    public bool Selected { get; set => Change(ref field, value); }

    /// <summary>
    /// Name of the sprite at rest. With "-pressed", "-selected" and "-disabled" behind it, it names the other states. All
    /// "button-…" share "button-disabled"; what has no disabled picture is dimmed.
    /// </summary>
    public string Skin { get; set => Change(ref field, value); } = "";

    /// <summary>How far what stands on the button goes down with it when pressed.</summary>
    public float Sink { get; set; }

    /// <summary>The words on it, for a button whose layout gives it a child called "caption".</summary>
    public Label Caption => Node.Child("caption")?.Get<Label>() ?? throw new InvalidOperationException($"{Node.Name} has no caption.");

    public virtual bool TakesDoubleClicks => true;

    public virtual void Click()
    {
        if (OnClick + Clicked is not { } listeners) return;
        foreach (var listener in listeners.GetInvocationList()) Node.Tree.App.Log.Guard((Action)listener);
    }

    /// <summary>Whether it shows its disabled picture.</summary>
    protected virtual bool LooksDisabled => finished || !Interactable;

    protected override void Wake() => Show(pressed: false);

    protected override void Disabled() => Show(pressed: false);

    void IPointerTarget.PointerDown(Vector2 world) => Press(true);

    void IPointerTarget.PointerUp(Vector2 world, bool inside) => Press(false);

    void IPointerTarget.Click(Vector2 world)
    {
        if (Interactable) Click();
        else Refused?.Invoke();
    }

    void Press(bool down)
    {
        if (!Interactable) return;
        Show(down);
        Pressed?.Invoke(down);
    }

    /// <summary>Sets a value on which the button's look depends, and shows it.</summary>
    protected void Change<T>(ref T field, T value)
    {
        field = value;
        Show(pressed: false);
    }

    protected virtual void Show(bool pressed)
    {
        if (Node is null) return;
        SinkContent(pressed);
        if (Get<Image>() is not { } image) return;
        var disabled = LooksDisabled ? DisabledSkin(pressed) : null;
        if (Skin.Length > 0) image.Sprite = disabled ?? SkinFor(pressed);
        OutlineCaption(isOnDisabled: disabled is not null);
        Dim(image, LooksDisabled && disabled is null);
    }

    void SinkContent(bool pressed)
    {
        foreach (var child in sunk) child.Anchored += new Vector2(0, Sink);
        sunk.Clear();
        if (pressed && Sink != 0) sunk.AddRange(Node.ChildList);
        foreach (var child in sunk) child.Anchored -= new Vector2(0, Sink);
    }

    void OutlineCaption(bool isOnDisabled)
    {
        if (Node.Child("caption")?.Get<Label>() is not { } caption) return;
        if (isOnDisabled)
        {
            ownOutline ??= caption.Outline;
            caption.Outline = Tone.Of("on-disabled").Outline;
        }
        else if (ownOutline is { } own)
        {
            caption.Outline = own;
            ownOutline = null;
        }
    }

    void Dim(Image image, bool isDimmed)
    {
        if (isDimmed)
        {
            undimmed ??= image.Color;
            image.Color = Dimmed;
        }
        else if (undimmed is { } color)
        {
            image.Color = color;
            undimmed = null;
        }
    }

    /// <summary>The sprite while it can be clicked.</summary>
    protected virtual string SkinFor(bool pressed) => pressed ? Skin + "-pressed" : Selected ? Skin + "-selected" : Skin;

    string? DisabledSkin(bool pressed)
    {
        var own = Skin + "-disabled";
        if (Sprites.Of(Node.Tree.App.Content).Find(own) is not null) return own;
        var name = Skin.LastIndexOf('/') + 1;
        if (!Skin.AsSpan(name).StartsWith("button-")) return null;
        return Skin[..name] + (pressed ? "button-disabled-pressed" : "button-disabled");
    }
}
