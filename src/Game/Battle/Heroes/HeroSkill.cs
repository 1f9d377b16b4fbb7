namespace Shanmen.Game;

/// <summary>What a hero does by himself when his bar is full.</summary>
public abstract class HeroSkill : Choreography
{
    protected override string[] ReadParameters() => StaticData.GetSkillAndJuejiParameter(hero.heroInfo.ID, ID, false, out _);

    public override void EndSkill()
    {
        hero.isUseSkill = false;
        base.EndSkill();
    }

    /// <summary>Cuts it off, because the hero's stunt begins.</summary>
    public void BreakSkill() => Cut();

    /// <summary>The hero goes through the motions once more, unless he is at it.</summary>
    protected void Gesture() => hero.SwitchState(HeroAnimType.Skill);

    /// <summary>The skill of a row's key; none where there is no such skill.</summary>
    public static HeroSkill? Of(int id) => (HeroSkillType)(id - 1) switch
    {
        HeroSkillType.HeroSkill_05_Claws => new HeroSkill_05_Claws(),
        _ => null,
    };
}

/// <summary>The keys of the energy skills, less one.</summary>
public enum HeroSkillType
{
    HeroSkill_01_ShenDiao,
    HeroSkill_02_EasyLineSong,
    HeroSkill_03_GoldPointing,
    HeroSkill_04_Blessing,
    HeroSkill_05_Claws,
    HeroSkill_06_LingBoWeiBu,
    HeroSkill_07_WoFoCiBei,
    HeroSkill_08_Meteorite,
    HeroSkill_09_DuGuJianJue,
    HeroSkill_10_JiuShenLing,
    HeroSkill_11_ChuMoJianZhen,
    HeroSkill_12_NingXinJingQi,
}
