/*
 * Each breath shows a jet of fire and then hits in a quick series; the first follows the drink,
 * later ones come at the interval, each after a gesture.
 */
namespace Shanmen.Game.Battle;

/// <summary>A mouthful of wine becomes a jet of fire, which burns the enemy eleven times.</summary>
public sealed class HeroSkill_10_JiuShenLing : HeroSkill
{
    const float SwallowSeconds = 0.9f, BurnOutSeconds = 1.5f;
    const int Burns = 11;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        var percent = Whole(1);
        var interval = Number(2);
        var seconds = Whole(3);
        Show("effect_linghuchongattack01", AtHero(0, 0.5f));
        After(0.8f, () => Breathe(percent));
        Every(interval, (int)(seconds / interval), () =>
        {
            Gesture();
            After(SwallowSeconds, () => Breathe(percent));
        });
        // The last breath starts by seconds + 0.9, and its burns need 0.3 + 10 * 0.1 = 1.3
        // seconds, which fit into the 1.5 added here.
        EndAfter(SwallowSeconds + seconds + BurnOutSeconds);
    }

    void Breathe(int percent)
    {
        Sound("xk10_attack1");
        Show("effect_linghuchongattack01-1", AtHero(0.25f, 0.42f), AtEnemy(0, 1));
        After(0.3f, () => NowAndEvery(0.1f, Burns, () => Hit(percent)));
    }
}
