using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>What a player gathers.</summary>
enum Means
{
    Ingots,
    /// <summary>Seconds of fighting.</summary>
    Gold,
    /// <summary>Fragments, of weapons or of armour.</summary>
    Gear,
    /// <summary>Fragments of a plain hero.</summary>
    Heroes,
    Books,
    /// <summary>Experience.</summary>
    Stones,
    Prestige,
    /// <summary>侠客令.</summary>
    Treasures,
    /// <summary>Scrolls, jade and sceptres.</summary>
    Skins,
}

/// <summary>All that the running record has ever gathered: what it holds, and what went into heroes, gear and so on.</summary>
static class Gathered
{
    /// <summary>What it is worth to have a hero or a piece of gear at all, in fragments.</summary>
    public const int First = 20;

    static PlayerInfo Record => GameData.PlayerInfo;

    /// <summary>Without gold, which is measured by the time that it takes.</summary>
    public static Dictionary<Means, double> Now(AveragePlayer player) => new()
    {
        [Means.Ingots] = GameData.Diamond + player.Spent.Values.Sum(),
        [Means.Gear] = GameData.GetHorcrux(isArms: true) + GameData.GetHorcrux(isArms: false)
            + GearPiece.AllOwned().Sum(static piece => Stars(piece, from: 0)),
        [Means.Heroes] = Record.HeroUpStarDebris.Sum(static held => held.Value * Rareness(held.Key))
            + Record.HeroListInfo.Values.Sum(Stars),
        [Means.Books] = Record.HeroUpLevelDebris
            + Record.HeroListInfo.Values.Sum(static hero => Enumerable.Range(1, hero.Grade - 1).Sum(GameData.UpLevelCost)),
        [Means.Stones] = Record.ForgeStoneCount * Smithy.OfOre + GearPiece.AllOwned().Sum(Experience),
        [Means.Prestige] = Record.ArenaInfo.rankPrestige + player.Arena.PrestigeSpent,
        [Means.Treasures] = GameData.GetEctypeGoodsCount(EctypeGoodsType.XiaKeLing)
            + TreasureCtro.TreasureData.TreasureInfo.Values.Sum(Tokens),
        [Means.Skins] = GameData.GetEctypeGoodsCount(EctypeGoodsType.JuanZhou)
            + GameData.GetEctypeGoodsCount(EctypeGoodsType.YuPei) + GameData.GetEctypeGoodsCount(EctypeGoodsType.RuYi)
            + StaticData.Rows<ShopSkin>().Sum(static skin => skin.GoodsQuality <= skin.OwnedQuality() ? skin.MS_quantity : 0),
    };

    /// <summary>What the stars of a piece cost beyond those that are there already, in fragments; 0 is a piece that isn't owned.</summary>
    public static int Stars(GearPiece piece, int from) => Enumerable.Range(from, piece.Quality - from)
        .Sum(stars => stars == 0 ? First : (piece with { Quality = stars }).StarPrice);

    static double Stars(HeroInfoItem hero) =>
        (First + StarPrices(hero.heroID).Take(hero.starLevel - 1).Sum()) * Rareness(hero.heroID);

    public static int[] StarPrices(int hero)
    {
        var row = StaticData.GetInfo<HeroInfo>(hero)!;
        return [row.Patch_use1, row.Patch_use2, row.Patch_use3, row.Patch_use4];
    }

    /// <summary>As the daily store prices their fragments.</summary>
    public static double Rareness(int hero) =>
        StaticData.GetInfo<HeroInfo>(hero)!.Rarity switch { Rarities.SSR => 5, Rarities.SR => 2.5, _ => 1 };

    static double Experience(GearPiece piece) =>
        StaticData.Rows<SoldierEquipLvInfo>().Take(piece.Level - 1).Sum(static level => level.LvExp);

    static double Tokens(TreasureItemData treasure)
    {
        var price = FragmentPrice(treasure.Id);
        var sum = treasure.Debirs * price;
        // The first level comes with the treasure.
        for (var level = 2; level <= treasure.Level; level++)
            if (StaticData.GetInfo<UpTreasureInfo>($"{treasure.Id}_{level}") is { } row) sum += row.XiaKeCost + row.TreaCost * price;
        return sum;
    }

    /// <summary>侠客令 for a fragment of the treasure.</summary>
    public static double FragmentPrice(int treasure) =>
        StaticData.Rows<TreasureStoreInfo>().Where(row => row.DebirsID == treasure).Average(static row => (double)row.Price / row.Num);
}
