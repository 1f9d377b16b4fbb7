using System.Collections.Immutable;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// The damage numbers of ordinary blows. What a crowd does to an enemy within a moment counts up in one number, and the
/// next one has a place of its own, so that each can be read.
/// </summary>
public sealed class HitNumbers
{
    public const int Size = 40;
    const double Moment = 0.24;

    /// <summary>Page pixels; whoever stands higher has his face where the numbers of others are.</summary>
    const float Tall = 230;

    /// <summary>Page pixels from the enemy's feet. Whoever comes after a full round finds its place free again.</summary>
    static readonly ImmutableArray<Vector2>
        overHead = [new(0, 172), new(-140, 150), new(0, 128), new(-140, 194), new(0, 216), new(-140, 106)],
        overBelly = [new(10, 48), new(-150, 188), new(10, 4), new(-150, 144), new(10, 92), new(-150, 232)];

    Handle<UIShootText> running;
    Enemy? struck;
    BigInteger sum;
    double since;
    int place;

    static UIGamePanel Screen => UIGamePanel.Instance;

    public void Add(Enemy enemy, BigInteger amount)
    {
        var now = App.Current.Clock.Time;
        if (struck == enemy && now - since < Moment && running.TryGet(out var shown))
        {
            shown.ChangeAmount(sum += amount);
            return;
        }
        (struck, since, sum) = (enemy, now, amount);
        var places = enemy.Height < Tall ? overHead : overBelly;
        place = (place + 1) % places.Length;
        running = Screen.ShowDamage(amount, Size, Color.White, enemy.Node.WorldPosition + places[place]);
    }
}
