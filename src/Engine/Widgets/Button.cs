using System.Numerics;

namespace Shanmen.Engine;

/// <summary>
/// Something to click. Listeners run in the order in which they were added, over a snapshot: one may take itself out
/// while it runs. Code can click it too.
/// </summary>
public class Button : Component, IPointerTarget
{
    bool interactable = true;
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

    /// <summary>Sprite whose name with "-pressed" shows the pressed state; "button-disabled" beside it the disabled one.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            Show(pressed: false);
        }
    }

    public void Click()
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

    void Show(bool pressed)
    {
        if (skin.Length == 0 || Get<Image>() is not { } image) return;
        var folder = skin[..(skin.LastIndexOf('/') + 1)];
        image.Sprite = !interactable ? folder + "button-disabled" : pressed ? skin + "-pressed" : skin;
    }
}
