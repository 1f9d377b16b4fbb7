using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>He dances on the enemy's head among flames, ten steps, and sits down.</summary>
public sealed class HeroStuntAttack_10_XiXingDaFa : HeroStuntAttack
{
    const int DanceSteps = 10;
    const float StepSeconds = 0.2f, SitsAfter = 2.75f;

    int steps;

    protected override void Play()
    {
        var stepPercent = Number(1);
        var sittingPercent = Number(2);
        steps = 0;
        After(0.8f, Vanish);
        After(1, () => Appear(Head));
        After(1.5f, () =>
        {
            hero.SwitchState(HeroAnimType.StuntAttack);
            hero.SetStuntSkillLoop(true);
        });
        After(2, () => Dance(stepPercent, sittingPercent));
        After(4, () => hero.SetStuntSkillLoop(false));
        After(5, Vanish);
        After(5.5f, AppearAtHome);
        EndAfter(6);
    }

    void Dance(float stepPercent, float sittingPercent)
    {
        Sound("xk10_attack2");
        Show("effect_linghuchongskill01-1", Runner.enemySite.WorldPosition, Head);
        Every(StepSeconds, DanceSteps, () => Step(stepPercent));
        After(SitsAfter - 0.3f, () => Dash(Head + new Vector2(0, 90), 0.2f));
        After(SitsAfter - 0.1f, () => Dash(Head, 0.1f).SetEase(Ease.InQuad));
        After(SitsAfter, () => Hit(sittingPercent));
    }

    /// <summary>Where his feet stand: a little below the top of the enemy's head.</summary>
    static Vector2 Head => Vector2.Lerp(Runner.enemySite.WorldPosition, EnemyTop, 0.85f);

    void Step(float percent)
    {
        Dash(Head + new Vector2(steps++ % 2 == 0 ? -26 : 26, 0), StepSeconds / 2);
        Hit(percent);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        hero.isLoopStuntSkill = false;
    }
}
