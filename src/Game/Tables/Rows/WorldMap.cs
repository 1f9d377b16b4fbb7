namespace Shanmen.Game;

/// <summary>One stage of the world map with its reward and its timed reward.</summary>
public sealed class WorldStage : Row
{
    public int Lv { get; init; }
    /// <summary>The battle level that must be passed.</summary>
    public int Stage { get; init; }
    /// <summary>A <see cref="rewordType"/>.</summary>
    public int Gift { get; init; }
    public int Gift_n { get; init; }
    /// <summary>0: the stage has none.</summary>
    public int TimeRewardType { get; init; }
    public int TimeRewardCount { get; init; }
    /// <summary>Minutes for the timed reward.</summary>
    public int LimitTme { get; init; }

    public bool HasTimeReward() => TimeRewardType != 0;

    public Goods ToGoods() => Reward(Gift, Gift_n);

    /// <summary>Timed rewards are numbered like the others, but from 1, and can be a hero draw too.</summary>
    public Goods ToTimedGoods()
    {
        const int HeroDraw = 9;
        return TimeRewardType == HeroDraw ? Goods.HeroDraw(GetHeroType.haojie) : Reward(TimeRewardType - 1, TimeRewardCount);
    }

    static Goods Reward(int type, int count) => (rewordType)type switch
    {
        rewordType.Gold => new(GoodsKind.GoldHours, 2),
        rewordType.Diamond => new(GoodsKind.Ingots, count),
        rewordType.TongBox => Goods.Boxes(BoxGetType.青铜宝箱),
        rewordType.YinBox => Goods.Boxes(BoxGetType.白银宝箱),
        rewordType.JinBox => Goods.Boxes(BoxGetType.黄金宝箱),
        rewordType.HeroTrick => new(GoodsKind.Technique, 1),
        rewordType.Horcrux => new(GoodsKind.WeaponFragments, count),
        rewordType.Armour => new(GoodsKind.ArmourFragments, count),
        _ => default,
    };
}

/// <summary>The reward of a world map stage.</summary>
public enum rewordType
{
    Gold,
    Diamond,
    TongBox,
    YinBox,
    JinBox,
    HeroTrick,
    /// <summary>Fragments of weapons.</summary>
    Horcrux,
    /// <summary>Fragments of head gear.</summary>
    Armour,
}
