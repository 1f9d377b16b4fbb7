namespace Shanmen.Game.Battle;

/// <summary>A skill that a soldier's gear gives it for one life.</summary>
abstract class SoldierSkill
{
    protected Soldier soldier = null!;
    protected SoldierSkillData data = null!;

    /// <summary>In percent.</summary>
    public int Chance => Tools.ToInt(data.parameter1);

    protected bool Succeeds => Tools.ToFloat(data.parameter1) > App.Current.Random.Next(100);

    public abstract void UseSkill();

    public virtual void Init(SoldierSkillData data, Soldier soldier)
    {
        this.data = data;
        this.soldier = soldier;
    }

    public static SoldierSkill? Make(int id) => (SoldierSkillType)id switch
    {
        SoldierSkillType.ContinuousAttack => new ContinuousAttack(),
        SoldierSkillType.StealCoin => new StealCoin(),
        SoldierSkillType.RecoverMagicPower => new RecoverMagicPower(),
        SoldierSkillType.ViolentAttack => new ViolentAttack(),
        SoldierSkillType.Shield => new Shield(),
        SoldierSkillType.HalfResurgence => new HalfResurgence(),
        SoldierSkillType.Resurgence => new Resurgence(),
        _ => null,
    };
}

/// <summary>Several attacks, or projectiles, in a row.</summary>
sealed class ContinuousAttack : SoldierSkill
{
    public override void UseSkill()
    {
        soldier.TempAttackCountCorrection(Tools.ToInt(data.parameter2));
        soldier.TempHarmCorrection(Tools.ToInt(data.parameter3));
    }
}

/// <summary>One attack that hurts more.</summary>
sealed class ViolentAttack : SoldierSkill
{
    public override void UseSkill() => soldier.TempHarmCorrection(Tools.ToInt(data.parameter2));
}

/// <summary>A skill that may act with every blow.</summary>
abstract class BlowSkill : SoldierSkill
{
    public override void Init(SoldierSkillData data, Soldier soldier)
    {
        base.Init(data, soldier);
        soldier.AddHarmAction(_ =>
        {
            if (Succeeds) UseSkill();
        });
    }
}

/// <summary>Takes the gold of a whole kill out of the enemy's pocket.</summary>
sealed class StealCoin : BlowSkill
{
    public override void UseSkill()
    {
        LevelManager.Instance.AddGold(soldier.Node.WorldPosition + WorldUnit.At(0, 0.2f), count: 1, time: 0.1f);
        soldier.FlashBadge(SoldierIconType.Pilfer);
    }
}

/// <summary>Gives back some of the heroes' inner power.</summary>
sealed class RecoverMagicPower : BlowSkill
{
    public override void UseSkill() => GameData.AddMagicPower(Tools.ToInt(data.parameter2));
}

/// <summary>A skill that is settled when the soldier comes onto the field.</summary>
abstract class BirthSkill : SoldierSkill
{
    public override void Init(SoldierSkillData data, Soldier soldier)
    {
        base.Init(data, soldier);
        if (Succeeds) UseSkill();
    }
}

sealed class Shield : BirthSkill
{
    public override void UseSkill()
    {
        soldier.SetShield(Tools.ToInt(data.parameter2));
        App.Current.Log.Info("添加了护盾");
    }
}

/// <summary>Stands up once after its death. A fleeing one doesn't.</summary>
sealed class Resurgence : BirthSkill
{
    public override void UseSkill()
    {
        if (!soldier.isFlee) soldier.Resurgence(attackCorrection: 200, speedCorrection: 150, isHalf: false);
    }
}

sealed class HalfResurgence : BirthSkill
{
    public override void UseSkill()
    {
        if (!soldier.isFlee) soldier.Resurgence(attackCorrection: 150, speedCorrection: 125, isHalf: true);
    }
}
