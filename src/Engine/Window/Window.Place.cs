using SDL;
using static SDL.SDL3;

namespace Shanmen.Engine;

public sealed unsafe partial class Window
{
    /// <summary>Until the window shows, nobody knows how thick its title and edges are.</summary>
    const int UsualTitle = 40;

    /// <summary>Under Wayland nobody learns either how much the panels and the title take.</summary>
    const int WaylandPanels = 100;

    const int NarrowestPage = 300;

    /// <summary>The window's place at the start, to which a maximised one goes back.</summary>
    ScreenArea normal;

    /// <summary>The place that the player chose last. On a smaller screen the window starts in another one.</summary>
    ScreenArea? chosen;

    /// <summary>Shows the window where it was last, or else in the page's own size; whole on the screen in any case.</summary>
    void TakePlace()
    {
        var kept = WindowPlace.Read(placeFile);
        chosen = kept?.Area;
        var display = SDL_GetPrimaryDisplay();
        if (kept is { Area: var area })
        {
            var last = new SDL_Rect { x = area.X, y = area.Y, w = area.Width, h = area.Height };
            display = SDL_GetDisplayForRect(&last);
        }
        SDL_Rect usable;
        if (!SDL_GetDisplayUsableBounds(display, &usable)) usable = new SDL_Rect { w = 1280, h = 720 };
        var screen = new ScreenArea(usable.x, usable.y, usable.w, usable.h);
        // Where windows are measured in points this is 1.
        var scale = SDL_GetDisplayContentScale(display) is > 0 and var known ? known : 1;

        normal = Settle(screen.Without(0, (int)((IsWayland ? WaylandPanels : UsualTitle) * scale), 0, 0));
        SDL_ShowWindow(window);
        int top, left, bottom, right;
        if (!IsWayland && SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right))
            normal = Settle(screen.Without(left, top, right, bottom));
        var smallest = normal.Middle(SceneTree.PageSize * (NarrowestPage / SceneTree.PageSize.X * scale));
        SDL_SetWindowMinimumSize(window, smallest.Width, smallest.Height);
        if (kept is { IsMaximized: true }) SDL_MaximizeWindow(window);

        ScreenArea Settle(ScreenArea room)
        {
            var area = kept?.Area.Inside(room) ?? room.Middle(SceneTree.PageSize * scale);
            SDL_SetWindowSize(window, area.Width, area.Height);
            SDL_SetWindowPosition(window, area.X, area.Y);
            return area;
        }
    }

    void KeepPlace()
    {
        if (placeFile is null) return;
        var isMaximized = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        var area = isMaximized ? normal : new(x, y, width, height);
        new WindowPlace((chosen ?? area).WithChanges(normal, area), isMaximized).Write(placeFile);
    }
}
