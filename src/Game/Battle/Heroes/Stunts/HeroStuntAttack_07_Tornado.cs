using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>All leaves of the yard rise into a tornado, which runs to the enemy, grows on its way, and stays there.</summary>
public sealed class HeroStuntAttack_07_Tornado : HeroStuntAttack
{
    const float RisesAfter = 0.4f, StartsAfter = 0.9f, RunSeconds = 1.5f;

    Handle<PooledEffect> tornado;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        var percent = Number(1);
        var interval = Number(2);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds;
        Show("effect_saodisengskill02", AtHero(0, 0.5f));
        After(RisesAfter, () => tornado = Show("effect_saodisengskill01", AtHero(1, 0))!);
        After(StartsAfter, () =>
        {
            Sound("xk7_attack2");
            tornado.Value?.Node.FollowPath(Way(), RunSeconds).SetEase(Ease.InQuart);
        });
        After(StartsAfter + RunSeconds, () => NowAndEvery(interval, (int)((seconds - RunSeconds) / interval), () => Strike(percent)));
        EndAfter(seconds);
    }

    /// <summary>The way that is laid out for his place in the line-up.</summary>
    Vector2[] Way()
    {
        var points = hero.tier switch { 1 => Runner.qfslyPos1, 2 => Runner.qfslyPos2, _ => Runner.qfslyPos3 };
        return [.. points.Select(point => Stage.ToLocal(point.WorldPosition))];
    }

    void Strike(float percent)
    {
        if (!Hit(percent)) return;
        Sound("xk7_attack2_1");
        Show("effect_saodisengskill01-1", AtEnemy(0, 1));
    }
}
