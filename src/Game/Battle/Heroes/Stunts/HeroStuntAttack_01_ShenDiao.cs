namespace Shanmen.Game.Battle;

/// <summary>A whistle calls a giant in gold, who fights beside the enemy for a while.</summary>
public sealed class HeroStuntAttack_01_ShenDiao : HeroStuntAttack
{
    const float ComesAfter = 0.5f;

    Handle<SuperSoldier> diao;

    public override void Init(int id, Hero hero)
    {
        base.Init(id, hero);
        SuperSoldier.Rehearse();
    }

    protected override void Play()
    {
        var seconds = Number(3);
        hero.stuntAttackTime = seconds;
        Show("effect_shendiaodaxiaskill01", AtHero(0, 0.5f));
        Show("effect_shendiaodaxiaskill02", Stage.ToWorld(new(0, 166)));
        After(ComesAfter, Summon);
        EndAfter(ComesAfter + seconds);
    }

    /// <summary>He towers behind the soldiers, so that nobody is hidden by him.</summary>
    void Summon()
    {
        if (ObjectPool.Instance?.Spawn<SuperSoldier>("ShenDiao", Const.Hero, Runner.row3) is not { } called) return;
        called.Node.Index = 0;
        called.Node.WorldPosition = Runner.enemySite.WorldPosition + WorldUnit.At(-1.5f, 0.45f);
        called.Stage = Stage;
        called.Init(Text(1), Text(2), hero.attack);
        diao = called;
    }

    public override void EndSkill()
    {
        base.EndSkill();
        if (!diao.TryGet(out var called)) return;
        Show("effect_shendiaodaxiaskill04", called.Node.WorldPosition);
        ObjectPool.Instance?.Unspawn(called.Node);
    }
}
