using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>
/// What goods are worth to the running record: the days that the average player takes to gather as much. What he has too much of
/// already is worth nothing.
/// </summary>
sealed class Worth
{
    readonly double goldASecond;
    readonly Dictionary<Means, double> aDay;
    /// <summary>Of a piece that comes out of a box, by its quality.</summary>
    readonly double[] rolledPiece;

    /// <param name="before">What he had gathered some days ago, after so many seconds of play.</param>
    public Worth(AveragePlayer player, double goldASecond, Dictionary<Means, double> before, double played)
    {
        this.goldASecond = goldASecond;
        var now = Gathered.Now(player);
        var days = (player.Calendar.Played - played) / Calendar.PlayedADay;
        aDay = now.ToDictionary(static all => all.Key, all => (all.Value - before[all.Key]) / days);
        aDay[Means.Gold] = Calendar.PlayedADay;
        // Most of it comes when a season ends.
        aDay[Means.Prestige] = now[Means.Prestige] / player.Calendar.Played * Calendar.PlayedADay;
        rolledPiece = [.. Enumerable.Range(0, Qualities.Highest + 1).Select(OfRolledPiece)];
    }

    static PlayerInfo Record => GameData.PlayerInfo;

    public double Days(IEnumerable<Goods> goods) => goods.Sum(Days);

    public double Days(Goods goods)
    {
        var (means, amount) = Measure(goods.Kind, (double)goods.Count, goods.Parameter);
        return amount == 0 ? 0 : amount / aDay[means];
    }

    (Means Means, double Amount) Measure(GoodsKind kind, double count, int parameter) => kind switch
    {
        GoodsKind.Ingots => (Means.Ingots, count),
        GoodsKind.GoldHours => (Means.Gold, (double)Goods.GetGold(2) / 2 * count / goldASecond),
        GoodsKind.Weapon or GoodsKind.HeadGear => (Means.Gear, OfPiece(GearPiece.OfRow(parameter, isArms: kind == GoodsKind.Weapon))),
        GoodsKind.WeaponFragments or GoodsKind.ArmourFragments => (Means.Gear, count),
        GoodsKind.Box => (Means.Gear, count * OfBox(GearRolls.Row((BoxGetType)parameter))),
        GoodsKind.Hero => (Means.Heroes, OfHero(parameter)),
        GoodsKind.HeroFragments when parameter == 0 =>
            (Means.Heroes, Record.HeroListInfo.Keys.Select(hero => OfFragments(hero, count)).DefaultIfEmpty().Average()),
        GoodsKind.HeroFragments => (Means.Heroes, OfFragments(parameter, count)),
        GoodsKind.HeroDraw => (Means.Heroes, count * OfLot(HeroRolls.Row((GetHeroType)parameter))),
        GoodsKind.ExpBooks => (Means.Books, count),
        GoodsKind.ForgeStones => (Means.Stones, count * Smithy.OfOre),
        GoodsKind.StoneBatch => (Means.Stones, count * StaticData.GetInfo<Mineral>(parameter)!.Exp),
        GoodsKind.Prestige => (Means.Prestige, count),
        GoodsKind.DungeonGoods => (EctypeGoodsType)parameter switch
        {
            EctypeGoodsType.XiaKeLing => (Means.Treasures, count),
            >= EctypeGoodsType.TLDDebris and var fragments =>
                (Means.Treasures, count * Gathered.FragmentPrice(fragments - EctypeGoodsType.TLDDebris + 1)),
            _ => (Means.Skins, count),
        },
        // Video tickets and techniques, which do nothing.
        _ => default,
    };

    static double OfEachRoll(Func<int, double> worth) => Enumerable.Range(0, 101).Average(worth);

    double OfBox(ShopList_Box box) => OfEachRoll(roll => rolledPiece[GearRolls.Quality(box, roll)]);

    static double OfRolledPiece(int quality) =>
        (from kind in GearRolls.ArmedKinds()
         from isArms in (bool[])[true, false]
         from piece in GearPiece.AllRows(isArms)
         where piece.SoldierID == kind && piece.Quality == quality
         select OfPiece(piece)).DefaultIfEmpty().Average();

    /// <summary>A new star counts as the fragments that it costs.</summary>
    static double OfPiece(GearPiece piece)
    {
        var owned = piece.Owned?.quality ?? 0;
        return owned >= piece.Quality ? piece.Fragments : Gathered.Stars(piece, from: owned);
    }

    static double OfLot(ShopList_Hero lot) => OfEachRoll(roll =>
    {
        var rarity = HeroRolls.Rarity(lot, roll);
        return StaticData.Rows<HeroInfo>().Where(hero => hero.Rarity == rarity).Average(static hero => OfHero(hero.ID));
    });

    static double OfHero(int hero) => Record.HeroListInfo.ContainsKey(hero)
        ? OfFragments(hero, StaticData.GetInfo<HeroInfo>(hero)!.Patch_get)
        : Gathered.First * Gathered.Rareness(hero);

    /// <summary>Those beyond his last star are of no use.</summary>
    static double OfFragments(int hero, double count)
    {
        var stars = Record.HeroListInfo.TryGet(hero)?.starLevel ?? 1;
        var lacking = Gathered.StarPrices(hero).Skip(stars - 1).Sum() - Record.HeroUpStarDebris.TryGet(hero);
        return Math.Clamp(lacking, 0, count) * Gathered.Rareness(hero);
    }
}
