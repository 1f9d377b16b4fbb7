using System.Diagnostics.CodeAnalysis;

namespace Shanmen.Game;

/// <summary>
/// Owns the screens of a scene by class. At most one full screen shows; queued pop-ups show one after another,
/// each only when no other pop-up is open, it <see cref="UIBase.CanShow"/>, and the player holds and drags nothing.
/// </summary>
public sealed class UIManager
{
    /// <summary>Nobody sees a pop-up and presses one of its buttons on purpose in less.</summary>
    public const double SecondsToSee = 0.8;

    readonly Dictionary<string, UIBase> all = [];
    readonly List<UIBase> queue = [];
    readonly List<UIBase> open = [];
    UIBase? currentPopUpUI, currentNormalUI;

    public static UIManager Instance => App.Current.Service<UIManager>();

    public IReadOnlyDictionary<string, UIBase> AllUIs => all;

    /// <summary>A toast doesn't count.</summary>
    public IEnumerable<UIBase> OpenPopUps =>
        all.Values.Where(static screen => screen is { Layer: UIType.PopUp, OnTop: false, Active: true });

    public bool IsAnyPopUpOpen => OpenPopUps.Any();

    /// <summary>The pop-ups that wait for their turn.</summary>
    public IReadOnlyList<UIBase> Queue => queue;

    /// <summary>The pop-up that lies before all others; a toast doesn't count.</summary>
    public UIBase? FrontPopUp => Root?.LayerOf(UIType.PopUp).Children.LastOrDefault(static node => node.Active)?.Get<UIBase>();

    /// <summary>The player sees this screen, and no other lies over it.</summary>
    public bool IsInFront(UIBase screen) => screen is { Active: true, Node.Concealed: false }
        && (screen.Layer == UIType.PopUp ? FrontPopUp == screen : !IsAnyPopUpOpen);

    public IScreenLayers? Root { get; set; }

    /// <summary>The module whose page the player sees; the bar of modules sets it.</summary>
    public ModuleType Module { get; set; } = ModuleType.Battle;

    /// <summary>Shows the screen of this class, made from its layout when it is not there yet.</summary>
    public T Show<T>() where T : UIBase => (T)Show(typeof(T))!;

    /// <summary>The same for a pop-up, which can also wait until no other one is open.</summary>
    public T ShowPopUp<T>(bool isQueue = false) where T : UIBase => (T)Show(typeof(T), isQueue)!;

    /// <summary>Null, with a log line, for a class without a layout; the content check lets no screen of the game be one.</summary>
    public UIBase? Show(Type type, bool isQueue = false)
    {
        if (Get(type.Name) is not { } screen) return null;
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
        // A queued pop-up that is opened directly leaves the queue.
        queue.Remove(screen);
        screen.Show();
        screen.Refresh();
        return screen;
    }

    /// <summary>The screen, shown or hidden; null when the scene has none of this class yet.</summary>
    public T? GetBase<T>() where T : UIBase => all.GetValueOrDefault(typeof(T).Name) as T;

    public bool IsShown<T>() where T : UIBase => GetBase<T>() is { Active: true };

    public bool TryGetBase<T>([NotNullWhen(true)] out T? ui) where T : UIBase => (ui = GetBase<T>()) is not null;

    public void Refresh<T>() where T : UIBase => GetBase<T>()?.Refresh();

    /// <summary>Takes in a screen that stands in the scene; it stays hidden until it is shown.</summary>
    public void Register(UIBase screen)
    {
        all[screen.GetType().Name] = screen;
        screen.Active = false;
    }

    /// <summary>
    /// Drops what is queued and hides the open pop-ups, all but one class. Those that wait for their time are kept in the queue.
    /// </summary>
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

    /// <summary>Closes the pop-ups that are open, as the player would. Those that wait keep their turn.</summary>
    public void CloseOpenPopUps()
    {
        foreach (var screen in OpenPopUps.ToArray()) screen.Hide();
    }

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
        if (queue.Contains(screen) || open.Contains(screen)) return;
        App.Current.Log.Info("添加进弹窗" + screen.Node.Name);
        queue.Add(screen);
    }

    public void ShowNextPopPanel()
    {
        if (queue.Count == 0 || open.Count > 0 || currentPopUpUI is not null || App.Current.Input.IsDown) return;
        if (queue.Find(static screen => screen.CanShow) is not { } next) return;
        App.Current.Log.Info("展示下个弹窗" + next.Node.Name);
        queue.Remove(next);
        currentPopUpUI = next;
        next.Show();
        next.Refresh();
        App.Current.Input.Ignore(SecondsToSee);
    }

    /// <summary>The scene is over: the next one starts with an empty manager.</summary>
    public static void Clear() => App.Current.SetService<UIManager>(null);

    UIBase? Get(string name)
    {
        if (all.TryGetValue(name, out var known)) return known;
        if (Templates.Make(Const.Prefab + Const.UI + name, null, active: false)?.Get<UIBase>() is not { } screen)
        {
            App.Current.Log.Error($"{name}  此UI不存在，请仔细查看。 There is no {name}.xml beside its class.");
            return null;
        }
        screen.Node.SetParent(screen.OnTop ? Root?.TopRoot : Root?.LayerOf(screen.Layer));
        return all[name] = screen;
    }

    // ---- Nothing in the game calls these.

    public void Destroy<T>() where T : UIBase
    {
        if (all.Remove(typeof(T).Name, out var screen)) screen.Node.Destroy();
    }

    public void ClearPopUpQueueUIList() => queue.Clear();
}
