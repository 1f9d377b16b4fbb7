/*
 * Turns SDL's events into calls on app.Input and into the flags closing and behind, and runs the
 * system's text input. Pointer events pass through ToPage, which undoes the letterbox of Place;
 * TakeText goes the other way, from a field in the world to an area in the window. Both measure
 * the window by SDL_GetWindowSize, because SDL gives and takes these places in window coordinates,
 * which can differ from pixels on a dense screen.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Shanmen.Engine;

public sealed unsafe partial class Window
{
    /// <summary>
    /// Some window managers hand a very short press on twice. The second comes a third of a millisecond after the first, a finger
    /// takes fifty.
    /// </summary>
    const ulong EchoNanoseconds = 5_000_000;

    /// <summary>
    /// Time of the last left release in nanoseconds, on the clock of SDL's event timestamps; 0
    /// before the first.
    /// </summary>
    ulong releasedAt;

    void Handle(App app, in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                // The app may refuse, and then closing stays as it was and the window open.
                if (app.MayClose()) closing = true;
                // He has to see what keeps it open.
                else if (IsOutOfSight) SDL_RestoreWindow(window);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                behind = true;
                app.Input.Send(PointerPhase.Cancel, app.Input.Pointer);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: behind = false; break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: app.Input.Send(PointerPhase.Move, ToPage(e.motion.x, e.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == 1:
                // A press 300,000 ns after the release is dropped as an echo, one 50,000,000 ns
                // after it counts. Only the press is held back: its release still goes out and
                // sets releasedAt anew.
                if (e.button.timestamp - releasedAt < EchoNanoseconds) break;
                app.Input.Send(e.button.clicks > 1 ? PointerPhase.DownAgain : PointerPhase.Down, ToPage(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1:
                releasedAt = e.button.timestamp;
                app.Input.Send(PointerPhase.Up, ToPage(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                app.Input.Send(PointerPhase.Wheel, ToPage(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y);
                break;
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
        // The field's upper left corner, with y going up from the middle of the page. The area
        // below needs y going down from the window's top, hence page.Y - at.Y.
        var at = node.ToWorld(node.Corner + node.Size with { X = 0 });
        var area = new SDL_Rect
        {
            x = (int)(corner.X + (page.X + at.X) * scale),
            y = (int)(corner.Y + (page.Y - at.Y) * scale),
            w = (int)(node.Size.X * scale),
            h = (int)(node.Size.Y * scale),
        };
        // Set before the input starts, so that the system can put its list of characters beside
        // the field from the beginning.
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    /// <summary>Scale and upper left corner of the page inside a window of this size.</summary>
    static (float Scale, Vector2 Corner) Place(Vector2 window)
    {
        var page = SceneTree.PageSize;
        var scale = Math.Min(window.X / page.X, window.Y / page.Y);
        var corner = (window - page * scale) / 2;
        return (scale, new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y)));
    }

    Vector2 ToPage(float x, float y)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var (scale, corner) = Place(new Vector2(width, height));
        // The steps of Place backwards: corner off, then scale, then half a page, so that the
        // page's upper left corner becomes minus half its width and, after the flip, plus half its
        // height.
        var at = (new Vector2(x, y) - corner) / scale - SceneTree.PageSize / 2;
        return new Vector2(at.X, -at.Y);
    }
}
