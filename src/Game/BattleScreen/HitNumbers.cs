using System.Collections.Immutable;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// Damage numbers of one size beside the enemy. What a crowd does to him within a moment counts up in one number, and the
/// next one has a place of its own, so that each can be read.
/// </summary>
public sealed class HitNumbers(int size, double moment, ImmutableArray<Vector2> places, ImmutableArray<Vector2> placesOfTall)
{
    /// <summary>Page pixels; whoever stands higher has his face where the numbers of others are.</summary>
    const float Tall = 230;

    Handle<UIShootText> running;
    (Enemy?, Color) struck;
    BigInteger sum;
    double since;
    int place;

    // Places are page pixels from the enemy's feet. Whoever comes after a full round finds its place free again.

    public static HitNumbers OfBlows() => new(40, 0.24,
        [new(0, 172), new(-140, 150), new(0, 128), new(-140, 194), new(0, 216), new(-140, 106)],
        [new(10, 48), new(-150, 188), new(10, 4), new(-150, 144), new(10, 92), new(-150, 232)]);

    public static HitNumbers OfSkills() => new(90, 0.7, [new(-110, 218), new(-130, 122)], [new(-150, 218), new(-170, 122)]);

    public int Size => size;

    public void Add(Enemy enemy, BigInteger amount, Color color)
    {
        var now = App.Current.Clock.Time;
        if (struck == (enemy, color) && now - since < moment && running.TryGet(out var shown))
        {
            shown.ChangeAmount(sum += amount);
            return;
        }
        (struck, since, sum) = ((enemy, color), now, amount);
        var free = enemy.Height < Tall ? places : placesOfTall;
        place = (place + 1) % free.Length;
        running = UIGamePanel.Instance.ShowDamage(amount, size, color, enemy.Node.WorldPosition + free[place]);
    }
}
