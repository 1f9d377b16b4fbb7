namespace Shanmen.Game.Battle;

/// <summary>His arrows become dragons of light. Each winds around the enemy and bites six times.</summary>
public sealed class HeroStuntAttack_08_Dragon : HeroStuntAttack
{
    const int Bites = 6;
    /// <summary>What a dragon needs to get there; the first bite comes with it.</summary>
    const float FlightSeconds = 0.3f;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        var percent = Number(1);
        var interval = Number(2);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds - 2;
        After(1, () => Show("effect_guodaxiaskill01", AtHero(0, 0.2f)));
        After(2.2f - FlightSeconds, () => NowAndEvery(interval, (int)(seconds / interval), () =>
        {
            Sound("xk8_attack2");
            Show("effect_guodaxiaskill01-1", AtHero(0, 0.5f), AtEnemy(0, 1));
            After(FlightSeconds + 0.1f, () => NowAndEvery(seconds / 3 / Bites, Bites, () => Bite(percent)));
        }));
        EndAfter(seconds);
    }

    void Bite(float percent)
    {
        var x = App.Random.NextSingle() - 0.5f;
        var y = App.Random.NextSingle() + 0.6f;
        if (Hit(percent)) Show("effect_guodaxiaskill01-2", AtEnemy(x, y));
    }

    // ---- Nothing in the game calls this.

    /// <summary>A closing stroke that no row gives a strength, so the stunt ends without it.</summary>
    public void Harm2()
    {
        Sound("xk5_attack2");
        Hit(percent: 0);
    }
}
