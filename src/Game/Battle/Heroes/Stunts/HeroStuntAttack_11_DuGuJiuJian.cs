using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>Swords circle high above, and one after the other drops on the enemy.</summary>
public sealed class HeroStuntAttack_11_DuGuJiuJian : HeroStuntAttack
{
    /// <summary>Of the great wheel, above the ground.</summary>
    const float ArrayHeight = 255;

    public override NumberRoom NumberRoom => NumberRoom.Beside;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        var percent = Number(1);
        var interval = Number(2);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds;
        var times = (int)(seconds / interval);
        Show("effect_fengqingyangskill00", AtHero(0, 1.2f), Runner.enemySite.WorldPosition + new Vector2(0, ArrayHeight));
        After(0.2f, () => NowAndEvery(interval, times, () => Show("effect_fengqingyangskill01", AtHero(0, 1.5f))));
        After(0.4f, () => NowAndEvery(interval, times, () =>
        {
            Sound("xk11_attack2");
            Show("effect_fengqingyangskill01-1", AtEnemy(0, 0.3f));
            After(0.2f, () => Hit(percent));
        }));
        EndAfter(seconds);
    }
}
