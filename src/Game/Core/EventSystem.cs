namespace Shanmen.Game;

/// <summary>
/// The game's notice board. A change is announced by its number (<see cref="Const"/>) to everybody who registered
/// for it, inside the announcing call and in the order of registration.
/// </summary>
public sealed class EventSystem : CSingleton<EventSystem>
{
    sealed class EventObject
    {
        public Action<object?>? Callback;
        public bool IsCache;
        public readonly Queue<object?> CacheQueue = new();
    }

    readonly Dictionary<int, EventObject> callbacks = [];
    Action<int, object?>? overhearing;

    static Dictionary<int, EventObject> All => Instance.callbacks;

    /// <summary>Callbacks that are registered at the moment.</summary>
    public static int Count => All.Values.Sum(static entry => entry.Callback?.GetInvocationList().Length ?? 0);

    /// <summary>A callback stands in the list once; registered again it moves to the end.</summary>
    public static void Register(int id, Action<object?>? callback)
    {
        if (IsNull(id, callback)) return;
        var entry = Entry(id);
        entry.Callback -= callback;
        entry.Callback += callback;
    }

    public static void Cancel(int id, Action<object?>? callback)
    {
        if (!IsNull(id, callback) && All.TryGetValue(id, out var entry)) entry.Callback -= callback;
    }

    /// <summary>What is registered or cancelled meanwhile counts from the next time on.</summary>
    public static void Broadcast(int id, object? msg = null)
    {
        var board = Instance;
        board.overhearing?.Invoke(id, msg);
        if (!board.callbacks.TryGetValue(id, out var entry)) return;
        if (entry.IsCache) entry.CacheQueue.Enqueue(msg);
        else entry.Callback?.Invoke(msg);
    }

    public static void ClearAllEvent() => All.Clear();

    static EventObject Entry(int id)
    {
        if (!All.TryGetValue(id, out var entry)) All[id] = entry = new EventObject();
        return entry;
    }

    static bool IsNull(int id, Action<object?>? callback)
    {
        if (callback is null) App.Current.Log.Error($"Event callback {id} is null.");
        return callback is null;
    }

    // ---- Nothing in the game calls these.

    /// <summary>Hears every announcement before anybody else, also one that is held back or that nobody registered for.</summary>
    public static event Action<int, object?> onBroadcastEvent
    {
        add => Instance.overhearing += value;
        remove => Instance.overhearing -= value;
    }

    public static bool HasEvent(int id) => All.ContainsKey(id);

    public static void Clear(int id)
    {
        if (All.TryGetValue(id, out var entry)) entry.Callback = null;
    }

    /// <summary>Holds announcements back; switched off, they are delivered in their order.</summary>
    public static void SetCache(int id, bool isCache)
    {
        var entry = Entry(id);
        entry.IsCache = isCache;
        while (!entry.IsCache && entry.CacheQueue.TryDequeue(out var msg)) entry.Callback?.Invoke(msg);
    }
}
