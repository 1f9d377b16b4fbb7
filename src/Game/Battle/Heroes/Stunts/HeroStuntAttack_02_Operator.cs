/*
 * Play sets up separate repeating steps for the winds, the sound and the strikes; only Strike
 * touches the enemy, with a roll for sleep and then a hit.
 */
using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>His flute blows soft winds at the enemy, four a second; each may put it to sleep.</summary>
public sealed class HeroStuntAttack_02_Operator : HeroStuntAttack
{
    const float SleepSeconds = 3, Interval = 0.25f;
    static readonly Vector2 Flute = new(0.42f, 0.5f);

    protected override void Play()
    {
        var percent = Whole(1);
        var chance = Whole(2);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds;
        Show("effect_xiaoyaozi_skill", AtHero(0.5f, 0.25f));
        // One wind is shown for two strikes: 5 seconds give 5 / 0.25 / 2 - 1 = 9 winds, but 20
        // strikes.
        Every(2 * Interval, (int)(seconds / Interval / 2) - 1, ShowWind);
        After(0.3f, () => Show("effect_xiaoyaozi_skill1", Runner.enemySite.WorldPosition, EnemyTop));
        Every(1, (int)seconds - 1, () => Sound("skill2"));
        Every(Interval, (int)(seconds / Interval), () => Strike(percent, chance));
        EndAfter(seconds);
    }

    void ShowWind() => Show("effect_xiaoyaozi_skill0", AtHero(Flute.X, Flute.Y), AtEnemy(0, 1));

    void Strike(int percent, int sleepChance)
    {
        if (Runner.enemy is not { } enemy) return;
        Sound("xk5_attack2");
        // Next(100) gives 0 to 99, so a chance of 30 succeeds for 0 to 29, and a chance of 0 never
        // does.
        if (App.Random.Next(100) < sleepChance) enemy.Frozen(SleepSeconds, "effect_xiaoyaozi_skill2");
        Hit(percent);
    }
}
