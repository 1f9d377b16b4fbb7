using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>Slow fists come out of his array; each strikes the enemy three times.</summary>
public sealed class HeroStuntAttack_12_TaiJiQuan : HeroStuntAttack
{
    /// <summary>Where a fist's three forces show, seen from the enemy.</summary>
    static readonly Vector2[] Impacts = [new(-0.8f, 1.8f), new(0, 1.4f), new(0.8f, 1.2f)];

    /// <summary>The fist leaves so much earlier, to be there in time.</summary>
    const float LeadSeconds = 0.2f;

    float percent;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        percent = Number(1);
        var interval = Number(2);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds;
        Show("effect_zhangsanfengskill01", AtHero(0.5f, 0.5f));
        After(0.3f, () => Show("effect_zhangsanfengskill01-1", AtHero(0.8f, 0.5f), Target));
        After(0.5f - LeadSeconds, () => NowAndEvery(interval, (int)(seconds / interval), () =>
        {
            Show("effect_zhangsanfengskill01-2", AtHero(1.1f, 0.5f), Target);
            After(LeadSeconds, Push);
        }));
        EndAfter(seconds);
    }

    Vector2 Target => AtEnemy(0, hero.tier == 3 ? 0.8f : 1);

    void Push()
    {
        var force = 0;
        Every(0.2f, Impacts.Length, () => Strike(Impacts[force++]));
    }

    void Strike(Vector2 at)
    {
        Sound("xk12_attack2");
        at *= 0.5f + App.Random.NextSingle();
        if (Hit(percent)) Show("effect_zhangsanfengskill01-3", AtEnemy(at.X, at.Y));
    }
}
