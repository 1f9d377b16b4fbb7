using System.Numerics;

namespace Shanmen.Game;

/// <summary>What one kind of soldier is worth at a grade.</summary>
public sealed class SoldierGradeInfo
{
    public BigInteger attack, hp;
    /// <summary>Seconds for one soldier.</summary>
    public float productionTime, productionTime_Turbo;
    /// <summary>Gold for the next grade.</summary>
    public BigInteger price;
    /// <summary>Attack and hit points double with each.</summary>
    public int factory_Stage;
    public float damageMultiplier_Turbo; // unused
    /// <summary>Seconds between two attacks.</summary>
    public float attackSpeed;
    /// <summary>Chance, 0 to 1, and factor of a critical hit.</summary>
    public float critical, damage;
    public int defense;
    /// <summary>Battle power.</summary>
    public BigInteger battle;
    public float moveSpeed, courage, prestige;
    public float dodge, damageToBoss, goldGet; // unused
    /// <summary>Share of damage that is not felt.</summary>
    public float downHurt;
    /// <summary>The skill that its inner power gives.</summary>
    public SoldierSkillData? skillData;
    /// <summary>The skills that its gear gives.</summary>
    public List<SoldierSkillData> EqskillData = [];
}

/// <summary>A skill as a soldier takes it into battle.</summary>
public sealed class SoldierSkillData
{
    public int id;
    public string parameter1 = "", parameter2 = "", parameter3 = "";
}

/// <summary>Bonuses that inner-power skills give, in percent.</summary>
public sealed class SDInpowerBuff
{
    public BigInteger attack, hp;
    public float defense, critical, damage, dodge, damageToBoss, moveSpeed;
    public float prestige; // unused
    public SoldierSkillData? skillType;
}

/// <summary>The inner-power bonuses of all soldiers.</summary>
public sealed class SDInpowerBuffData
{
    /// <summary>By kind of soldier.</summary>
    public Dictionary<int, SDInpowerBuff> eachBuff = [];
    public SDInpowerBuff AllBuff = new();
    public float goldBuff;
}

/// <summary>A bundle of bonuses for soldiers, in percent.</summary>
public sealed class SEBuffData
{
    public BigInteger attack;
    public float critical, criticalDamage;
    /// <summary>Attack speed.</summary>
    public float XLSpeed;
    public float goldGet;
    public BigInteger hp;
    /// <summary>Share of damage that is not felt, not in percent.</summary>
    public float downHurt;
    public float moveSpeed, prestige;
    /// <summary>Skills that come with it.</summary>
    public List<SoldierSkillData> SESkillDate = [];
}

/// <summary>What the skills of soldier gear give.</summary>
public sealed class SESkillAllBuffData
{
    /// <summary>By kind of soldier.</summary>
    public Dictionary<int, SEBuffData> eachBuff = [];
    /// <summary>For close fighters, ranged ones and all soldiers.</summary>
    public SEBuffData JZDZBuff = new(), YCDZBuff = new(), AllBuff = new();
}
