using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>A bow of light beside him shoots arrows as heavy as beams.</summary>
public sealed class HeroSkill_08_Meteorite : HeroSkill
{
    const float FlightSeconds = 0.5f;
    /// <summary>Height of the bow, by his place in the line-up.</summary>
    static readonly float[] Heights = [0.9f, 0.8f, 0.7f];

    protected override void Play()
    {
        var percent = Whole(1);
        var interval = Number(2);
        var seconds = Whole(3);
        hero.skillTime = seconds;
        var bow = AtHero(0.5f, Heights[hero.tier - 1]);
        Show("effect_guodaxiaattack01", bow, AtEnemy(0, 1));
        After(0.2f, () => NowAndEvery(interval, (int)(seconds / interval), () => Shoot(bow, percent)));
        EndAfter(seconds);
    }

    void Shoot(Vector2 bow, int percent)
    {
        Sound("xk8_attack1");
        var target = AtEnemy(0, 1);
        ShowStroke("effect_guodaxiaattack01-1", bow)?.AimAt(target);
        LandAfter(FlightSeconds, () =>
        {
            if (!Hit(percent)) return;
            Sound("xk8_attack1_1");
            ShowStroke("effect_guodaxiaattack01-2", target);
        });
    }
}
