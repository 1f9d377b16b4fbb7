using System.Collections;

namespace Shanmen.Game;

/// <summary>
/// For what a screen does by itself after a while. The player may be somewhere else by then, so it asks first whether he still
/// has the screen before him.
/// </summary>
public static class InFront
{
    /// <summary>Nothing lies over the screen that this component belongs to. Toasts and tutorials don't count.</summary>
    public static bool IsInFront(this Component part)
    {
        for (var node = part.Node; node is not null; node = node.Parent)
            if (node.Get<UIBase>() is { } screen) return UIManager.Instance.IsInFront(screen);
        return false;
    }

    /// <summary>
    /// Runs the action once the player has had the component's screen before him for so many seconds on end. Whatever he opens
    /// over it makes it wait, and so does a tutorial that begins meanwhile; when the component is hidden it never comes.
    /// </summary>
    public static Routine LaterInFront(this Component part, float seconds, Action action)
    {
        var isTaught = Guides.IsRunning;
        return part.Run(Steps());

        bool IsWatched() => part.IsInFront() && (isTaught || !Guides.IsRunning);

        IEnumerator Steps()
        {
            var seen = 0.0;
            while (seen < seconds || !IsWatched())
            {
                yield return null;
                seen = IsWatched() ? seen + App.Current.Clock.Delta : 0;
            }
            action();
        }
    }
}
