using System.Collections.Concurrent;

namespace Shanmen.Engine;

/// <summary>
/// One running game. Everything that changes hangs on it, so many can run side by side in one process;
/// what never changes comes from the <see cref="Content"/> that all of them share.
/// </summary>
public sealed class App : IDisposable
{
    static readonly AsyncLocal<App?> current = new();

    const double LongestStep = 1 / 20.0;

    readonly Dictionary<Type, object> services = [];
    readonly ConcurrentQueue<Action> posted = new();

    public App(Content content, AppOptions? options = null)
    {
        Content = content;
        Options = options ?? new AppOptions();
        Random = new Random(Options.Seed ?? Environment.TickCount);
        Log = new Log(Options.LogTo, Options.Developer);
        Clock = new Clock(Options.StartedAt ?? DateTimeOffset.UtcNow);
        Timers = new TimerSystem(this);
        Tweens = new Tweens(this);
        Scene = new SceneTree(this);
        Input = new Input(this);
        MakeCurrent();
    }

    /// <summary>The app that the running flow of calls serves; also right after an await.</summary>
    public static App Current => current.Value ?? throw new InvalidOperationException("No app is running here.");

    public Content Content { get; }
    public AppOptions Options { get; }
    public Random Random { get; }
    public Log Log { get; }
    public Clock Clock { get; }
    public TimerSystem Timers { get; }
    public Tweens Tweens { get; }
    public SceneTree Scene { get; }
    public Input Input { get; }

    /// <summary>Device pixels a page pixel in the window; 0 where nothing is drawn.</summary>
    public float PictureScale { get; set; }

    /// <summary>True once the player has asked to leave.</summary>
    public bool Quitting { get; private set; }

    /// <summary>Why the game can't go on, as a sentence for the player; none while it can.</summary>
    public string? Failure { get; private set; }

    /// <summary>The window was minimised or hidden, or is closing.</summary>
    public event Action? FocusLost;

    /// <summary>The window shows again, or the machine's date has jumped; the seconds say how far the clock has moved.</summary>
    public event Action<double>? FocusRegained;

    /// <summary>Is told of a return first, and runs the given action when the others may hear of it too.</summary>
    public Action<Action>? BeforeFocusRegained { get; set; }

    /// <summary>Is asked when the player closes the window. False keeps it open: then there is something to tell him first.</summary>
    public Func<bool>? Closing { get; set; }

    /// <summary>The one object of this type that lives as long as the app; made when first asked for.</summary>
    public T Service<T>() where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var found)) return (T)found;
        var made = new T();
        // The constructor may itself have asked for the service.
        return services.TryAdd(typeof(T), made) ? made : (T)services[typeof(T)];
    }

    /// <summary>Puts a ready object in the place of a service, or forgets it.</summary>
    public void SetService<T>(T? service) where T : class
    {
        if (service is null) services.Remove(typeof(T)); else services[typeof(T)] = service;
    }

    /// <summary>Runs the action on the game's own thread, at the beginning of the next step.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>
    /// Works on another thread, then goes on with the game's own. A failure becomes a log line. A run with a seed works
    /// inside this call, so that it repeats exactly.
    /// </summary>
    public void InBackground(Func<Task> work, Action then)
    {
        if (Options.Seed is null) Task.Run(Do); else _ = Do();

        async Task Do()
        {
            try { await work(); }
            catch (Exception failure) { Post(() => Log.Error(failure.ToString())); }
            Post(then);
        }
    }

    /// <inheritdoc cref="InBackground(Func{Task}, Action)"/>
    public void InBackground(Action work, Action then) => InBackground(() =>
    {
        work();
        return Task.CompletedTask;
    }, then);

    /// <summary>Makes this app the one that static doors lead to, in this flow of calls.</summary>
    public void MakeCurrent()
    {
        if (current.Value != this) current.Value = this;
    }

    /// <summary>The only thing that moves time. Long spans are cut into short steps.</summary>
    public void Step(double seconds)
    {
        MakeCurrent();
        while (seconds > 1e-9)
        {
            var part = Math.Min(seconds, LongestStep);
            seconds -= part;
            StepOnce(part);
        }
    }

    void StepOnce(double seconds)
    {
        Clock.Advance(seconds);
        Input.Deliver();
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--) Log.Guard(action);
        Timers.Run();
        Scene.Step();
        Tweens.Run();
        Scene.LateStep();
    }

    /// <summary>Tells the game that it is out of sight. Nothing steps until it returns.</summary>
    public void LoseFocus()
    {
        MakeCurrent();
        // Cancel the drag first, so that the record isn't saved in the middle of it.
        Input.Cancel();
        FocusLost?.Invoke();
    }

    /// <summary>
    /// Moves the clock over the time away, which is not play, and tells the game. The seconds are negative when the machine's date was
    /// set back.
    /// </summary>
    public void RegainFocus(double secondsAway)
    {
        MakeCurrent();
        Clock.Skip(secondsAway);
        if (BeforeFocusRegained is { } first) first(Tell); else Tell();

        void Tell() => FocusRegained?.Invoke(secondsAway);
    }

    /// <summary>The player closes the window; answers whether it may close at once.</summary>
    public bool MayClose()
    {
        MakeCurrent();
        // As when the focus is lost: nothing is saved in the middle of a drag.
        Input.Cancel();
        return Closing?.Invoke() != false;
    }

    /// <summary>Asks to end the game; the window closes after this step.</summary>
    public void Quit() => Quitting = true;

    /// <summary>Ends the game after this step, and keeps it from saving anything more.</summary>
    public void Fail(string reason)
    {
        Failure ??= reason;
        Quit();
    }

    public void Dispose()
    {
        MakeCurrent();
        Scene.Dispose();
        foreach (var service in services.Values) (service as IDisposable)?.Dispose();
        services.Clear();
        current.Value = null;
    }
}

/// <summary>What is chosen when a game starts.</summary>
public sealed record AppOptions
{
    /// <summary>Folder of the saved games; null keeps everything in memory.</summary>
    public string? SaveFolder { get; init; }

    /// <summary>A number makes the run repeat exactly.</summary>
    public int? Seed { get; init; }

    public DateTimeOffset? StartedAt { get; init; }

    /// <summary>Developer keys and the test panel exist.</summary>
    public bool Developer { get; init; }

    /// <summary>The system's language in two letters.</summary>
    public string Language { get; init; } = "zh";

    /// <summary>Address of a game server elsewhere; null uses the one inside the game.</summary>
    public string? Server { get; init; }

    /// <summary>Where errors go, and for a developer all log lines; null keeps only the last ones in memory.</summary>
    public TextWriter? LogTo { get; init; }
}
