namespace Shanmen.Game.Battle;

/// <summary>What a hero does by himself when his bar is full.</summary>
public abstract class HeroSkill : Choreography
{
    protected override string[] ReadParameters() => StaticData.GetSkillAndJuejiParameter(hero.heroInfo.ID, ID, isJueJi: false, out _);

    protected override bool IsBusy { set => hero.isUseSkill = value; }

    /// <summary>Cuts it off, because the hero's stunt begins.</summary>
    public void BreakSkill() => Cut();

    /// <summary>The hero goes through the motions once more, unless he is at it.</summary>
    protected void Gesture() => hero.SwitchState(HeroAnimType.Skill);

    /// <summary>He stands still again, and repeats no gesture.</summary>
    protected void EndGesture()
    {
        hero.isLoopSkill = false;
        if (hero.state == HeroAnimType.Skill) hero.SwitchState(HeroAnimType.Standby);
    }

    /// <summary>The living soldiers of his row at this moment.</summary>
    protected List<Soldier> Row => SoldierManager.Instance.soldierList.FindAll(soldier => soldier.tier == hero.tier && !soldier.IsDie);

    /// <summary>The skill of a row's key; none where there is no such skill.</summary>
    public static HeroSkill? Of(int id) => (HeroSkillType)(id - 1) switch
    {
        HeroSkillType.HeroSkill_01_ShenDiao => new HeroSkill_01_ShenDiao(),
        HeroSkillType.HeroSkill_02_EasyLineSong => new HeroSkill_02_EasyLineSong(),
        HeroSkillType.HeroSkill_03_GoldPointing => new HeroSkill_03_GoldPointing(),
        HeroSkillType.HeroSkill_04_Blessing => new HeroSkill_04_Blessing(),
        HeroSkillType.HeroSkill_05_Claws => new HeroSkill_05_Claws(),
        HeroSkillType.HeroSkill_06_LingBoWeiBu => new HeroSkill_06_LingBoWeiBu(),
        HeroSkillType.HeroSkill_07_WoFoCiBei => new HeroSkill_07_WoFoCiBei(),
        HeroSkillType.HeroSkill_08_Meteorite => new HeroSkill_08_Meteorite(),
        HeroSkillType.HeroSkill_09_DuGuJianJue => new HeroSkill_09_DuGuJianJue(),
        HeroSkillType.HeroSkill_10_JiuShenLing => new HeroSkill_10_JiuShenLing(),
        HeroSkillType.HeroSkill_11_ChuMoJianZhen => new HeroSkill_11_ChuMoJianZhen(),
        HeroSkillType.HeroSkill_12_NingXinJingQi => new HeroSkill_12_NingXinJingQi(),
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
