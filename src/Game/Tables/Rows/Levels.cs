using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>One battle level: its scenery, the enemies of its waves, its boss and what a kill pays.</summary>
public sealed class LevelInfo : Row
{
    public int Level { get; init; }
    /// <summary>Number of the scenery: 3 is fg_03.</summary>
    public int mapID { get; init; }
    public int ID { get; init; } // unread
    /// <summary>The enemy of each wave before the boss.</summary>
    public ImmutableArray<int> MonsterID { get; init; }
    /// <summary>Grades of the enemies, wave by wave; later waves take the eighth.</summary>
    public int Monster_Lv1 { get; init; }
    public int Monster_Lv2 { get; init; }
    public int Monster_Lv3 { get; init; }
    public int Monster_Lv4 { get; init; }
    public int Monster_Lv5 { get; init; }
    public int Monster_Lv6 { get; init; }
    public int Monster_Lv7 { get; init; }
    public int Monster_Lv8 { get; init; }
    public int BossID { get; init; }
    public int Boss_Lv { get; init; }
    /// <summary>Seconds.</summary>
    public int Boss_Time { get; init; }
    /// <summary>Experience for a kill; a boss pays twice as much.</summary>
    public int M_Exp { get; init; }
    /// <summary>Factor of the gold for a kill.</summary>
    public float Monster_Gold_xz { get; init; }
    /// <summary>Further factor for the boss.</summary>
    public float Boss_Gold_xz { get; init; }
    public int Level_jd { get; init; } // unread
    /// <summary>Factor of every enemy's attack.</summary>
    public double monster_dps_xz { get; init; }
    /// <summary>Factor of every enemy's hit points.</summary>
    public double monster_hp_xz { get; init; }
    /// <summary>Further factor for the boss.</summary>
    public float Boss_dps_xz { get; init; }
    /// <summary>Further factor for the boss.</summary>
    public float Boss_hp_xz { get; init; }
    public float Boss_gf_1 { get; init; } // unread
    public float Boss_gf_2 { get; init; } // unread
    public float Boss_gf_3 { get; init; } // unread
    public float Boss_xk { get; init; } // unread
    public float Boss_ks { get; init; } // unread
}

/// <summary>One enemy or boss, fought in the levels and in the dungeons.</summary>
public sealed class EnemyInfo : Row
{
    public int MonsterID { get; init; }
    public string Name { get; init; }
    /// <summary>An <see cref="EnemyHitType"/>.</summary>
    public int AttackEffectType { get; init; }
    /// <summary>An <see cref="EnemyAttackScopeType"/>.</summary>
    public int Attack_Direction { get; init; }
    public float Range_min { get; init; } // unread
    public float Range_max { get; init; } // unread
    public int Direction { get; init; } // unread
    public string PrefabName { get; init; }
    public float AttackSpeed { get; init; }
    /// <summary>Attack at grade 1.</summary>
    public float Attack_j { get; init; }
    /// <summary>Attack that a grade adds.</summary>
    public float Attack_z { get; init; }
    /// <summary>Hit points at grade 1.</summary>
    public float Hp_j { get; init; }
    /// <summary>Hit points that a grade adds.</summary>
    public float Hp_z { get; init; }
    public float Exp_up { get; init; } // unread
    /// <summary>Icon in the pop-ups that announce a boss.</summary>
    public string MapIcon1 { get; init; }
    /// <summary>Portrait on the world map and in the battle.</summary>
    public string MapIcon2 { get; init; }
    /// <summary>Sound of its attack.</summary>
    public string MusicID { get; init; }
    /// <summary>Lines that a boss may say.</summary>
    public ImmutableArray<string> Dialogue { get; init; }
}

/// <summary>What a boss calls out when it gets away.</summary>
public sealed class BossEscape : Row
{
    public int ID { get; init; }
    public string Content { get; init; }
}

/// <summary>What an enemy's blow does to a soldier besides the damage.</summary>
public enum EnemyHitType
{
    Normal,
    Diaup,
    Repel,
    DiaupAndRepel,
}

/// <summary>Whom an enemy's blow reaches.</summary>
public enum EnemyAttackScopeType
{
    All,
    TwoSides,
    LeftOrRight,
}
