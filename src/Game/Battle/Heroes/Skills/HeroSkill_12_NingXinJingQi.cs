namespace Shanmen.Game.Battle;

/// <summary>He sends a charm to each soldier before him, of all rows; a soldier whom it reaches becomes brave.</summary>
public sealed class HeroSkill_12_NingXinJingQi : HeroSkill
{
    const float Interval = 0.2f, ChantSeconds = 1.8f;

    protected override bool EndsAllSteps => true;

    protected override void Play()
    {
        var seconds = Whole(3);
        hero.isLoopSkill = true;
        Show("effect_zhangsanfengattack01", AtHero(0, 0.2f));
        After(0.5f, () =>
        {
            NowAndEvery(Interval, (int)(seconds / Interval), Search);
            NowAndEvery(ChantSeconds, 1 + (int)(seconds / ChantSeconds), () => Sound("xk12_attack1"));
        });
        EndAfter(seconds);
    }

    void Search()
    {
        // The list is in the order of arrival, so the search ends at the first soldier who hasn't passed the hero.
        foreach (var soldier in SoldierManager.Instance.soldierList.ToArray())
        {
            if (soldier.Node.WorldPosition.X < hero.Node.WorldPosition.X) return;
            if (soldier.IsDie || soldier.isValor || soldier.hasNXJQDebuff) continue;
            soldier.AddNXJQDebuff(hero.Node.WorldPosition, AtHero(0, 1));
        }
    }

    public override void EndSkill()
    {
        base.EndSkill();
        EndGesture();
    }
}
