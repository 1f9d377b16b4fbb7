using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Shanmen.Engine;

/// <summary>The window can't be opened; the message says what is missing.</summary>
public sealed class NoWindowException(string message) : Exception(message);

/// <summary>
/// The native window: shows the page letterboxed and hands on what the player does. Skia draws straight into the
/// window's own memory.
/// </summary>
public sealed unsafe partial class Window : IDisposable
{
    const double FrameSeconds = 1 / 60.0, BehindSeconds = 1 / 15.0;

    /// <summary>Further apart than this, the game's clock and the machine's are not a slow frame apart but time away.</summary>
    const double LongestGap = 1;

    readonly SDL_Window* window;
    readonly GCHandle self;
    readonly string? placeFile;
    readonly ProcessMemory memory = new();
    App? running;
    double last;
    bool hidden, behind, closing;

    /// <param name="identifier">What the desktop files the window under.</param>
    /// <param name="placeFile">Where the window's place is kept until the next start.</param>
    public Window(string title, string identifier, string? placeFile = null)
    {
        this.placeFile = placeFile;
        SDL_SetAppMetadata(title, null, identifier);
        // A game that plays by itself all day would keep the screen from locking and the machine from sleeping.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        // Showing a frame through the accelerated path would take ten times as long.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        // Whoever comes back from another window means the button that he clicks.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw Impossible();
        IsWayland = SDL_GetCurrentVideoDriver() == "wayland";
        window = SDL_CreateWindow(title, 300, 534, SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window is null) throw Impossible();
        // Under Wayland this makes the window anew, which mustn't happen while it already changes its size.
        if (SDL_GetWindowSurface(window) is null) throw Impossible();
        TakePlace();
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
    }

    /// <summary>There a window knows neither its place nor its icon.</summary>
    public bool IsWayland { get; }

    /// <summary>Somebody can look at it and close it, unlike one that is drawn to nowhere.</summary>
    public static bool IsSeen => SDL_GetCurrentVideoDriver() is not ("dummy" or "offscreen");

    static NoWindowException Impossible() => new($"这里打不开游戏窗口，请在桌面环境中启动（{SDL_GetError()}）。");

    /// <summary>A text in a box of the system's own, for when no window of ours can show it.</summary>
    public static void ShowMessage(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>Runs the app until the player leaves. Whatever goes wrong, what he has is saved first.</summary>
    public void Run(App app)
    {
        try { Play(app); }
        catch
        {
            app.Log.Guard(app.LoseFocus);
            throw;
        }
    }

    void Play(App app)
    {
        ImageRoom.Of(app.Content).Log = app.Log;
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        // The terminal that the game was started from has been closed.
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
        running = app;
        last = Now();
        while (!closing && !app.Quitting)
        {
            SDL_Event e;
            while (SDL_PollEvent(&e)) Handle(app, e);
            if (IsOutOfSight)
            {
                if (!hidden) app.LoseFocus();
                hidden = true;
                SDL_WaitEventTimeout(null, 200);
                continue;
            }
            ShowFrame(app);
            TakeText(app.Input.Field);
            memory.Tidy(last);
            Rest((behind ? BehindSeconds : FrameSeconds) - (Now() - last));
        }
        app.LoseFocus();
        if (app.Failure is null) KeepPlace();
    }

    /// <summary>Under Wayland nobody learns that his window is minimised, at best that nothing of it can be seen.</summary>
    bool IsOutOfSight => (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN
        | (IsWayland ? SDL_WindowFlags.SDL_WINDOW_OCCLUDED : 0))) != 0;

    /// <summary>
    /// While the player holds the window's edge or title, Windows doesn't come back from asking for events. It only asks, here, for
    /// a new picture.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint self, SDL_Event* e)
    {
        const int WhileHeld = 1;
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == WhileHeld
            && GCHandle.FromIntPtr(self).Target is Window { running: { } app } window) window.ShowFrame(app);
        return true;
    }

    void ShowFrame(App app)
    {
        var now = Now();
        var gap = now - last;
        last = now;
        // The machine's date goes on while it sleeps, and can be set, in both directions.
        var ahead = (DateTimeOffset.UtcNow - app.Clock.UtcNow).TotalSeconds;
        if (hidden || Math.Abs(ahead) > LongestGap)
        {
            hidden = false;
            // The player may have travelled.
            TimeZoneInfo.ClearCachedData();
            app.RegainFocus(ahead);
            gap = FrameSeconds;
        }
        app.Step(gap);
        Draw(app);
    }

    /// <summary>Sleeps through the rest of a frame. The precise wait would spin through its end, and keep a core busy.</summary>
    static void Rest(double seconds)
    {
        if (seconds > 0) SDL_DelayNS((ulong)(seconds * 1e9));
    }

    void Leave(PosixSignalContext context)
    {
        context.Cancel = true;
        closing = true;
    }

    static double Now() => SDL_GetTicksNS() / 1e9;

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
        surface?.Dispose();
        small?.Dispose();
        painter.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
