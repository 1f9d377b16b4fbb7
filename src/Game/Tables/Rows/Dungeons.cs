using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>A difficulty in the list where a run is chosen. The key is the <see cref="EctypeLevel"/> + 1.</summary>
public sealed class EctypeGradeInfo : Row
{
    public int ID { get; init; }
    public string Diff { get; init; }
    /// <summary>The levels that it suits.</summary>
    public int FloorLevel { get; init; }
    public int UpperLevel { get; init; }
    /// <summary>Keys of <see cref="EctypeGradeReward"/>.</summary>
    public ImmutableArray<int> Reward { get; init; }
    public ImmutableArray<int> RewardNum { get; init; }
    /// <summary>What a finished run pays besides.</summary>
    public int ExtraReward { get; init; }
    public int ExtraNum { get; init; }
}

/// <summary>Name and picture of a kind of dungeon reward.</summary>
public sealed class EctypeGradeReward : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public string Icon { get; init; }
    /// <summary>Name of the icon's atlas.</summary>
    public string Atlas { get; init; }

    public static int KeyOf(EctypeGoodsType type) =>
        type >= EctypeGoodsType.TLDDebris ? type - EctypeGoodsType.TLDDebris + 6 : type - EctypeGoodsType.XiaKeLing + 2;
}

/// <summary>A fortune that holds for a run. The key is its <see cref="BlessType"/>.</summary>
public sealed class TurbulentBlessInfo : Row
{
    public int ID { get; init; }
    public string Des { get; init; }
    /// <summary>How many more of each good fall.</summary>
    public int Value { get; init; }
}

/// <summary>
/// One strong point of a difficulty: its enemies and what falls there. Made by itself it is the point that does not exist.
/// </summary>
public class TurbulentInfo : Row
{
    public int Level { get; init; }
    public int mapID { get; init; } // unread
    /// <summary>The enemy of each wave before the boss.</summary>
    public ImmutableArray<int> MonsterID { get; init; } = [];
    public int Monster_Lv1 { get; init; }
    public int Monster_Lv2 { get; init; }
    public int Monster_Lv3 { get; init; }
    public int Monster_Lv4 { get; init; }
    public int BossID { get; init; }
    public int Boss_Lv { get; init; }
    /// <summary>Seconds for each wave.</summary>
    public int Boss_Time { get; init; }
    public int Level_jd { get; init; } // unread
    /// <summary>Factor of every enemy's attack.</summary>
    public double monster_dps_xz { get; init; }
    /// <summary>Factor of every enemy's hit points.</summary>
    public double monster_hp_xz { get; init; }
    /// <summary>Further factors for the boss.</summary>
    public float Boss_dps_xz { get; init; }
    public float Boss_hp_xz { get; init; }
    /// <summary>What may fall when the point is won, <see cref="EctypeGoodsType"/>s.</summary>
    public int MS_ID1 { get; init; }
    public int MS_ID2 { get; init; }
    public int MS_ID3 { get; init; }
    public string MS_icon1 { get; init; }
    public string MS_icon2 { get; init; }
    public string MS_icon3 { get; init; }
    public int Drop1_quantity { get; init; }
    public int Drop2_quantity { get; init; }
    public int Drop3_quantity { get; init; }
    /// <summary>Chances, 0 to 1.</summary>
    public float Drop1_probability { get; init; }
    public float Drop2_probability { get; init; }
    public float Drop3_probability { get; init; }
    /// <summary>The same for a point that is lost.</summary>
    public int MS_ID1_F { get; init; }
    public int MS_ID2_F { get; init; }
    public int MS_ID3_F { get; init; }
    public string MS_icon1_F { get; init; }
    public string MS_icon2_F { get; init; }
    public string MS_icon3_F { get; init; }
    public int Drop1_quantity_F { get; init; }
    public int Drop2_quantity_F { get; init; }
    public int Drop3_quantity_F { get; init; }
    public float Drop1_probability_F { get; init; }
    public float Drop2_probability_F { get; init; }
    public float Drop3_probability_F { get; init; }

    /// <summary>The three things that may fall when the point is won, or lost.</summary>
    public (EctypeGoodsType Kind, string Icon, int Count, float Chance)[] Drops(bool isWon) => isWon ?
    [
        ((EctypeGoodsType)MS_ID1, MS_icon1, Drop1_quantity, Drop1_probability),
        ((EctypeGoodsType)MS_ID2, MS_icon2, Drop2_quantity, Drop2_probability),
        ((EctypeGoodsType)MS_ID3, MS_icon3, Drop3_quantity, Drop3_probability),
    ] :
    [
        ((EctypeGoodsType)MS_ID1_F, MS_icon1_F, Drop1_quantity_F, Drop1_probability_F),
        ((EctypeGoodsType)MS_ID2_F, MS_icon2_F, Drop2_quantity_F, Drop2_probability_F),
        ((EctypeGoodsType)MS_ID3_F, MS_icon3_F, Drop3_quantity_F, Drop3_probability_F),
    ];
}

/// <summary>The points of the easy difficulty.</summary>
public sealed class TurbulentInfo1 : TurbulentInfo;

/// <summary>The points of the normal difficulty.</summary>
public sealed class TurbulentInfo2 : TurbulentInfo;

/// <summary>The points of the elite difficulty.</summary>
public sealed class TurbulentInfo3 : TurbulentInfo;

/// <summary>The points of the first master difficulty.</summary>
public sealed class TurbulentInfo4 : TurbulentInfo;

/// <summary>The points of the second master difficulty.</summary>
public sealed class TurbulentInfo5 : TurbulentInfo;

/// <summary>The points of the third master difficulty.</summary>
public sealed class TurbulentInfo6 : TurbulentInfo;
