using System.Collections.Immutable;
using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// Damage numbers of one size above the enemy. What a crowd does to him within a moment counts up in one number, and the
/// next one has a place of its own, so that each can be read. A critical hit or a skill's has its own number, in the place of the last.
/// </summary>
public sealed class HitNumbers(int size, HitNumbers.Places places, bool countsUp = true)
{
    /// <summary>Page pixels; over whoever stands higher there is room for the top line only.</summary>
    const float TallHeight = 205;

    /// <summary>What lifts the numbers beside an enemy above the lines that a boss speaks.</summary>
    const float AboveSpeech = 28;

    /// <summary>
    /// Seconds for which a number can be read. The places share them: the fewer there are, the longer each number counts up.
    /// </summary>
    const double RoundSeconds = 1.44;

    readonly Handle<UIShootText>[] taken = new Handle<UIShootText>[Math.Max(places.OverSmall.Length, places.TopLine.Length)];
    Handle<UIShootText> running;
    (Enemy?, Color) struck;
    BigInteger sum;
    double since;
    int place;

    // No two places touch, whatever their kind, and none reaches the column of buttons. Over a tall enemy all share the top line. A
    // skill's number stays there over a small one too, clear of its effect.

    public static HitNumbers OfBlows() => new(28, new([new(-83, 16), new(27, 16)], [new(-124, 296)], [new(-146, 186)]));

    public static HitNumbers OfCriticals() => new(32, new([new(-200, 20)], [new(-224, 260)], [new(-274, 136)]), countsUp: false);

    public static HitNumbers OfTaps() => new(34, new([new(-90, 52), new(34, 52)], [new(-240, 296)], [new(-156, 152)]));

    public static HitNumbers OfSkills() => new(46, new([], [new(12, 296)], [new(-274, 178)]), countsUp: false);

    public void Add(Enemy enemy, BigInteger amount, Color color, NumberRoom room)
    {
        var now = App.Current.Clock.Time;
        var (free, above) = PlacesFor(enemy, room);
        if (countsUp && struck == (enemy, color) && now - since < RoundSeconds / free.Length && running.TryGet(out var shown))
        {
            shown.ChangeAmount(sum += amount);
            return;
        }
        struck = (enemy, color);
        since = now;
        // A number reads one more than was dealt, however many blows it counts.
        sum = amount + 1;
        place = (place + 1) % free.Length;
        var at = enemy.Node.WorldPosition + new Vector2(0, above) + free[place];
        if (taken[place].TryGet(out var last))
        {
            if (!countsUp)
            {
                last.Replace(sum, at);
                return;
            }
            // A number of the enemy before may still be there.
            last.Recycle();
        }
        running = taken[place] = UIGamePanel.Instance.ShowDamage(sum, size, color, at);
    }

    /// <summary>The places to choose from, and the height above the enemy's feet from which they count.</summary>
    (ImmutableArray<Vector2> Free, float Above) PlacesFor(Enemy enemy, NumberRoom room) => room switch
    {
        NumberRoom.Low => (places.Beside, 0),
        NumberRoom.Beside => (places.Beside, AboveSpeech),
        NumberRoom.OverEnemy when enemy.Height < TallHeight && !places.OverSmall.IsEmpty => (places.OverSmall, enemy.Height),
        _ => (places.TopLine, 0),
    };

    /// <summary>Page pixels: over a small enemy from the top of his head, otherwise from his feet.</summary>
    public readonly record struct Places(
        ImmutableArray<Vector2> OverSmall, ImmutableArray<Vector2> TopLine, ImmutableArray<Vector2> Beside);
}
