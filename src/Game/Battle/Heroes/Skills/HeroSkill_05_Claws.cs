/*
 * Play starts one volley at once and more at the interval. A volley is a rising rake and, half a
 * second later, a mirrored falling one; each of a rake's three strokes deals its own hit.
 */
namespace Shanmen.Game.Battle;

/// <summary>Claws of ice rake the enemy crosswise, three strokes each way.</summary>
public sealed class HeroSkill_05_Claws : HeroSkill
{
    const float PauseSeconds = 0.5f, StrokeSeconds = 0.1f;

    int percent;

    protected override void Play()
    {
        percent = Whole(1);
        var interval = Whole(2);
        var seconds = Whole(3);
        hero.skillTime = seconds;
        Volley();
        // One volley has already begun, so 10 seconds at interval 3 give 10 / 3 - 1 = 2 more.
        Every(interval, seconds / Math.Max(1, interval) - 1, () =>
        {
            Gesture();
            After(PauseSeconds, Volley);
        });
        EndAfter(seconds);
    }

    void Volley()
    {
        Rake(0.5f, 1);
        After(PauseSeconds, () => Rake(2.5f, -1));
    }

    void Rake(float from, float rise)
    {
        Sound("xk5_attack1");
        Show("effect_zhouzhiruoattack01", AtHero(-0.2f, 0.3f));
        for (var i = 0; i < 3; i++)
        {
            // From left to right the heights are 0.5, 1.5, 2.5 when rising and 2.5, 1.5, 0.5 when
            // falling.
            var at = AtEnemy(i - 1, from + rise * i);
            if (i == 0) Strike();
            else LandAfter(StrokeSeconds * i, Strike);

            void Strike()
            {
                if (ShowStroke("effect_zhouzhiruoskill01", at) is { } claws) claws.Mirrored = rise < 0;
                Hit(percent);
            }
        }
    }
}
