namespace Shanmen.Game;

/// <summary>
/// Owns the screens of a scene by class. At most one full screen shows; queued pop-ups show one after another,
/// each only when no other pop-up is open and it <see cref="UIBase.CanShow"/>.
/// </summary>
public sealed class UIManager
{
    const string Path = Const.Prefab + Const.UI;

    readonly Dictionary<string, UIBase> all = [];
    readonly List<UIBase> queue = [];
    readonly List<UIBase> open = [];
    UIBase? currentPopUpUI, currentNormalUI;

    public static UIManager Instance => App.Current.Service<UIManager>();

    public IReadOnlyDictionary<string, UIBase> AllUIs => all;

    /// <summary>A toast doesn't count.</summary>
    public bool IsAnyPopUpOpen => all.Values.Any(static screen => screen is { Layer: UIType.PopUp, OnTop: false, Active: true });

    public IScreenLayers? Root { get; set; }

    /// <summary>The module whose page the player sees; the bar of modules sets it.</summary>
    public ModuleType Module { get; set; } = ModuleType.Battle;

    /// <summary>
    /// Shows the screen of this class, made from the template at the path when it is not there yet. The type only
    /// chooses the layer in which a new one is placed.
    /// </summary>
    public T? Show<T>(string uiPath, UIType type, bool isQueue = false) where T : UIBase => Show(typeof(T).Name, uiPath, type, isQueue) as T;

    /// <summary>The same by the class's name, for whoever leads to many screens.</summary>
    public UIBase? Show(string name, string uiPath, UIType type, bool isQueue = false)
    {
        if (Get(name, uiPath, type) is not { } screen) return null;
        if (screen.Layer == UIType.PopUp && isQueue)
        {
            AddQueuePopPanel(screen);
            ShowNextPopPanel();
            return screen;
        }
        if (screen.Layer == UIType.Normal)
        {
            if (currentNormalUI is { Alive: true, Active: true } other && other != screen) other.Hide();
            currentNormalUI = screen;
        }
        // Opened directly it waits no longer.
        queue.Remove(screen);
        screen.Show();
        screen.Refresh();
        return screen;
    }

    /// <summary>Shows a pop-up; the path is its folder below "Prefabs/UI/".</summary>
    public T? ShowPopUp<T>(string tempPath = "", bool isQueue = false) where T : UIBase =>
        Show<T>(Path + tempPath + typeof(T).Name, UIType.PopUp, isQueue);

    public UIBase? ShowPopUp(string name, string tempPath = "", bool isQueue = false) => Show(name, Path + tempPath + name, UIType.PopUp, isQueue);

    /// <summary>Whether the game has a screen of this name. Nothing leads to one that it hasn't.</summary>
    public static bool Knows(string name) => Layouts.Of(App.Current.Content).Has(name);

    /// <summary>The screen, shown or hidden; null when the scene has none of this class yet.</summary>
    public T? GetBase<T>() where T : UIBase => all.GetValueOrDefault(typeof(T).Name) as T;

    public bool TryGetBase<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? ui) where T : UIBase => (ui = GetBase<T>()) is not null;

    public void Refresh<T>() where T : UIBase => GetBase<T>()?.Refresh();

    public void Destroy<T>() where T : UIBase
    {
        if (all.Remove(typeof(T).Name, out var screen)) screen.Node.Destroy();
    }

    /// <summary>Takes in a screen that stands in the scene; it stays hidden until it is shown.</summary>
    public void Register(UIBase screen)
    {
        all[screen.GetType().Name] = screen;
        screen.Active = false;
    }

    /// <summary>Drops what is queued and hides the open pop-ups, all but one class. Those that wait for their time are kept in the queue.</summary>
    public void HideAllPopUp(Type? exception = null)
    {
        queue.RemoveAll(static screen => screen.CanShow);
        foreach (var screen in all.Values.ToArray())
        {
            if (screen.Layer != UIType.PopUp || screen.GetType() == exception || !screen.Active) continue;
            if (screen.CanShow) screen.Hide();
            else PutBack(screen);
        }
    }

    /// <summary>The pop-up makes way without being closed, and is the first to show again.</summary>
    void PutBack(UIBase screen)
    {
        screen.Active = false;
        queue.Insert(0, screen);
        HidePopPanel(screen);
    }

    public void ClearPopUpQueueUIList() => queue.Clear();

    public void ShowPopPanel(UIBase screen)
    {
        if (screen.Layer == UIType.PopUp && !queue.Contains(screen) && !open.Contains(screen)) open.Add(screen);
    }

    public void HidePopPanel(UIBase screen)
    {
        if (screen.Layer != UIType.PopUp) return;
        open.Remove(screen);
        if (currentPopUpUI == screen) currentPopUpUI = null;
        ShowNextPopPanel();
    }

    public void AddQueuePopPanel(UIBase screen)
    {
        if (!queue.Contains(screen) && !open.Contains(screen)) queue.Add(screen);
    }

    public void ShowNextPopPanel()
    {
        if (queue.Count == 0 || open.Count > 0 || currentPopUpUI is not null) return;
        if (queue.Find(static screen => screen.CanShow) is not { } next) return;
        queue.Remove(next);
        currentPopUpUI = next;
        next.Show();
        next.Refresh();
    }

    /// <summary>The scene is over: the next one starts with an empty manager.</summary>
    public static void Clear() => App.Current.SetService<UIManager>(null);

    UIBase? Get(string key, string uiPath, UIType type)
    {
        if (all.TryGetValue(key, out var known)) return known;
        if (uiPath.Length == 0)
        {
            App.Current.Log.Error(key + "  此UI不存在，请仔细查看。");
            return null;
        }
        var screen = Templates.Make(uiPath, null, active: false)?.Get<UIBase>();
        if (screen is null)
        {
            App.Current.Log.Error($"{uiPath} is no screen.");
            return null;
        }
        screen.Node.SetParent(screen.OnTop ? Root?.TopRoot : Root?.LayerOf(type));
        return all[key] = screen;
    }
}
