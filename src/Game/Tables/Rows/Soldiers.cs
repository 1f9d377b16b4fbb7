using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>One kind of soldier: how it looks, moves and fights.</summary>
public sealed class OccupationInfo : Row
{
    public int SoldierID { get; init; }
    public string SoldierName { get; init; }
    public string ICON { get; init; }
    public string BannerICON { get; init; }
    /// <summary>A <see cref="SoldierAttackType"/>.</summary>
    public int AttackType { get; init; }
    public float AttackRange_min { get; init; }
    public float AttackRange_max { get; init; }
    /// <summary>The lanes that it may enter.</summary>
    public ImmutableArray<int> Position { get; init; }
    /// <summary>Seconds that it stays on the field.</summary>
    public float Hunger { get; init; }
    public int Courage { get; init; } // unread
    public float MoveSpeed_min { get; init; }
    public float MoveSpeed_max { get; init; }
    public string PrefabName { get; init; }
    /// <summary>Its figure in the workshop.</summary>
    public string PlantName { get; init; }
    public string Introduce { get; init; }
}

/// <summary>How the values of one kind of soldier grow with its grade.</summary>
public sealed class SoldierGradeInfoAll : Row
{
    public int SoldierID { get; init; }
    public string SoldierName { get; init; }
    /// <summary>Seconds for one soldier.</summary>
    public float ProductionTime { get; init; }
    /// <summary>Share cut with each stage.</summary>
    public float ProductionTime_up { get; init; }
    /// <summary>Never faster than this.</summary>
    public float ProductionTime_min { get; init; }
    /// <summary>Share cut while the line is sped up.</summary>
    public float ProductionTime_Turbo { get; init; }
    public float DpsUp { get; init; } // unread
    /// <summary>Seconds between two attacks.</summary>
    public float AttackSpeed { get; init; }
    /// <summary>Chance, 0 to 1.</summary>
    public float Critical { get; init; }
    /// <summary>Factor of a critical hit.</summary>
    public float Damage { get; init; }
    public int Defense { get; init; }
    public float Attack { get; init; }
    public float Attack_up { get; init; }
    public float Hp { get; init; }
    public float Hp_up { get; init; }
    public int Price { get; init; } // unread
    /// <summary>Price factor of opening the kind.</summary>
    public float Price_n { get; init; }
    /// <summary>Price factor of its grades.</summary>
    public float Price_n2 { get; init; }
}

/// <summary>An inner-power skill of one kind of soldier. Within a kind the row order is the skill's number, which saves rely on.</summary>
public sealed class SoldierSkillInfo : Row
{
    public int ID { get; init; }
    public int SoldierID { get; init; }
    public string SoldierName { get; init; }
    public string Name { get; init; }
    public string Icon { get; init; }
    /// <summary>A <see cref="SDInpowerAddTarget"/> for each parameter.</summary>
    public ImmutableArray<int> EffectTarget { get; init; }
    /// <summary>{0} to {2} are the parameters.</summary>
    public string Des { get; init; }
    /// <summary>The attribute that each parameter raises; from 100 on a skill of its own.</summary>
    public ImmutableArray<int> Intensify { get; init; }
    /// <summary>At level 1; "%" marks a percentage.</summary>
    public string Parameter1 { get; init; }
    public string Parameter2 { get; init; }
    public string Parameter3 { get; init; }
    /// <summary>What a level adds to each parameter.</summary>
    public string Parameter1_up1 { get; init; }
    public string Parameter1_up2 { get; init; }
    public string Parameter1_up3 { get; init; }
}

/// <summary>A stage of the soldiers' inner power, in order of the grades that open it.</summary>
public sealed class SkillBaseInfo : Row
{
    public int ID { get; init; }
    /// <summary>The soldier's grade.</summary>
    public int UnLockLevel { get; init; }
    /// <summary>How many of the kind's skills are at this stage's level.</summary>
    public int skillID { get; init; }
    /// <summary>The level of those skills; the others are one lower.</summary>
    public int InPower { get; init; }
    public int AttackRate { get; init; }
}

/// <summary>Explains one attribute of soldiers.</summary>
public sealed class SoliderPropertyTips : Row
{
    public int ID { get; init; }
    public string Title { get; init; }
    public string Icon { get; init; }
    public string Describe { get; init; }
}

/// <summary>Close fighters and ranged ones.</summary>
public enum SoldierAttackType
{
    Melee,
    Remote,
}

/// <summary>Whom a soldier's inner power serves.</summary>
public enum SDInpowerAddTarget
{
    NoEffect,
    Soldier_Self,
    Soldier_All,
    GoldBuff,
}
