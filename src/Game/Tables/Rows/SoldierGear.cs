namespace Shanmen.Game;

/// <summary>The columns that weapons and head gear have in common.</summary>
public abstract class GearRow : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public int Quality { get; init; }
    public int Quality_x { get; init; } // unread
    /// <summary>Fragments instead of a piece that is owned already.</summary>
    public int Patch_get { get; init; }
    /// <summary>Fragments for the next quality.</summary>
    public int Patch_use { get; init; }
    /// <summary>Percent.</summary>
    public int Prestige { get; init; }
    public int Prestige_up { get; init; }
    /// <summary>Percent that a level adds: to a weapon's attack, to head gear's hit points.</summary>
    public int Attack_up { get; init; }
    public int SoldierID { get; init; }
    public string Icon { get; init; }
    /// <summary>A weapon's drawing on the figure.</summary>
    public string DBName { get; init; }
    public int Skill_js { get; init; } // unread
    /// <summary>The skill that this quality gives.</summary>
    public int BuffType { get; init; }
    /// <summary>Whom the skill serves, an <see cref="EquipAddTarget"/>.</summary>
    public int BuffObject { get; init; }
    public string Skill { get; init; }
    /// <summary>Parameters of the skill.</summary>
    public string Skill_1 { get; init; }
    public string Skill_2 { get; init; }
    public string Skill_3 { get; init; }
}

/// <summary>A soldier's weapon at one quality. Five rows in a row are one weapon, from quality 1 to 5.</summary>
public sealed class SoldierArms : GearRow
{
    /// <summary>Percent.</summary>
    public int Attack { get; init; }
    /// <summary>Seconds between two attacks.</summary>
    public float Speed { get; init; }
    /// <summary>Percent.</summary>
    public float Critical { get; init; }
    public float Speed_up { get; init; } // unread
    public float Critical_up { get; init; }
    /// <summary>Glow on the figure in the workshop.</summary>
    public string Effect { get; init; }
}

/// <summary>A soldier's head gear at one quality, in blocks of five like <see cref="SoldierArms"/>.</summary>
public sealed class SoldierHelmet : GearRow
{
    /// <summary>Percent.</summary>
    public int Hp { get; init; }
    public int Defense { get; init; }
    public int Courage { get; init; }
    public int Defense_up { get; init; } // unread
    public int Courage_up { get; init; } // unread
}

/// <summary>A soldier's skin at one quality, in blocks of five like <see cref="SoldierArms"/>.</summary>
public sealed class SoldierSkin : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public int Quality { get; init; }
    /// <summary>What the bonus raises, a <see cref="SkinBonus"/>.</summary>
    public int Addition { get; init; }
    /// <summary>The bonus as a fraction.</summary>
    public float Addition_n { get; init; }
    public int SoldierID { get; init; }
    public string BuffIcon { get; init; }
    public string Icon { get; init; } // unread
    /// <summary>Its drawing on the figure.</summary>
    public string DBName { get; init; }
    public string Effect { get; init; } // unread
}

/// <summary>One level of soldier gear.</summary>
public sealed class SoldierEquipLvInfo : Row
{
    public int ID { get; init; }
    public int Lv { get; init; }
    /// <summary>Experience to pass the level.</summary>
    public int LvExp { get; init; }
}

/// <summary>Whom the skill of a soldier's gear serves.</summary>
public enum EquipAddTarget
{
    Self,
    Soldier_Melee,
    Soldier_Remote,
    Soldier_All,
}

/// <summary>What a skin raises.</summary>
public enum SkinBonus
{
    Attack = 1,
    AttackSpeed = 3,
    Critical,
    CriticalDamage,
    Hp,
    Defense,
    Courage,
    ProductionTime = 11,
    Gold,
}
