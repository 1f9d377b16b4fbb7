namespace Shanmen.Game.Battle;

/// <summary>What a hero does when the player taps his place in the skill bar.</summary>
public abstract class HeroStuntAttack : Choreography
{
    protected override string[] ReadParameters() => StaticData.GetSkillAndJuejiParameter(hero.heroInfo.ID, ID, isJueJi: true, out _);

    protected override bool IsBusy { set => hero.isReadyStuntSkill = value; }

    /// <summary>Where damage numbers are out of its way while it plays.</summary>
    public virtual NumberRoom NumberRoom => NumberRoom.TopLine;

    /// <summary>The stunt of a row's key; none where there is no such stunt.</summary>
    public static HeroStuntAttack? Of(int id) => (HeroStuntAttackType)(id - 1) switch
    {
        HeroStuntAttackType.HeroStuntAttack_01_ShenDiao => new HeroStuntAttack_01_ShenDiao(),
        HeroStuntAttackType.HeroStuntAttack_02_Operator => new HeroStuntAttack_02_Operator(),
        HeroStuntAttackType.HeroStuntAttack_03_Money => new HeroStuntAttack_03_Money(),
        HeroStuntAttackType.HeroStuntAttack_04_Dog => new HeroStuntAttack_04_Dog(),
        HeroStuntAttackType.HeroStuntAttack_05_Ice => new HeroStuntAttack_05_Ice(),
        HeroStuntAttackType.HeroStuntAttack_06_SixPulse => new HeroStuntAttack_06_SixPulse(),
        HeroStuntAttackType.HeroStuntAttack_07_Tornado => new HeroStuntAttack_07_Tornado(),
        HeroStuntAttackType.HeroStuntAttack_08_Dragon => new HeroStuntAttack_08_Dragon(),
        HeroStuntAttackType.HeroStuntAttack_09_DuGuJianPu => new HeroStuntAttack_09_DuGuJianPu(),
        HeroStuntAttackType.HeroStuntAttack_10_XiXingDaFa => new HeroStuntAttack_10_XiXingDaFa(),
        HeroStuntAttackType.HeroStuntAttack_11_DuGuJiuJian => new HeroStuntAttack_11_DuGuJiuJian(),
        HeroStuntAttackType.HeroStuntAttack_12_TaiJiQuan => new HeroStuntAttack_12_TaiJiQuan(),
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
