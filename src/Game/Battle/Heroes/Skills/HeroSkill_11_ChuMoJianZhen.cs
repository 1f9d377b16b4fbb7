namespace Shanmen.Game.Battle;

/// <summary>Out of his array each soldier before him draws a flying sword, which strikes with the soldier's next attack.</summary>
public sealed class HeroSkill_11_ChuMoJianZhen : HeroSkill
{
    const float Interval = 0.2f, HumSeconds = 2.8f;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        var percent = Number(1);
        var seconds = Number(3);
        hero.skillTime = seconds;
        After(0.2f, () => Show("effect_fengqingyangattack01", AtHero(1, 0)));
        After(1, () =>
        {
            NowAndEvery(Interval, 1 + (int)(seconds / Interval), () => Arm(percent));
            NowAndEvery(HumSeconds, 1 + (int)(seconds / HumSeconds), () => Sound("xk11_attack1"));
        });
        EndAfter(seconds);
    }

    void Arm(float percent)
    {
        foreach (var soldier in Row)
            if (soldier.Node.WorldPosition.X > hero.Node.WorldPosition.X && !soldier.IsDie && !soldier.hasCMJZBuff)
                soldier.AddCMJZBuff(percent);
    }
}
