/*
 * Play reads percent, interval and duration, then heals in pulses after a short lead-in; Row is
 * read anew at each pulse.
 */
namespace Shanmen.Game.Battle;

/// <summary>Petals fall on the soldiers of her row and heal them.</summary>
public sealed class HeroSkill_04_Blessing : HeroSkill
{
    protected override void Play()
    {
        var percent = Whole(1);
        var interval = Whole(2);
        var seconds = Whole(3);
        hero.skillTime = seconds;
        After(0.35f, () =>
        {
            Sound("xk4_attack1");
            Show("effect_huangrongskill01", AtHero(0.6f, 0));
            // Whole numbers drop the rest: 7 seconds at interval 2 give 3 heals. An interval of 0
            // divides by 1.
            NowAndEvery(interval, seconds / Math.Max(1, interval), () => Heal(percent));
        });
        EndAfter(seconds);
    }

    void Heal(int percent)
    {
        foreach (var soldier in Row)
        {
            soldier.Heal(percent);
            ShowOn(soldier, "effect_huangrongskill01-1", 0, 0.3f);
        }
    }
}
