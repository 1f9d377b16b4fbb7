namespace Shanmen.Game;

/// <summary>Events for screens and any other component, registered and cancelled with it. Most of it is set up in <c>Wake</c>.</summary>
public static class Listening
{
    /// <summary>Hears these events whenever it shows. What happened while it was hidden is for its showing to catch up on.</summary>
    public static void Listen(this Component owner, Action handler, params int[] events) => owner.Listen(_ => handler(), events);

    /// <summary>Hears these events, with what they carry, whenever it shows.</summary>
    public static void Listen(this Component owner, Action<object?> handler, params int[] events)
    {
        // An earlier listener to the same broadcast may have hidden it.
        Action<object?> heard = message =>
        {
            if (owner.Running) handler(message);
        };
        owner.WhileRunning(() => Register(events, heard), () => Cancel(events, heard));
    }

    /// <summary>Hears these events from its first showing until it is destroyed, also while it is hidden.</summary>
    public static void ListenAlways(this Component owner, Action handler, params int[] events) =>
        owner.ListenAlways(_ => handler(), events);

    /// <inheritdoc cref="ListenAlways(Component, Action, int[])"/>
    public static void ListenAlways(this Component owner, Action<object?> handler, params int[] events)
    {
        Action<object?> heard = message =>
        {
            if (owner.Alive) handler(message);
        };
        owner.WhileAlive(() => Register(events, heard), () => Cancel(events, heard));
    }

    /// <summary>
    /// For listening that begins later than <c>Wake</c> or ends early: hears these events from now on, while the owner's node
    /// shows and the returned listener is switched on.
    /// </summary>
    public static Component StartListening(this Component owner, Action handler, params int[] events) =>
        owner.StartListening(_ => handler(), events);

    /// <inheritdoc cref="StartListening(Component, Action, int[])"/>
    public static Component StartListening(this Component owner, Action<object?> handler, params int[] events) =>
        owner.Node.Add(new Listener(handler, events));

    /// <summary>Hears the keyboard whenever it shows, but only in a game that was started with <c>--developer</c>.</summary>
    public static void ListenToDeveloperKeys(this Component owner, Action<string> pressed)
    {
        if (App.Current.Options.Developer) owner.ListenToKeys(pressed);
    }

    /// <summary>Hears the keyboard whenever it shows. What is told is the key's name.</summary>
    public static void ListenToKeys(this Component owner, Action<string> pressed)
    {
        var input = App.Current.Input;
        owner.WhileRunning(() => input.Key += pressed, () => input.Key -= pressed);
    }

    sealed class Listener(Action<object?> handler, int[] events) : Component
    {
        protected override void Wake() => this.Listen(handler, events);
    }

    static void Register(int[] events, Action<object?> handler)
    {
        foreach (var id in events) EventSystem.Register(id, handler);
    }

    static void Cancel(int[] events, Action<object?> handler)
    {
        foreach (var id in events) EventSystem.Cancel(id, handler);
    }
}
