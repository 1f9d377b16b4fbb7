namespace Shanmen.Engine;

/// <summary>
/// A button that stays on or off. Its skin has "-on" and "-off" behind its name; of its children "on" and "off" only one
/// shows. Inside a <see cref="ToggleGroup"/> one goes off when another goes on.
/// </summary>
public sealed class Toggle : Button
{
    bool isOn;

    /// <summary>The player changed it. Setting it from code gives no notice.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            Set(value);
            if (value) Group?.Release(this, tell: false);
        }
    }

    ToggleGroup? Group
    {
        get
        {
            for (var above = Node?.Parent; above is not null; above = above.Parent)
                if (above.Get<ToggleGroup>() is { } group) return group;
            return null;
        }
    }

    /// <summary>Does what a click by the player does.</summary>
    public override void Click()
    {
        var group = Group;
        if (!isOn || group is not { AllowNone: false })
        {
            Set(!isOn);
            if (isOn) group?.Release(this, tell: true);
            Tell();
        }
        base.Click();
    }

    internal void Set(bool value)
    {
        isOn = value;
        Show(pressed: false);
    }

    internal void Tell()
    {
        if (Changed is null) return;
        foreach (var listener in Changed.GetInvocationList()) Node.Tree.App.Log.Guard(() => ((Action<bool>)listener)(isOn));
    }

    protected override void Show(bool pressed)
    {
        if (Node is null) return;
        if (Node.Child("on") is { } on) on.Active = isOn;
        if (Node.Child("off") is { } off) off.Active = !isOn;
        base.Show(pressed);
    }

    protected override string SkinFor(bool pressed) => Skin + (isOn ? "-on" : "-off");
}

/// <summary>Of the toggles below this node only one is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>The one that is on can be switched off by a click.</summary>
    public bool AllowNone { get; set; }

    internal void Release(Toggle chosen, bool tell)
    {
        foreach (var toggle in Node.All<Toggle>().ToArray())
        {
            if (toggle == chosen || !toggle.IsOn) continue;
            toggle.Set(false);
            if (tell) toggle.Tell();
        }
    }
}
