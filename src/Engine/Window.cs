/*
 * Opens a native window through SDL and runs the app in it. Each pass of Run hands the waiting
 * events to Handle, tells time played from time away, steps the app, opens or closes text input,
 * draws, and sleeps through what is left of the frame. Handle sends input on at once, but leaves
 * closing, hidden and behind as flags for Run and Draw. Drawing, pointer and text input share the
 * letterbox that Place works out, so a press lands on what is seen there.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Shanmen.Engine;

/// <summary>The window can't be opened; the message says what is missing.</summary>
public sealed class NoWindowException(string message) : Exception(message);

/// <summary>
/// The native window: shows the page letterboxed and hands on what the player does. Skia draws straight into the
/// window's own memory.
/// </summary>
public sealed unsafe class Window : IDisposable
{
    /// <summary>
    /// Time for one pass of the loop, with the focus and without it. FrameSeconds is also the step
    /// that the app gets after time away.
    /// </summary>
    const double FrameSeconds = 1 / 60.0, BehindSeconds = 1 / 15.0;

    /// <summary>A longer gap between two frames (sleep, a debugger) is time away, not play.</summary>
    const double LongestGap = 1;

    /// <summary>A wider page is drawn at this width and scaled up.</summary>
    const int WidestPage = 1080;

    readonly SDL_Window* window;
    readonly Painter painter = new();
    readonly ProcessMemory memory = new();
    SKSurface? surface, small;
    /// <summary>
    /// The address that surface was made for. Together with size it tells Draw when the window's
    /// memory has changed.
    /// </summary>
    nint pixels;
    (int Width, int Height) size;
    bool hidden, behind, closing;

    public Window(string title)
    {
        // Showing a frame through the accelerated path would take ten times as long.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoWindowException(
                $"No window can be opened here ({SDL_GetError()}): start the game on a desktop, or set DISPLAY to one.");
        SDL_Rect usable;
        // Leaves 40 of the usable height free and stops at 1334: 1040 usable gives 1000. The width
        // follows from the page's proportions, so the window starts with next to no bars.
        var height = SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &usable) ? Math.Min(1334, usable.h - 40) : 1000;
        var width = (int)(height * SceneTree.PageSize.X / SceneTree.PageSize.Y);
        window = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null) throw new NoWindowException($"No window can be opened here: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(window, 300, 534);
    }

    /// <summary>The picture that the system shows for the window.</summary>
    public void SetIcon(KeptImage image)
    {
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        using var held = image.Hold();
        if (held.Image?.ReadPixels(info, bitmap.GetPixels(), info.RowBytes, 0, 0) != true) return;
        // The SDL surface only borrows the bitmap's pixels, so the bitmap has to outlive it. SDL
        // keeps a copy for the icon, which is why the surface can go right after.
        var icon = SDL_CreateSurfaceFrom(image.Width, image.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(),
            info.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Runs the app until the player leaves.</summary>
    public void Run(App app)
    {
        ImageRoom.Of(app.Content).Log = app.Log;
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        var last = Now();
        var lastDate = DateTime.UtcNow;
        var away = 0.0;
        while (!closing && !app.Quitting)
        {
            SDL_Event e;
            while (SDL_PollEvent(&e)) Handle(app, e);
            var now = Now();
            var gap = now - last;
            last = now;
            // The ticks stand still while the machine sleeps, its date doesn't.
            var date = DateTime.UtcNow;
            // What the ticks missed: if the date moved on by 3600.02 s and the ticks by 0.02, the
            // machine slept 3600 s. Small corrections of the clock stay below LongestGap, and a
            // clock set back gives a negative value; neither counts.
            var asleep = (date - lastDate).TotalSeconds - gap;
            lastDate = date;
            if (asleep > LongestGap) away += asleep;
            if (hidden)
            {
                away += gap;
                // With null the event stays in the queue for the next pass to poll. After 200 ms
                // the wait ends anyway, so closing is looked at even when no event comes.
                SDL_WaitEventTimeout(null, 200);
                continue;
            }
            // The app hears of the whole absence at once and then steps by one ordinary frame
            // instead of the long gap. After 5 s hidden and a last gap of 0.1 it gets
            // RegainFocus(5), after a stall of 3 s in plain sight RegainFocus(3).
            if (away > 0 || gap > LongestGap)
            {
                app.RegainFocus(away + (gap > LongestGap ? gap : 0));
                away = 0;
                gap = FrameSeconds;
            }
            app.Step(gap);
            TakeText(app.Input.Field);
            Draw(app);
            memory.Tidy(now);
            // Counts from the clock reading after the events: 6 ms of work leave about 10.7 ms of
            // sleep in front and 60.7 behind. Work that overruns gives a negative rest, which Rest
            // skips.
            Rest((behind ? BehindSeconds : FrameSeconds) - (Now() - now));
        }
        app.LoseFocus();
    }

    /// <summary>Sleeps through the rest of a frame. The precise wait would spin through its end, and keep a core busy.</summary>
    static void Rest(double seconds)
    {
        if (seconds > 0) SDL_DelayNS((ulong)(seconds * 1e9));
    }

    /// <summary>
    /// Runs outside the loop's thread, so it only sets the flag. Cancel keeps the signal from
    /// ending the process, and Run can finish its pass and still call LoseFocus.
    /// </summary>
    void Leave(PosixSignalContext context)
    {
        context.Cancel = true;
        closing = true;
    }

    static double Now() => SDL_GetTicksNS() / 1e9;

    void Handle(App app, in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: closing = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                // Minimising can bring both events; only the first may tell the app.
                if (!hidden) app.LoseFocus();
                hidden = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN: hidden = false; break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                behind = true;
                // The release may go to another window, so a press under way is called off here.
                app.Input.Send(PointerPhase.Cancel, app.Input.Pointer);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: behind = false; break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: app.Input.Send(PointerPhase.Move, ToPage(e.motion.x, e.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == 1:
                app.Input.Send(e.button.clicks > 1 ? PointerPhase.DownAgain : PointerPhase.Down, ToPage(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1:
                app.Input.Send(PointerPhase.Up, ToPage(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                app.Input.Send(PointerPhase.Wheel, ToPage(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y);
                break;
            // Has to stand before the general key case, which would take it otherwise. Without a
            // field the paste is dropped, and isn't sent on as a key either.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_V
                && (e.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0:
                if (app.Input.Field is not null) app.Input.SendText(SDL_GetClipboardText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN: app.Input.SendKey(SDL_GetKeyName(e.key.key) ?? ""); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: app.Input.SendText(e.text.GetText() ?? ""); break;
        }
    }

    /// <summary>Opens the system's text input, which Chinese is typed with, where the player is about to write.</summary>
    void TakeText(InputField? field)
    {
        // Reads as active == (field is not null), so the calls below are made only when writing
        // begins or ends, not each frame.
        if (SDL_TextInputActive(window) == field is not null) return;
        if (field is null)
        {
            SDL_StopTextInput(window);
            return;
        }
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var (scale, corner) = Place(new Vector2(width, height));
        var page = SceneTree.PageSize / 2;
        var node = field.Node;
        var at = node.ToWorld(node.Corner + node.Size with { X = 0 });
        var area = new SDL_Rect
        {
            x = (int)(corner.X + (page.X + at.X) * scale),
            y = (int)(corner.Y + (page.Y - at.Y) * scale),
            w = (int)(node.Size.X * scale),
            h = (int)(node.Size.Y * scale),
        };
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    /// <summary>Scale and upper left corner of the page inside a window of this size.</summary>
    static (float Scale, Vector2 Corner) Place(Vector2 window)
    {
        var page = SceneTree.PageSize;
        // The tighter side decides, so the whole page fits. A page of 750 by 1334, say, in a
        // window of 900 by 1334 gets scale 1 and the corner (75, 0).
        var scale = Math.Min(window.X / page.X, window.Y / page.Y);
        var corner = (window - page * scale) / 2;
        return (scale, new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y)));
    }

    /// <summary>
    /// Takes off the letterbox, moves the origin to the middle of the page and turns y upwards. A
    /// point on the bars comes out beyond the page's edge; nothing clamps it.
    /// </summary>
    Vector2 ToPage(float x, float y)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var (scale, corner) = Place(new Vector2(width, height));
        var at = (new Vector2(x, y) - corner) / scale - SceneTree.PageSize / 2;
        return new Vector2(at.X, -at.Y);
    }

    void Draw(App app)
    {
        // Resizing frees the old memory, so it is asked for each frame.
        var target = SDL_GetWindowSurface(window);
        if (target is null) return;
        // The wrapper holds a bare address and would draw into freed memory after a resize. If
        // Create fails, surface stays null and the next frame tries again.
        if (surface is null || pixels != target->pixels || size != (target->w, target->h))
        {
            surface?.Dispose();
            pixels = target->pixels;
            size = (target->w, target->h);
            surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels,
                target->pitch);
            if (surface is null) return;
        }
        var (scale, corner) = Place(new Vector2(size.Width, size.Height));
        ImageRoom.Of(app.Content).PageScale = app.PictureScale = Math.Min(scale, WidestPage / SceneTree.PageSize.X);
        var canvas = surface.Canvas;
        painter.IsExact = behind;
        canvas.Clear(SKColors.Black);
        var page = SceneTree.PageSize * scale;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(corner.X, corner.Y, page.X, page.Y));
        if (page.X <= WidestPage) painter.DrawPage(canvas, app.Scene.Root, scale, corner);
        else DrawScaledUp(app, canvas, corner, page);
        canvas.Restore();
        surface.Flush();
        SDL_UpdateWindowSurface(window);
    }

    /// <summary>
    /// Spares the painter pixels: a page 2160 wide is drawn at 1080, a quarter of the area, and
    /// stretched to twice its size.
    /// </summary>
    void DrawScaledUp(App app, SKCanvas canvas, Vector2 corner, Vector2 page)
    {
        var scale = WidestPage / SceneTree.PageSize.X;
        small ??= SKSurface.Create(new SKImageInfo(WidestPage, (int)(SceneTree.PageSize.Y * scale), SKImageInfo.PlatformColorType,
            SKAlphaType.Opaque));
        painter.DrawPage(small.Canvas, app.Scene.Root, scale);
        using var image = small.Snapshot();
        canvas.DrawImage(image, SKRect.Create(corner.X, corner.Y, page.X, page.Y), new SKSamplingOptions(SKFilterMode.Linear));
    }

    public void Dispose()
    {
        // The wrapper goes before the window whose memory it points to, and SDL_Quit comes after
        // all other SDL calls.
        surface?.Dispose();
        small?.Dispose();
        painter.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
