namespace Shanmen.Game.Battle;

/// <summary>Nine swords rise and fall. Soldiers in front of the hero become swordsmen whom nothing hurts, until it is over.</summary>
public sealed class HeroStuntAttack_09_DuGuJianPu : HeroStuntAttack
{
    const int Swordsman = 1;

    float speed;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        speed = Number(1);
        var interval = Number(2);
        var seconds = Number(3);
        hero.stuntAttackTime = seconds + 0.4f;
        Runner.buffSoldierList.Clear();
        if (SoldierManager.Instance.soldierList.Count > 0) Soldier.RehearseSwordsman(Swordsman);
        var times = (int)(seconds / interval);
        After(0.4f, () => NowAndEvery(interval, times, () => Show("effect_dugujiujianskill01", AtHero(0, 1.5f))));
        After(1, () => NowAndEvery(interval, times, () =>
        {
            Sound("xk9_attack2");
            Show("effect_dugujiujianskill01-1", Runner.heroSite[0].WorldPosition + WorldUnit.At(1.2f, 0));
            Every(0.2f, 3, Teach);
        }));
        EndAfter(seconds + 2);
    }

    void Teach()
    {
        foreach (var soldier in SoldierManager.Instance.soldierList.ToArray())
        {
            if (soldier.Node.WorldPosition.X <= hero.Node.WorldPosition.X || soldier.IsDie || soldier.HasDGJPBuff) continue;
            if (soldier.soldierID == Swordsman) soldier.AttackSpeedBuffAndSizeBuff(speed);
            Runner.buffSoldierList.Add(Runner.ToNewSolider(soldier, Swordsman, speed));
        }
    }

    public override void EndSkill()
    {
        base.EndSkill();
        foreach (var soldier in Runner.buffSoldierList.ToArray())
        {
            if (!soldier.HasDGJPBuff || soldier.IsDie) continue;
            Show("effect_dugujiujianskill01-3", soldier.Node.WorldPosition);
            Runner.BackOldSolider(soldier);
        }
    }
}
