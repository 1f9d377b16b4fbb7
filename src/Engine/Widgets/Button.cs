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
    bool interactable = true;
    Color? undimmed;
    string skin = "";

    public event Action? Clicked;

    /// <summary>The pointer went down on it, or left it and came up.</summary>
    public event Action<bool>? Pressed;

    /// <summary>Switched off it stays visible, shows its disabled picture and swallows clicks without an answer.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            Show(pressed: false);
        }
    }

    /// <summary>
    /// Sprite whose name with "-pressed" shows the pressed state and with "-disabled", or else "button-disabled" beside it,
    /// the disabled one. A button without a skin is dimmed when disabled.
    /// </summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            Show(pressed: false);
        }
    }

    /// <summary>How far what stands on the button goes down with it when pressed.</summary>
    public float Sink { get; set; }

    public virtual void Click()
    {
        if (Clicked is null) return;
        foreach (var listener in Clicked.GetInvocationList()) Node.Tree.App.Log.Guard((Action)listener);
    }

    public void RemoveAllListeners() => Clicked = null;

    protected override void Disabled() => Show(pressed: false);

    void IPointerTarget.PointerDown(Vector2 world) => Press(true);

    void IPointerTarget.PointerUp(Vector2 world, bool inside) => Press(false);

    void IPointerTarget.Click(Vector2 world)
    {
        if (interactable) Click();
    }

    void Press(bool down)
    {
        if (!interactable) return;
        Show(down);
        Pressed?.Invoke(down);
    }

    protected virtual void Show(bool pressed)
    {
        if (Node is null) return;
        foreach (var child in sunk) child.Anchored += new Vector2(0, Sink);
        sunk.Clear();
        if (pressed && Sink != 0) sunk.AddRange(Node.ChildList);
        foreach (var child in sunk) child.Anchored -= new Vector2(0, Sink);
        if (Get<Image>() is not { } image) return;
        if (skin.Length > 0) image.Sprite = Picture(pressed);
        else if (interactable != (undimmed is null)) (image.Color, undimmed) = undimmed is { } color ? (color, (Color?)null) : (Dimmed, image.Color);
    }

    /// <summary>The sprite for the state that shows.</summary>
    protected virtual string Picture(bool pressed)
    {
        if (interactable) return pressed ? skin + "-pressed" : skin;
        var own = skin + "-disabled";
        return Sprites.Of(Node.Tree.App.Content).Find(own) is not null ? own : skin[..(skin.LastIndexOf('/') + 1)] + "button-disabled";
    }
}
