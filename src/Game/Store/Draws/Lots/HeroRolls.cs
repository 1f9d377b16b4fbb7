using static Shanmen.Game.Rarities;

namespace Shanmen.Game.Store;

/// <summary>Decides which hero a lot brings.</summary>
public static class HeroRolls
{
    /// <summary>How often the best result of the better lot is the featured hero.</summary>
    public const int FeaturedPercent = 50;

    /// <summary>The row with the chances of a kind of lot.</summary>
    public static ShopList_Hero Row(GetHeroType type) => StaticData.GetInfo<ShopList_Hero>((int)type + 1)!;

    /// <summary>The rarity that a roll of 0 to 100 brings.</summary>
    public static int Rarity(ShopList_Hero row, int roll)
    {
        if (roll < row.Pr_1) return N;
        if (roll <= row.Pr_1 + row.Pr_2) return R;
        if (roll <= row.Pr_1 + row.Pr_2 + row.Pr_3) return SR;
        return roll <= row.Pr_1 + row.Pr_2 + row.Pr_3 + row.Pr_4 ? SSR : N;
    }

    /// <summary>One lot, counted towards the sure one. A lucky hit doesn't start that count over.</summary>
    public static int GetRandomEquip(GetHeroType type)
    {
        var player = GameData.PlayerInfo;
        var row = Row(type);
        var highest = Tools.ToInt(row.High);
        var rarity = Rarity(row, Luck.Roll());
        GameData.RecordGetHeroCount(type);
        if (player.GetHeroCount > row.Minimum)
        {
            rarity = highest;
            GameData.RecordGetHeroCount(type, bingo: true);
        }
        var isFeatured = rarity == highest && type == GetHeroType.yingxiong && App.Current.Random.Next(100) < FeaturedPercent;
        return isFeatured && player.LimitHero != 0 ? player.LimitHero : Pick(rarity);
    }

    /// <summary>Ten lots of the pavilion, counted towards the sure SSR.</summary>
    public static List<int> HeroTenGetRandom(bool isLimit)
    {
        var player = GameData.PlayerInfo;
        GameData.AddGetHeroTenCount(isNormal: true, isReset: false);
        var (srSlot, ssrSlot) = (Luck.SlotOfTen(), Luck.SlotOfTen());
        var heroes = new List<int>();
        for (var slot = 0; slot < Luck.Ten; slot++)
        {
            var rarity = Rarity(Row(GetHeroType.yingxiong), Luck.Roll());
            if (slot == srSlot) rarity = SR;
            if (slot == ssrSlot && player.NormalGetHeroTenCount > 1) rarity = SSR;
            if (rarity == SSR)
            {
                GameData.AddGetHeroTenCount(isNormal: true, isReset: true);
                GameData.ThisLimitGetSSRCountAdd();
            }
            var isFeatured = rarity == SSR && isLimit && Luck.IsFeatured(player.ThisLimitGetSSRCount);
            heroes.Add(isFeatured && player.LimitHero != 0 ? player.LimitHero : Pick(rarity));
        }
        return heroes;
    }

    /// <summary>Any hero of this rarity.</summary>
    public static int Pick(int rarity) => StaticData.Rows<HeroInfo>().Where(hero => hero.Rarity == rarity).ToList().PickAny().ID;
}
