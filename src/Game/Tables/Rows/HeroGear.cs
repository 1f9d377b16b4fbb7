using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>A piece of hero equipment.</summary>
public sealed class HeroEquipInfo : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public int EquipType { get; init; }
    /// <summary>The most stars that it can have.</summary>
    public int Star { get; init; }
    public ImmutableArray<int> Quality { get; init; } // unread
    /// <summary>At level 1, as a fraction, like the five below.</summary>
    public float Attack { get; init; }
    public float Critical { get; init; }
    public float Criticalhurt { get; init; }
    /// <summary>Energy speed.</summary>
    public float Storage { get; init; }
    public float Gold { get; init; }
    public float Prestige { get; init; }
    /// <summary>The highest level.</summary>
    public int lv { get; init; }
    /// <summary>What a level adds, like the five below.</summary>
    public float Attack_up { get; init; }
    public float Critical_up { get; init; }
    public float Criticalhurt_up { get; init; }
    public float Storage_up { get; init; }
    public float Gold_up { get; init; }
    public float Prestige_up { get; init; }
    public string Icon { get; init; }
    /// <summary>The <see cref="HeroEquipSkillInfo"/> of each star.</summary>
    public int Skill1 { get; init; }
    public int Skill2 { get; init; }
    public int Skill3 { get; init; }
    public int Skill4 { get; init; }
    public int Skill5 { get; init; }
    public int Stage_min { get; init; } // unread
    public int Stage_max { get; init; } // unread
    public int Patch_get { get; init; } // unread
    /// <summary>Fragments for each star.</summary>
    public int Patch_use1 { get; init; }
    public int Patch_use2 { get; init; }
    public int Patch_use3 { get; init; }
    public int Patch_use4 { get; init; }
    public int Patch_use5 { get; init; }
}

/// <summary>One level of hero equipment.</summary>
public sealed class HeroEquipLvInfo : Row
{
    public int ID { get; init; }
    public int Lv { get; init; }
    /// <summary>Experience to pass the level.</summary>
    public int LvExp { get; init; }
}

/// <summary>What a star of hero equipment adds.</summary>
public sealed class HeroEquipSkillInfo : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public int EquipType { get; init; }
    public int Quality { get; init; } // unread
    /// <summary>A <see cref="HeroEquipBuffType"/>, or a skill of its own above 6.</summary>
    public int BuffType { get; init; }
    public string Skill { get; init; } // unread
    public string Skill_1 { get; init; }
    public string Skill_2 { get; init; }
    public string Skill_3 { get; init; }
}

/// <summary>The plain bonuses of hero equipment.</summary>
public enum HeroEquipBuffType
{
    NoEffect,
    Attack,
    Critical,
    Criticalhurt,
    Storage,
    Gold,
    Prestige,
}
