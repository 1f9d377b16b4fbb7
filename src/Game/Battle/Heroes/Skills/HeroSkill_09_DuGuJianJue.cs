/*
 * After a lead-in, swords drop at a fixed interval, and each deals its hit 0.4 seconds after it
 * appears.
 */
namespace Shanmen.Game.Battle;

/// <summary>A giant sword falls out of the sky, and another, and another.</summary>
public sealed class HeroSkill_09_DuGuJianJue : HeroSkill
{
    const float FallSeconds = 0.4f;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        var percent = Number(1);
        var interval = Number(2);
        var seconds = Number(3);
        hero.skillTime = seconds;
        After(0.4f, () => NowAndEvery(interval, (int)(seconds / interval), () => DropSword(percent)));
        EndAfter(seconds);
    }

    void DropSword(float percent)
    {
        // The start is measured from the first hero site, so his own place in the line-up doesn't
        // move it.
        Show("effect_dugujiujianattack01", Runner.heroSite[0].WorldPosition + WorldUnit.At(1.5f, 0.25f), AtEnemy(0, 0));
        After(FallSeconds, () =>
        {
            Sound("xk9_attack1");
            Hit(percent);
        });
    }
}
