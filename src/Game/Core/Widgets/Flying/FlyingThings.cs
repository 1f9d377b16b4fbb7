using System.Numerics;

namespace Shanmen.Game;

/// <summary>Coins and other gains that burst out of a place and fly to where they are counted.</summary>
public static class FlyingThings
{
    const float GrowSeconds = 0.25f, ScatterSeconds = 0.25f, SecondsApart = 0.02f;
    const int Reach = 80;

    /// <summary>
    /// Lets pooled things fly between two points of the page. The first one doesn't scatter, so that a single one flies straight.
    /// </summary>
    /// <param name="seconds">From the place where one has scattered to the target.</param>
    /// <param name="onArrival">Runs for each that arrives.</param>
    /// <param name="delay">Seconds until they appear.</param>
    /// <param name="large">They begin at twice their size instead of growing out of nothing.</param>
    /// <param name="sprite">Their picture, for a template that has none of its own.</param>
    public static void Fly(Node parent, Vector2 start, Vector2 target, string template, int count, float seconds = 0.8f,
        Action? onArrival = null, float delay = 0.2f, bool large = false, string? sprite = null)
    {
        var random = App.Current.Random;
        for (var i = 0; i < count; i++)
        {
            if (ObjectPool.Instance?.Spawn(template, Const.UI + "KOV/Effect/", parent) is not { } thing) return;
            if (sprite is not null) thing.Get<Image>()!.Sprite = sprite;
            thing.WorldPosition = start;
            thing.Scale = large ? new(2) : Vector2.Zero;
            thing.ScaleTo(1, GrowSeconds).Delay(large ? 0.5f : delay);
            var aside = i == 0 ? Vector2.Zero : new Vector2(random.Next(-Reach, Reach), random.Next(-Reach, Reach));
            thing.MoveBy(aside, ScatterSeconds).Delay(delay + SecondsApart * i).OnComplete(() =>
                thing.MoveWorldTo(target, seconds).SetEase(Ease.InOutSine).OnComplete(() =>
                {
                    ObjectPool.Instance?.Unspawn(thing);
                    onArrival?.Invoke();
                }));
        }
    }
}
