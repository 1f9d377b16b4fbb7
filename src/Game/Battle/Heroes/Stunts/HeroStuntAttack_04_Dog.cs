/*
 * Play hides her, sets her down at a spot fixed relative to the first row, and starts the whirls
 * there, a second apart; EndSkill brings her home.
 */
using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>She is gone, stands before the enemy, larger than before, and whirls ten times.</summary>
public sealed class HeroStuntAttack_04_Dog : HeroStuntAttack
{
    const int Whirls = 10;
    const float LeapsAfter = 1;
    static readonly Vector2 Spot = new(-142.6f, 369.5f);

    int percent;

    protected override void Play()
    {
        percent = Whole(1);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds + 1.5f;
        hero.anim.SetTime(0.75f);
        Show("effect_huangrongskill02-1", AtHero(2, 0.5f));
        After(0.8f, Vanish);
        After(LeapsAfter, () =>
        {
            hero.anim.SetTime(1);
            Appear(Runner.row1.ToWorld(Spot), 1.3f);
            Whirl(0.55f);
            Every(1, Whirls - 1, () => Whirl(0.85f));
        });
        // The number of whirls doesn't depend on seconds. The last one lands at 1 + 9 + 0.85 =
        // 10.85, so seconds must be at least 7.35 for the end to come after it.
        EndAfter(LeapsAfter + seconds + 2.5f);
    }

    void Whirl(float lands)
    {
        Sound("xk4_attack2");
        After(0.4f, () => Show("effect_huangrongskill02", AtHero(2, 0.5f)));
        After(lands, () =>
        {
            if (Hit(percent)) Show("effect_huangrongskill02-2", AtEnemy(0, 1));
        });
    }

    public override void EndSkill()
    {
        base.EndSkill();
        // Needed if the stunt ends before the leap, while 0.75 is still set.
        hero.anim.SetTime(1);
        AppearAtHome();
    }
}
