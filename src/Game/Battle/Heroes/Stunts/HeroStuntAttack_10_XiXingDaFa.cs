namespace Shanmen.Game;

/// <summary>He dances on the enemy among flames, ten steps, and sits down.</summary>
public sealed class HeroStuntAttack_10_XiXingDaFa : HeroStuntAttack
{
    const int DanceSteps = 10;

    protected override void Play()
    {
        var (step, heavy) = (Number(1), Number(2));
        After(0.8f, Vanish);
        After(1, () => Appear(AtEnemy(0, 0)));
        After(1.5f, () =>
        {
            hero.SwitchState(HeroAnimType.StuntAttack);
            hero.SetStuntSkillLoop(true);
        });
        After(2, () =>
        {
            Sound("xk10_attack2");
            Show("effect_linghuchongskill01-1", AtHero(0, -0.1f));
            Every(0.2f, DanceSteps, () => Hit(step));
            After(2.75f, () => Hit(heavy));
        });
        After(4, () => hero.SetStuntSkillLoop(false));
        After(5, Vanish);
        After(5.5f, AppearAtHome);
        EndAfter(6);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        hero.isLoopStuntSkill = false;
    }
}
