namespace Shanmen.Game;

/// <summary>What a hero does when the player taps his place in the skill bar.</summary>
public abstract class HeroStuntAttack : Choreography
{
    protected override string[] ReadParameters() => StaticData.GetSkillAndJuejiParameter(hero.heroInfo.ID, ID, true, out _);

    public override void EndSkill()
    {
        hero.isReadyStuntSkill = false;
        base.EndSkill();
    }

    /// <summary>The stunt of a row's key; none where there is no such stunt.</summary>
    public static HeroStuntAttack? Of(int id) => (HeroStuntAttackType)(id - 1) switch
    {
        HeroStuntAttackType.HeroStuntAttack_05_Ice => new HeroStuntAttack_05_Ice(),
        _ => null,
    };
}

/// <summary>The keys of the stunt attacks, less one.</summary>
public enum HeroStuntAttackType
{
    HeroStuntAttack_01_ShenDiao,
    HeroStuntAttack_02_Operator,
    HeroStuntAttack_03_Money,
    HeroStuntAttack_04_Dog,
    HeroStuntAttack_05_Ice,
    HeroStuntAttack_06_SixPulse,
    HeroStuntAttack_07_Tornado,
    HeroStuntAttack_08_Dragon,
    HeroStuntAttack_09_DuGuJianPu,
    HeroStuntAttack_10_XiXingDaFa,
    HeroStuntAttack_11_DuGuJiuJian,
    HeroStuntAttack_12_TaiJiQuan,
}
