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
    /// For what follows from a tap: answers, whenever it is asked, whether the player still has the component's screen before him
    /// and no tutorial has begun since this call.
    /// </summary>
    public static Func<bool> StillInFront(this Component part)
    {
        var wasTaught = Guides.IsRunning;
        return () => part.IsInFront() && (wasTaught || !Guides.IsRunning);
    }

    /// <summary>
    /// Runs the action once the player has had the component's screen before him for so many seconds on end. Whatever he opens
    /// over it makes it wait, and so does a tutorial that begins meanwhile; when the component is hidden it never comes.
    /// </summary>
    public static Routine LaterInFront(this Component part, float seconds, Action action)
    {
        var isWatched = part.StillInFront();
        return part.Run(Steps());

        IEnumerator Steps()
        {
            var seen = 0.0;
            while (seen < seconds || !isWatched())
            {
                yield return null;
                seen = isWatched() ? seen + App.Current.Clock.Delta : 0;
            }
            action();
        }
    }
}
