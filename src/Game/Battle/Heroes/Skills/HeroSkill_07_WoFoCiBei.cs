namespace Shanmen.Game.Battle;

/// <summary>His great bell tolls, and each soldier of his row stands below a small one that keeps off a blow.</summary>
public sealed class HeroSkill_07_WoFoCiBei : HeroSkill
{
    protected override void Play()
    {
        var interval = Number(2);
        var seconds = Whole(3);
        hero.skillTime = seconds;
        hero.isLoopSkill = true;
        Show("effect_saodisengattack01-1", AtHero(0, 0.5f));
        After(0.1f, () => NowAndEvery(interval, (int)(seconds / interval), Toll));
        EndAfter(seconds);
    }

    void Toll()
    {
        Gesture();
        Sound("xk7_attack1");
        Show("effect_saodisengattack01", AtHero(0, 0.5f));
        foreach (var soldier in Row)
            if (!soldier.IsDie && soldier.shieldCount <= 0) soldier.SetShield(1);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        EndGesture();
    }
}
