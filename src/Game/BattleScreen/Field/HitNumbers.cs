using System.Collections.Immutable;
using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.BattleScreen;

/// <summary>
/// Damage numbers of one size beside the enemy. What a crowd does to him within a moment counts up in one number, and the
/// next one has a place of its own, so that each can be read.
/// </summary>
public sealed class HitNumbers(int size, ImmutableArray<Vector2> places, ImmutableArray<Vector2> placesOfTall)
{
    /// <summary>Page pixels; whoever stands higher has his face where the numbers of others are.</summary>
    const float Tall = 230;

    /// <summary>Seconds for which a number can be read. The places share them: the fewer there are, the longer each number counts up.</summary>
    const double Round = 1.44;

    /// <summary>A blow that lands further from the last one has a number of its own.</summary>
    const float Near = 80;

    Handle<UIShootText> running;
    Vector2 origin;
    (Enemy?, Color) struck;
    BigInteger sum;
    double since;
    int place;

    // Places are page pixels from the enemy's feet. Whoever comes after a full round finds its place free again.
    // A column fills from its top, so that few rise through others. Beside a tall enemy they keep clear of his speech bubble.

    public static HitNumbers OfBlows() => new(40,
        [new(0, 216), new(-140, 194), new(0, 172), new(-140, 150), new(0, 128), new(-140, 106)],
        [new(10, 92), new(10, 48), new(10, 4), new(-150, 238)]);

    public static HitNumbers OfSkills() => new(90, [new(-110, 218), new(-130, 122)], [new(-150, 218), new(-170, 50)]);

    /// <summary>A mouse taps the same spot again and again; their places are seen from that spot.</summary>
    public static HitNumbers OfTaps()
    {
        ImmutableArray<Vector2> around = [new(0, 70), new(0, 10), new(0, -50)];
        return new(60, around, around);
    }

    public int Size => size;

    /// <param name="from">The point from which the places count.</param>
    public void Add(Enemy enemy, BigInteger amount, Color color, Vector2 from)
    {
        var now = App.Current.Clock.Time;
        var free = enemy.Height < Tall ? places : placesOfTall;
        if (struck == (enemy, color) && now - since < Round / free.Length && Vector2.Distance(from, origin) < Near && running.TryGet(out var shown))
        {
            shown.ChangeAmount(sum += amount);
            return;
        }
        (struck, origin, since, sum) = ((enemy, color), from, now, amount);
        place = (place + 1) % free.Length;
        running = UIGamePanel.Instance.ShowDamage(amount, size, color, from + free[place]);
    }
}
