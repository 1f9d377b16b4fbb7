/*
 * Play moves him to the stunt's position and shoots at the interval until he vanishes; EndSkill
 * then shows him at home. The two colour counters start anew with each Play.
 */
namespace Shanmen.Game.Battle;

/// <summary>He steps forward and lets off firework rockets, of six colours in turn.</summary>
public sealed class HeroStuntAttack_06_SixPulse : HeroStuntAttack
{
    const int Colors = 6;

    int percent, ray, impact;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        percent = Whole(1);
        var interval = Number(2);
        var seconds = Number(3);
        ray = 0;
        impact = 0;
        hero.stuntAttackTime = seconds;
        Vanish();
        After(0.2f, () =>
        {
            Appear(Runner.sixPulsePos.WorldPosition);
            ShowOn(hero, "effect_duangongziskil01", -0.2f, 1);
        });
        // For example, 3 seconds at interval 0.5 give 6 shots, the last at 0.4 + 5 * 0.5 = 2.9,
        // just before he vanishes.
        After(0.4f, () => NowAndEvery(interval, (int)(seconds / interval), Shoot));
        After(seconds, Vanish);
        EndAfter(seconds + 0.3f);
    }

    void Shoot()
    {
        Show($"effect_duangongziskil01-{ray++ % Colors + 1}", AtHero(0.45f, 0.5f), AtEnemy(0, 1.5f));
        After(0.1f, () =>
        {
            Sound("xk6_attack2");
            // Counted apart from the rays, since only a hit that succeeds moves on to the next
            // colour.
            if (Hit(percent)) Show($"effect_duangongzishouji0{impact++ % Colors + 1}", AtEnemy(0, 1.5f));
        });
    }

    public override void EndSkill()
    {
        base.EndSkill();
        AppearAtHome();
    }
}
