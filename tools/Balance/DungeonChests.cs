namespace Shanmen.Game.Balance;

/// <summary>The chests of the dungeon: one a day for each difficulty that was ever finished, and three on the way through each.</summary>
static class DungeonChests
{
    const int Difficulties = 6, Chests = 3;

    static readonly Curve
        ingots = Curve.Growing((1, 10), (Difficulties, 60)),
        tokens = Curve.Growing((1, 20), (Difficulties, 200)),
        gearFragments = Curve.Growing((1, 10), (Difficulties, 80)),
        heroFragments = Curve.Growing((1, 5), (Difficulties, 20));

    /// <summary>Whose fragments lie in the last chest of a difficulty.</summary>
    static readonly (int Hero, string Name, string Icon)[] heroes =
    [
        (10, "柳逢春碎片", "hero-drunkard"), (7, "扫叶僧碎片", "hero-sweeper"), (1, "贺长空碎片", "hero-falconer"),
        (6, "江云起碎片", "hero-prince"), (5, "冷霜华碎片", "hero-frostblade"), (12, "玄一真人碎片", "hero-taoist"),
    ];

    public static IEnumerable<EctypeRewordInfo> Rows()
    {
        for (var difficulty = 1; difficulty <= Difficulties; difficulty++)
            yield return Chest(difficulty, "Box01", Good.Ingots(ingots.Whole(difficulty)), Good.Gold(2), Tokens(difficulty, 1));
        for (var difficulty = 1; difficulty <= Difficulties; difficulty++)
        {
            var key = Difficulties + (difficulty - 1) * Chests;
            var hero = heroes[difficulty - 1];
            var fragments = gearFragments.Whole(difficulty);
            yield return Chest(key + 1, "Box01", Tokens(difficulty, 2), Good.WeaponFragments(fragments));
            yield return Chest(key + 2, "Box02", Tokens(difficulty, 3), Good.HelmetFragments(fragments), Good.Gold(2));
            yield return Chest(key + 3, "Box03", Good.Ingots(PlayerLevels.Round(ingots[difficulty] * 5)),
                Good.HeroFragments(hero.Hero, hero.Name, hero.Icon, heroFragments.Whole(difficulty)), Good.Gold(12));
        }
    }

    static Good Tokens(int difficulty, int times) =>
        new("侠客令", PlayerLevels.Round(tokens[difficulty] * times), "Icon_Reward", Atlas.Dungeon, 11, Frame: "Equip_Purple");

    static EctypeRewordInfo Chest(int key, string picture, params Good[] goods) => new()
    {
        ShopListID = key,
        GoodsName = [.. goods.Select(good => good.Name)],
        GoodsCount = [.. goods.Select(good => good.Count)],
        GoodsIcon = [.. goods.Select(good => good.Icon)],
        GoodsAtlas = [.. goods.Select(good => (int)good.Atlas)],
        GoodsType = [.. goods.Select(good => good.Type)],
        GoodsParamater = [.. goods.Select(good => good.Parameter)],
        GoodsBgIcon = [.. goods.Select(good => good.Frame)],
        MapIcon = picture,
    };
}
