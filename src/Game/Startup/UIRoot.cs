using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Startup;

/// <summary>Holds the layers of the main scene and hands the screens that stand in it to the manager.</summary>
public sealed class UIRoot : Component, IScreenLayers
{
    [Node] Node normalRoot, fixedRoot, popupRoot, topRoot;

    public Node TopRoot => topRoot;

    public Node LayerOf(UIType type) => type switch
    {
        UIType.Normal => normalRoot,
        UIType.Fixed => fixedRoot,
        UIType.PopUp => popupRoot,
        _ => Node,
    };

    protected override void Wake()
    {
        // The loading scene has no layers: a pop-up made there stands nowhere.
        UIManager.Clear();
        var manager = UIManager.Instance;
        manager.Root = this;
        App.Scene.LiftAbove = popupRoot;
        foreach (var screen in Node.All<UIBase>().ToArray()) manager.Register(screen);
    }

    protected override void Start()
    {
        if (UIManager.Instance.TryGetBase<UIGamePanel>(out _)) UIManager.Instance.Show<UIGamePanel>();
    }

    /// <summary>A queued pop-up may have waited for the end of a tutorial, or for the player's return.</summary>
    protected override void LateStep() => UIManager.Instance.ShowNextPopPanel();

    protected override void Destroyed()
    {
        App.Scene.LiftAbove = null;
        UIManager.Clear();
    }

    // ---- Nothing in the game calls this.

    /// <summary>A point of the page, seen from its middle.</summary>
    public Vector2 WorldToUGUI(Vector2 pos) => Node.ToLocal(pos);
}
