namespace Shanmen.Game;

/// <summary>Numberings of rewards that several sheets share. The others stand with their rows.</summary>
public static class Rewards
{
    /// <summary>Daily tasks and achievements.</summary>
    public static Goods OfTask(int type, int count) => type switch
    {
        1 => new(GoodsKind.Ingots, count),
        2 => new(GoodsKind.WeaponFragments, count),
        3 => new(GoodsKind.ArmourFragments, count),
        _ => default,
    };

    public static Goods OfArena(int type, int count) => (ArenaAwardType)type switch
    {
        ArenaAwardType.Gold => WholeTwoHours(count),
        ArenaAwardType.Ingot => new(GoodsKind.Ingots, count),
        ArenaAwardType.CopperBox => Goods.Boxes(BoxGetType.青铜宝箱, count),
        ArenaAwardType.SilverBox => Goods.Boxes(BoxGetType.白银宝箱, count),
        ArenaAwardType.GoldenBox => Goods.Boxes(BoxGetType.黄金宝箱, count),
        ArenaAwardType.Stone => new(GoodsKind.ForgeStones, count),
        ArenaAwardType.Prestige => new(GoodsKind.Prestige, count),
        ArenaAwardType.ExpDan => new(GoodsKind.ExpBooks, count),
        _ => default,
    };

    /// <summary>The filled ones of an arena row's three slots.</summary>
    public static List<Goods> OfArena(params (int Type, int Count)[] slots) =>
        [.. slots.Select(slot => OfArena(slot.Type, slot.Count)).Where(goods => goods.Kind != GoodsKind.None)];

    /// <summary>The keys of <see cref="EctypeGradeReward"/>.</summary>
    public static Goods OfDungeon(int key, int count) => key switch
    {
        1 => new(GoodsKind.Ingots, count),
        >= 2 and <= 5 => Goods.Dungeon(EctypeGoodsType.XiaKeLing + key - 2, count),
        >= 6 and <= 11 => Goods.Dungeon(EctypeGoodsType.TLDDebris + key - 6, count),
        _ => default,
    };

    /// <summary>The goods of a gift pack. Fragments that name no hero are those of the pack's <paramref name="hero"/>.</summary>
    public static List<Goods> OfGiftPack(GoodsRow row, int hero) => OfPack(row, (type, count, parameter) => type switch
    {
        5 when parameter == 0 => new(GoodsKind.HeroFragments, count, hero),
        11 => new(GoodsKind.ExpBooks, count),
        12 => Goods.Dungeon(EctypeGoodsType.XiaKeLing, count),
        13 => Goods.Dungeon((EctypeGoodsType)parameter, count),
        _ => OfPack(type, count, parameter),
    });

    /// <summary>The goods of a dungeon's chest.</summary>
    public static List<Goods> OfChest(GoodsRow row) => OfPack(row, static (type, count, parameter) => type is >= 11 and <= 14
        ? Goods.Dungeon(EctypeGoodsType.XiaKeLing + type - 11, count)
        : OfPack(type, count, parameter));

    static List<Goods> OfPack(GoodsRow row, Func<int, int, int, Goods> numbered) =>
        [.. row.GoodsType.Select((type, i) => numbered(type, row.GoodsCount[i], row.GoodsParamater[i]))];

    /// <summary>What gift packs and the dungeon's chests number alike.</summary>
    static Goods OfPack(int type, int count, int parameter) => type switch
    {
        1 => new(GoodsKind.Ingots, count),
        2 => new(GoodsKind.GoldHours, count),
        3 => new(GoodsKind.Weapon, 1, parameter),
        4 => new(GoodsKind.HeadGear, 1, parameter),
        5 => new(GoodsKind.HeroFragments, count, parameter),
        6 => new(GoodsKind.WeaponFragments, count),
        7 => new(GoodsKind.ArmourFragments, count),
        9 => new(GoodsKind.VideoTickets, count),
        10 => new(GoodsKind.StoneBatch, count, parameter),
        _ => default,
    };

    /// <summary>Gold that is paid in blocks of two hours; an odd hour is dropped.</summary>
    public static Goods WholeTwoHours(int hours) => new(GoodsKind.GoldHours, hours / 2 * 2);
}
