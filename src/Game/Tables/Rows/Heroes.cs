using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>One hero: skills, looks, and what its stars cost.</summary>
public sealed class HeroInfo : Row
{
    public const int MostStars = 5;

    /// <summary>How many heroes a line-up holds.</summary>
    public const int Places = 3;

    public int ID { get; init; }
    public string Name { get; init; }
    /// <summary>0 N, 1 R, 2 SR, 3 SSR.</summary>
    public int Rarity { get; init; }
    public int HeroGradeInfo_1 { get; init; }
    public ImmutableArray<int> JiBanIDs { get; init; }
    /// <summary>The stunt attack, a <see cref="SkillInfo"/>; 0: none.</summary>
    public int JueJiID { get; init; }
    /// <summary>The energy skill, a <see cref="Skill2Info"/>.</summary>
    public int SkillID { get; init; }
    /// <summary>The normal attack, a <see cref="Skill4Info"/>.</summary>
    public int PuGongID { get; init; }
    /// <summary>The passive skill, a <see cref="Skill3Info"/>.</summary>
    public int BeiDongID { get; init; }
    /// <summary>Stars at which each skill opens.</summary>
    public int JueJiLevel { get; init; }
    public int SkillLevel { get; init; }
    public int PuGongLevel { get; init; }
    public int BeiDongLevel { get; init; }
    /// <summary>Seconds between two attacks.</summary>
    public float AttackSpeed { get; init; }
    /// <summary>Energy that the energy skill needs.</summary>
    public float Skill_max { get; init; }
    /// <summary>Energy a second.</summary>
    public float Skill_e { get; init; }
    /// <summary>The figure in battle; with "_Show" the one on screens.</summary>
    public string PrefabName { get; init; }
    public string Icon { get; init; }
    public string ShopIcon { get; init; }
    public string ShopNameIcon { get; init; }
    public int LevelUp_use1 { get; init; } // unread
    public int LevelUp_use2 { get; init; } // unread
    public int LevelUp_use3 { get; init; } // unread
    public int LevelUp_use4 { get; init; } // unread
    public int LevelUp_use5 { get; init; } // unread
    /// <summary>Fragments instead of a hero who is owned already.</summary>
    public int Patch_get { get; init; }
    /// <summary>Fragments for the next star, by stars.</summary>
    public int Patch_use1 { get; init; }
    public int Patch_use2 { get; init; }
    public int Patch_use3 { get; init; }
    public int Patch_use4 { get; init; }
    public int Patch_use5 { get; init; }
    public float Attack_up { get; init; } // unread
    public ImmutableArray<int> Position { get; init; } // unread
    /// <summary>A <see cref="HeroAttackType"/>.</summary>
    public int AttackType { get; init; }
    public float AttackRange_min { get; init; }
    public float AttackRange_max { get; init; }
    /// <summary>Hundredths.</summary>
    public int MoveSpeed { get; init; }
    public int HeroBattleMagicID { get; init; }
    public int HeroStandbyMagicID { get; init; }
    /// <summary>The highest level of the inner powers.</summary>
    public int MagicMaxLevel { get; init; }
}

/// <summary>How a hero's values grow with its stars. Every cap must be above 0.</summary>
public sealed class HeroGradeInfo_1 : Row
{
    public int ID { get; init; }
    /// <summary>Attack.</summary>
    public float Attack_cz { get; init; }
    public float SkillSpeed { get; init; }
    public float GoldAcquire { get; init; }
    public float Prestige { get; init; }
    /// <summary>What a star adds, like the three below.</summary>
    public float Attack_cz_up { get; init; }
    /// <summary>Energy speed.</summary>
    public float Storage_up { get; init; }
    public float Gold_up { get; init; }
    public float Prestige_up { get; init; }
    public float Attack_Lv_up1 { get; init; } // unread
    public float Attack_Lv_up2 { get; init; } // unread
    public float Attack_Lv_up3 { get; init; } // unread
    public float Attack_Lv_up4 { get; init; } // unread
    public float Attack_Lv_up5 { get; init; } // unread
    /// <summary>Caps, also the full length of the bars on the star page.</summary>
    public float Attack_cz_max { get; init; }
    public float Storage_max { get; init; }
    public float Gold_max { get; init; }
    public float Prestige_max { get; init; }
    public float Attack_xz { get; init; } // unread
    public float Price_xz { get; init; }
    public float Crit { get; init; }
    public float CritDamage { get; init; }
    public float Critical_up { get; init; }
    public float Criticalhurt_up { get; init; }
    public float Critical_max { get; init; }
    public float Criticalhurt_max { get; init; }
    public float AttackSpeed { get; init; }
    public float AttackSpeed_up { get; init; }
    public float AttackSpeed_max { get; init; }
}

