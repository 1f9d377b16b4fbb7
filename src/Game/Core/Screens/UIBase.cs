namespace Shanmen.Game;

/// <summary>A screen's kind: how it behaves among the others, and the layer that it stands in.</summary>
public enum UIType
{
    /// <summary>Full screen; only one shows at a time.</summary>
    Normal,
    /// <summary>Stays while the full screens change.</summary>
    Fixed,
    /// <summary>Above the others; takes part in the queue of pop-ups.</summary>
    PopUp,
    None,
}

/// <summary>Base of everything that <see cref="UIManager"/> and a few lists keep.</summary>
public abstract class GetOjbectBace : Component;

/// <summary>
/// A screen: one class, one layout of the same name. It is made once a scene, then shown and hidden.
/// </summary>
public abstract class UIBase : GetOjbectBace
{
    /// <summary>Set in the layout; it rules what happens when the screen shows.</summary>
    public UIType Layer { get; set; }

    /// <summary>Drawn above all pop-ups and the tutorial.</summary>
    public bool OnTop { get; set; }

    /// <summary>False while a queued pop-up has to wait. One that nobody asked for waits while the player is busy.</summary>
    public virtual bool CanShow => true;

    public virtual void Show()
    {
        UIManager.Instance.ShowPopPanel(this);
        // The last pop-up stands in front; what stands in the scene keeps its layer.
        if (Layer == UIType.PopUp) Node.ToFront();
        Active = true;
    }

    /// <summary>Follows every <see cref="Show"/> that the manager makes.</summary>
    public virtual void Refresh() { }

    public virtual void Hide()
    {
        UIManager.Instance.HidePopPanel(this);
        Active = false;
    }

    /// <summary>Leaves the open pop-ups only after what follows has joined them, so that no queued one gets in between.</summary>
    protected void GiveWayTo(Action next)
    {
        Active = false;
        next();
        Hide();
    }

    /// <inheritdoc cref="Listening.Listen(Component, Action, int[])"/>
    protected void Listen(Action handler, params int[] events) => Listening.Listen(this, handler, events);

    /// <inheritdoc cref="Listening.Listen(Component, Action{object}, int[])"/>
    protected void Listen(Action<object?> handler, params int[] events) => Listening.Listen(this, handler, events);

    /// <inheritdoc cref="Listening.ListenAlways(Component, Action, int[])"/>
    protected void ListenAlways(Action handler, params int[] events) => Listening.ListenAlways(this, handler, events);

    /// <inheritdoc cref="Listening.ListenAlways(Component, Action{object}, int[])"/>
    protected void ListenAlways(Action<object?> handler, params int[] events) => Listening.ListenAlways(this, handler, events);
}
