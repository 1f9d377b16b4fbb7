using System.Numerics;

namespace Shanmen.Game;

/// <summary>A reward as the player sees it.</summary>
public sealed record StoreOneGoods(string icon, BigInteger count, string name, AtlasType atlasType)
{
    /// <summary>Its frame, 1 to 5.</summary>
    public int Quality { get; init; } = 1;
    /// <summary>Follows the count.</summary>
    public string Unit { get; init; } = "";
    /// <summary>What it stands for; after paying, what was really given.</summary>
    public Goods Goods { get; init; }
    /// <summary>After paying a hero, gear or a technique: what became of it.</summary>
    public Gain Gain { get; init; }

    public string Sprite => $"{atlasType}/{icon}";
    public string CountText => Tools.ToFormat(count) + Unit;
}

// How goods look.
public readonly partial record struct Goods
{
    /// <summary>Name, picture and frame, without paying. Gold by the hour shows its hours.</summary>
    public StoreOneGoods Line() => Kind switch
    {
        GoodsKind.Ingots => Shown("Yuanbao02", "元宝", 3),
        GoodsKind.Gold => Shown("Tongqian02", "铜钱", 1),
        GoodsKind.GoldHours => Shown("Tongqian02", "铜钱", 1) with { Unit = "小时" },
        GoodsKind.Weapon or GoodsKind.HeadGear => Shown(Piece),
        GoodsKind.WeaponFragments => Shown("Img_Weapon", "武器碎片", 2),
        GoodsKind.ArmourFragments => Shown("Img_Fangju", "防具碎片", 2),
        GoodsKind.Hero => Shown(StaticData.GetInfo<HeroInfo>(Parameter)!, ""),
        GoodsKind.HeroFragments when Parameter == 0 => Shown("hero-fragment", "侠客碎片", 3),
        GoodsKind.HeroFragments => Shown(StaticData.GetInfo<HeroInfo>(Parameter)!, "碎片"),
        GoodsKind.Technique when StaticData.GetInfo<SkillInfo>(Parameter) is { } row => Shown(row.Icon, row.Name, 4, AtlasType.HeroPanel),
        GoodsKind.Technique => Shown("Zhaoshi_Sel", "技能抽取", 4, AtlasType.HeroPanel),
        GoodsKind.Box => (BoxGetType)Parameter switch
        {
            BoxGetType.黄金宝箱 => Shown("Box03", "黄金装备箱", 4),
            BoxGetType.白银宝箱 => Shown("Box02", "白银装备箱", 3),
            _ => Shown("Box01", "青铜装备箱", 2),
        },
        GoodsKind.HeroDraw when (GetHeroType)Parameter == GetHeroType.yingxiong => Shown("Icon_Yingxiong", "英雄签", 4),
        GoodsKind.HeroDraw => Shown("Icon_Haojie", "豪杰签", 3),
        GoodsKind.VideoTickets => Shown("Icon_GYQ", "观影券", 2),
        GoodsKind.ForgeStones => Shown("ui_S" + ShownStoneLevel(), "强化石", 2, AtlasType.StonePanel),
        GoodsKind.StoneBatch =>
            Shown("ui_S" + Parameter, $"{Parameter}阶{StaticData.GetInfo<Mineral>(Parameter)!.Name}", 4, AtlasType.StonePanel),
        GoodsKind.ExpBooks => Shown("Img_Update_Icon", "侠客丹", 2),
        GoodsKind.Prestige => Shown("Icon_Lingpai", "声望", 3, AtlasType.ColiseumPanel),
        GoodsKind.DungeonGoods when StaticData.GetInfo<EctypeGradeReward>(EctypeGradeReward.KeyOf((EctypeGoodsType)Parameter)) is { } row =>
            Shown(row.Icon, row.Name, 3, Enum.Parse<AtlasType>(row.Atlas)),
        _ => Shown("", "", 1),
    };

    /// <summary>Tells before he pays that the player has this gear, and what it turns into; empty for all else.</summary>
    public string DuplicateText =>
        Kind is GoodsKind.Weapon or GoodsKind.HeadGear && Piece.IsDuplicate ? $"已有，炼成{Piece.Fragments}碎片" : "";

    /// <summary>The stone that stands for those of the stock: the luckier the forge, the better.</summary>
    public static int ShownStoneLevel()
    {
        var luck = Math.Max(0, Tools.ToInt(GameData.PlayerInfo.TrainBuff.buff_HYJJ));
        var level = 1 + (luck + 99) / 100;
        var highest = StaticData.Rows<Mineral>().Length;
        return level + 2 >= highest ? highest : level;
    }

    StoreOneGoods Shown(string icon, string name, int quality, AtlasType atlas = AtlasType.StorePanel) =>
        new(icon, Count, name, atlas) { Quality = quality, Goods = this };

    StoreOneGoods Shown(GearPiece piece) => Shown(piece.Row.Icon, piece.Name, piece.Quality, AtlasType.SoldierPanel_new);

    StoreOneGoods Shown(HeroInfo hero, string suffix) =>
        Shown(hero.Icon, hero.Name + suffix, Rarities.Quality(hero.Rarity), AtlasType.HeroPanel);
}