/// <summary>Price factors of a hero's stage.</summary>
public sealed class HeroGradeInfo_2 : Row
{
    /// <summary>The hero's stage.</summary>
    public int ID { get; init; }
    public int Stage { get; init; } // unread
    public int Stage_lv { get; init; } // unread
    public float Attack { get; init; } // unread
    public float Attack_up { get; init; } // unread
    public float Price_n { get; init; }
    public float Price_n2 { get; init; }
    public float Attack_xz { get; init; } // unread
}

/// <summary>What levels add to a hero: 1 attack, 2 critical chance, 3 energy speed.</summary>
public sealed class HeroLevelData : Row
{
    public int ID { get; init; }
    public int Attribute { get; init; } // unread
    /// <summary>What a step adds, as a fraction.</summary>
    public float AddNum { get; init; }
    /// <summary>Levels in a step.</summary>
    public int Interval { get; init; }
    /// <summary>Never more than this.</summary>
    public int MaxNum { get; init; }
}

/// <summary>Hero levels at which each kind of skill reaches its levels 2 to 5. One row, key 1.</summary>
public sealed class HeroLevelUnLock : Row
{
    public int ID { get; init; }
    /// <summary>Normal attack.</summary>
    public int PuGong1 { get; init; }
    public int PuGong2 { get; init; }
    public int PuGong3 { get; init; }
    public int PuGong4 { get; init; }
    /// <summary>Stunt attack.</summary>
    public int JueJi1 { get; init; }
    public int JueJi2 { get; init; }
    public int JueJi3 { get; init; }
    public int JueJi4 { get; init; }
    /// <summary>Energy skill.</summary>
    public int JiNeng1 { get; init; }
    public int JiNeng2 { get; init; }
    public int JiNeng3 { get; init; }
    public int JiNeng4 { get; init; }
    /// <summary>Passive skill.</summary>
    public int BeiDong1 { get; init; }
    public int BeiDong2 { get; init; }
    public int BeiDong3 { get; init; }
    public int BeiDong4 { get; init; }
}

/// <summary>The highest level of a hero by rarity and stars.</summary>
public sealed class HeroMaxLevel : Row
{
    public int ID { get; init; }
    public int Rarity { get; init; }
    public int StarLevel { get; init; }
    public int MaxLevel { get; init; }
}

/// <summary>Manuals needed to raise a hero's inner power from the level that is the key.</summary>
public sealed class HeroSkillUpInfo : Row
{
    public int ID { get; init; }
    public int Lv { get; init; } // unread
    /// <summary>Beginner's manuals.</summary>
    public int Lv_use1 { get; init; }
    /// <summary>Intermediate manuals.</summary>
    public int Lv_use2 { get; init; }
    /// <summary>Advanced manuals.</summary>
    public int Lv_use3 { get; init; }
}

/// <summary>One of a hero's two inner powers.</summary>
public abstract class InnerPowerRow : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    /// <summary>{0} to {2} are the three values.</summary>
    public string BattleDes { get; init; }
    /// <summary>At level 1.</summary>
    public string BattleValue1 { get; init; }
    public string BattleValue2 { get; init; }
    public string BattleValue3 { get; init; }
    /// <summary>What a level adds to each value.</summary>
    public string Parameter1_up1 { get; init; }
    public string Parameter1_up2 { get; init; }
    public string Parameter1_up3 { get; init; }
    public string Icon { get; init; }
}

/// <summary>An inner power that works while its hero waits.</summary>
public sealed class HeroStandbySkillInfo : InnerPowerRow
{
    /// <summary>An <see cref="InpowerAddTarget"/> for each value.</summary>
    public ImmutableArray<int> Target { get; init; }
    /// <summary>An <see cref="InpowerAddAttribute"/> for each value.</summary>
    public ImmutableArray<int> AttributeType { get; init; }
}

/// <summary>An inner power that works while its hero fights.</summary>
public sealed class HeroBattleSkillInfo : InnerPowerRow;

/// <summary>Hero experience books for a boss. The first row whose <see cref="MaxLevel"/> lies above the level counts.</summary>
public sealed class HeroExpBookOut : Row
{
    public int ID { get; init; }
    public int MaxLevel { get; init; }
    /// <summary>The fewest books.</summary>
    public int OutFloor { get; init; }
    /// <summary>One more than the most books.</summary>
    public int OutLimit { get; init; }
}

/// <summary>Close fighters and ranged ones.</summary>
public enum HeroAttackType
{
    Melee,
    Remote,
}

/// <summary>Whom a hero's inner power serves.</summary>
public enum InpowerAddTarget
{
    NoEffect,
    Soldier_All,
    Soldier_Melee,
    Soldier_Remote,
    GoldBuff,
}

/// <summary>What a hero's inner power raises.</summary>
public enum InpowerAddAttribute
{
    attack,
    critical,
    goldAcquire,
    damage,
    attackSpeed,
    hp,
}
