namespace Shanmen.Game.Battle;

/// <summary>A lance of ice each second. It strikes twice and slows the enemy until all is over.</summary>
public sealed class HeroStuntAttack_05_Ice : HeroStuntAttack
{
    int percent;
    float slower;
    bool isOver;

    protected override void Play()
    {
        percent = Whole(1);
        slower = Whole(2) / 100f;
        var seconds = Number(3);
        hero.stuntAttackTime = seconds;
        isOver = false;
        Show("effect_zhouzhiruoskill02-1", AtHero(0, 0.5f));
        After(0.4f, () => NowAndEvery(1, (int)seconds, Throw));
        EndAfter(seconds);
    }

    void Throw()
    {
        Show("effect_zhouzhiruoskill02-2", AtHero(0.2f, 0.7f), AtEnemy(0, 1.5f));
        Every(0.5f, 2, Strike);
    }

    void Strike()
    {
        Sound("xk5_attack2");
        if (Runner.enemy is not { } enemy) return;
        Show("effect_zhouzhiruoskill02-2-1", AtEnemy(0, 0));
        Hit(percent);
        // The last lance may land after EndSkill, and nothing would end its slowing then.
        if (!isOver) enemy.StartSlowDown(slower);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        isOver = true;
        Runner.enemy?.EndSlowDown();
    }
}
