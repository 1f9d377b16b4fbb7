using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>It rains coins, and some of them are real.</summary>
public sealed class HeroStuntAttack_03_Money : HeroStuntAttack
{
    const float Interval = 0.8f;
    /// <summary>Where a purse hangs in the sky, as a place of the effect layers.</summary>
    static readonly Vector2 Sky = new(30, 640);

    Vector2 Purse => Stage.ToWorld(Sky);

    protected override void Play()
    {
        var percent = Whole(1);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds;
        Show("effect_xiaobaoskill02", AtHero(0, 0.5f), Purse);
        After(0.5f, () => NowAndEvery(Interval, 1 + (int)(seconds / Interval), () => Pay(percent)));
        EndAfter(seconds + 0.2f);
    }

    void Pay(int percent)
    {
        Sound("xk3_attack2");
        Show("effect_xiaobaoskill02-1", AtHero(0, 0), Purse);
        // Dungeons pay no gold.
        if (Runner.mode != LevelMode.Level) return;
        var gold = Runner.AddGold(AtHero(0, 1), count: 16, time: 0.1f, scale: percent, goldPar: Runner.GetEffectParent(hero.tier));
        UIGamePanel.Instance.AddShootText(AtHero(0, 0.8f), "+" + Tools.ToFormat(gold), size: 48, minRand: 0, maxRand: 0);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        Show("effect_xiaobaoskill02-2", AtHero(0, 0.5f));
    }
}
