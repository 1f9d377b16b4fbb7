namespace Shanmen.Game;

/// <summary>A plain service of the running app: made when first asked for, kept until the app ends.</summary>
public abstract class CSingleton<T> where T : class, new()
{
    public static T Instance => App.Current.Service<T>();
}

/// <summary>The same, with a moment of its own when it is made; it can be forgotten and made again.</summary>
public abstract class Singleton<T> where T : class, new()
{
    protected Singleton() => Init();

    public static T Instance => App.Current.Service<T>();

    protected virtual void Init() { }

    // ---- Nothing in the game calls this.

    public static void Depose() => App.Current.SetService<T>(null);
}

/// <summary>
/// A component of which a scene has one. It is found in the scene or made there on first use, and ends with it.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    /// <summary>Where one app keeps its instance.</summary>
    sealed class Place
    {
        public T? Instance;
        public int DestroyedAt = -1;
    }

    static Place Here => App.Current.Service<Place>();

    /// <summary>Null only in the frame in which the old one was destroyed, while a scene is being torn down.</summary>
    public static T? Instance
    {
        get
        {
            var place = Here;
            if (place.Instance is { Alive: true } known) return known;
            var app = App.Current;
            if (place.DestroyedAt == app.Clock.Frame) return null;
            place.Instance = app.Scene.Root.Find<T>(alsoInactive: false);
            return place.Instance ?? SceneManager.Instance.Current.Add(typeof(T).Name).Add<T>();
        }
    }

    protected override void Wake()
    {
        var place = Here;
        if (place.Instance is { Alive: true } older && older != this)
        {
            App.Log.Error("有重复单例的游戏物体" + Node.Name + typeof(T).Name);
            older.Node.Destroy();
        }
        place.Instance = (T)this;
    }

    protected override void Destroyed() => Here.DestroyedAt = App.Clock.Frame;
}
