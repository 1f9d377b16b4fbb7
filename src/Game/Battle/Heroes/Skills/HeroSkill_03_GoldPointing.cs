namespace Shanmen.Game.Battle;

/// <summary>He marks the soldiers of his row with a coin; who carries one pays gold when he falls.</summary>
public sealed class HeroSkill_03_GoldPointing : HeroSkill
{
    const float PauseSeconds = 0.5f;

    protected override void Play()
    {
        var percent = Whole(1);
        var interval = Whole(2);
        var seconds = Whole(3);
        hero.skillTime = seconds;
        Show("effect_xiaobaoskill01-1", AtHero(0, 0.5f));
        Mark(percent);
        Every(interval + PauseSeconds, seconds / Math.Max(1, interval) - 1, () =>
        {
            Gesture();
            After(PauseSeconds, () => Mark(percent));
        });
        EndAfter(seconds);
    }

    void Mark(int percent)
    {
        Sound("xk3_attack1");
        After(0.08f, () =>
        {
            Show("effect_xiaobaoskill01", AtHero(0, 1));
            // Dungeons pay no gold.
            if (Runner.mode != LevelMode.Level) return;
            After(0.15f, () =>
            {
                foreach (var soldier in Row) soldier.AddGetDieGoldBuff(percent);
            });
        });
    }
}
