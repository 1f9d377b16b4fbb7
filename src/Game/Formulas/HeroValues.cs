using System.Numerics;

namespace Shanmen.Game;

/// <summary>What a hero is worth at a level and with some stars. Bonuses are in percent.</summary>
public sealed class HeroInfoAllType
{
    public int level;
    public BigInteger attack;
    public float crit, critDamage;
    /// <summary>How fast energy gathers.</summary>
    public float skillSpeed;
    public float attackSpeed;
    public float goldAcquire;
    public float prestige;
    public BigInteger price, power;
    public List<HeroEquipSkillData> equipSkillList = []; // unused
}

/// <summary>What a piece of hero equipment adds, in percent.</summary>
public sealed class HeroEquipInfoAll
{
    public float attack, critical, criticalhurt, storage, gold, prestige;
    public HeroEquipSkillData? skillData;
}

/// <summary>The skill of a star of hero equipment.</summary>
public sealed class HeroEquipSkillData
{
    /// <summary>The row's <see cref="HeroEquipSkillInfo.BuffType"/>.</summary>
    public int id;
    public string parameter1 = "", parameter2 = "", parameter3 = "";
}

/// <summary>What the bonds give soldiers, in percent of their values without bonds.</summary>
public sealed class JibanBuffData
{
    public BigInteger attack = 100, hp = 100;
}

/// <summary>What the passive skills and normal attacks of all owned heroes add up to.</summary>
public sealed class HeroPuGongAndBeiDongBuffAll
{
    /// <summary>For close fighters, ranged ones and all soldiers.</summary>
    public SEBuffData JZDZBuff = new(), YCDZBuff = new(), AllBuff = new();
    /// <summary>The same in the arena.</summary>
    public SEBuffData JJCJZDZBuff = new(), JJCYCDZBuff = new(), JJCAllBuff = new();
    public float NeiLiHuiFu, EWaiTongQian, EWaiYuanQi;
    public float HeroAttackBuff;
}
