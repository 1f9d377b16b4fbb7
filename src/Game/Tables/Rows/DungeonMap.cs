using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>A blessing that a dungeon run can take.</summary>
public sealed class EctypeBuff : Row
{
    public int ID { get; init; }
    public string BuffName { get; init; }
    /// <summary><see cref="EctypeSkillType"/>s; the first is the main one.</summary>
    public ImmutableArray<int> Type { get; init; }
    /// <summary>{0} to {2} are the parameters.</summary>
    public string BuffDescribe { get; init; }
    /// <summary>Number of the main type.</summary>
    public string Parameter1 { get; init; }
    /// <summary>Number of the other types.</summary>
    public string Parameter2 { get; init; }
    public string Parameter3 { get; init; }
    /// <summary>1: can be taken again and adds up.</summary>
    public int CanAdd { get; init; }
    /// <summary>The most that it can add up to.</summary>
    public float AddMaxNum { get; init; }
    /// <summary>Weight among the offers.</summary>
    public int GetRandom { get; init; }
    /// <summary>Not 0: may be the offer that a video gives.</summary>
    public int VideoGetRandom { get; init; }
    /// <summary>普通, 稀有 or 史诗.</summary>
    public string BuffQ { get; init; }
    public string TextColor { get; init; }
    public string BuffIcon { get; init; }
}

/// <summary>A hero won by finishing a difficulty.</summary>
public sealed class EctypeHeroReward : Row
{
    public int ID { get; init; }
    /// <summary>The difficulty + 1 that must be finished.</summary>
    public int Grade { get; init; }
    public int HeroID { get; init; }
    /// <summary>What the hero says.</summary>
    public string Speak { get; init; }
    public ImmutableArray<int> Reward { get; init; }
    public ImmutableArray<int> RewardNum { get; init; }
}

/// <summary>A strong point of the dungeon map.</summary>
public sealed class EctypeMap : Row
{
    public int ID { get; init; }
    public string PointName { get; init; }
    public string PointIcon { get; init; }
    /// <summary>Number of the scenery: 3 is fg_03.</summary>
    public int mapID { get; init; }
}

/// <summary>The map of one difficulty. The key is the <see cref="Game.EctypeLevel"/> + 1.</summary>
public sealed class EctypeMatchLevel : Row
{
    public int ID { get; init; }
    /// <summary>The difficulty's name.</summary>
    public string EctypeLevel { get; init; }
    /// <summary>Its points in order, as positions in <see cref="EctypeMap"/>.</summary>
    public ImmutableArray<int> IncludePoint { get; init; }
    /// <summary>The place on the map where it begins, from 1.</summary>
    public int OriMap { get; init; }
    /// <summary>Points that each chest asks for.</summary>
    public int RewardPoint1 { get; init; }
    public int RewardPoint2 { get; init; }
    public int RewardPoint3 { get; init; }
}

/// <summary>A reward for the number of strong points taken in a day.</summary>
public sealed class EctypePointNumReward : Row
{
    public int Grade { get; init; }
    /// <summary>Points that must be taken.</summary>
    public int Stage { get; init; }
    public int RewardType { get; init; }
    public int RewardNum { get; init; }

    public Goods ToGoods() => Rewards.OfDungeon(RewardType, RewardNum);
}

/// <summary>A reward pack: keys 1 to 6 are the difficulties' daily rewards, 7 and on their chests, three a difficulty.</summary>
public sealed class EctypeRewordInfo : GoodsRow
{
    [Key] public int ShopListID { get; init; }
    public string Name { get; init; } // unread
    /// <summary>The chest on the map.</summary>
    public string MapIcon { get; init; }

    public List<Goods> ToGoods() => Rewards.OfChest(this);
}

/// <summary>What a blessing raises. Names with "Super_" have a cap.</summary>
public enum EctypeSkillType
{
    None,
    Super_HP,
    Super_AttackSpeed,
    Super_AttackValue,
    Super_BaoJiLv,
    Super_BaoJiShangHai,
    NeiLiHuiFu,
    AttackValue,
    MoveSpeed,
    JinZhanJingTong,
    YuanZhanJingTong,
    XiaKeAttack,
    XiaKeAttackSpeed,
    TiLiShuaiJian,
    JianShang,
    DuLiJiNeng,
}

/// <summary>Blessings that do something of their own, by key.</summary>
public enum EctypeSkillID
{
    TiaoXi = 9,
    JinZhongZhao = 10,
    FuDiChouXin = 12,
    LianJi = 13,
    MengShi = 14,
    LingRuo = 15,
    ZhouXuan = 16,
    JingJi = 23,
    YongQi = 24,
    YingHunBuMie = 31,
}
