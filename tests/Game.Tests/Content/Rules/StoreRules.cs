using System.Collections.Immutable;

namespace Shanmen.Game.Tests;

/// <summary>
/// A box gives nothing better than the quality that it promises, opens as the kind that stands at its place,
/// and limited ones change their soldier.
/// </summary>
sealed class BoxesKeepTheirPromise : RowRule<ShopList_Box>
{
    static readonly string[] qualities = ["普通", "精良", "稀有", "传奇", "至宝"];

    /// <summary>Rewards elsewhere open the first three as bronze, silver and gold boxes.</summary>
    static readonly BoxGetType[] kinds =
    [
        BoxGetType.青铜宝箱, BoxGetType.白银宝箱, BoxGetType.黄金宝箱, BoxGetType.青铜宝箱, BoxGetType.白银宝箱, BoxGetType.黄金宝箱,
        BoxGetType.青铜限定宝箱, BoxGetType.白银限定宝箱, BoxGetType.黄金限定宝箱,
    ];

    protected override IEnumerable<string> Faults(ShopList_Box box, Tables tables)
    {
        int[] odds = [box.Pr_1, box.Pr_2, box.Pr_3, box.Pr_4];
        var best = Array.IndexOf(qualities, box.High);
        var sum = odds.Sum();
        if (best < 0 || !qualities.Contains(box.Low))
            yield return $"{box.Low} and {box.High} must be qualities: {string.Join(' ', qualities)}.";
        else if (sum > 100 || (sum < 100) != (best == 4) || odds.Skip(best + 1).Any(chance => chance > 0))
            yield return $"The odds must add up to 100 and end with {box.High}; 至宝 has what is left.";
        if (kinds.ElementAtOrDefault(box.ShopListID - 1) != (BoxGetType)box.GetType)
            yield return $"GetType must be {(int)kinds.ElementAtOrDefault(box.ShopListID - 1)}.";
        if ((box.BoyType != 0) != (box.ShopListID > 6)) yield return "Boxes 7 to 9 are the limited ones, and only they.";
        if ((box.VideoGetTime_Day + box.VideoGetTime_Hour + box.VideoGetTime_Minute > 0) != (box.ShopListID > 4))
            yield return "The bronze box has a number a day, all after it have a wait.";
    }
}

/// <summary>Hero draws give every rarity its odds and take turns in the store.</summary>
sealed class HeroDrawsAddUp : RowRule<ShopList_Hero>
{
    protected override IEnumerable<string> Faults(ShopList_Hero draw, Tables tables)
    {
        if (draw.Pr_1 + draw.Pr_2 + draw.Pr_3 + draw.Pr_4 != 100 || draw.High != "3")
            yield return "The odds must add up to 100, and the best is rarity 3.";
        if (draw.DurationTime <= 0 || draw.Minimum <= 0) yield return "DurationTime and Minimum must be above 0.";
        if (draw.ShopListID == 1 && draw.SpeedUpTime != 10) yield return "The page about the odds promises 10 minutes.";
    }
}

/// <summary>A ticket's name begins with its hours, which the game reads there.</summary>
sealed class TicketsNameTheirHours : RowRule<ShopList_Ticket>
{
    protected override IEnumerable<string> Faults(ShopList_Ticket ticket, Tables tables)
    {
        var hours = ticket.ShopListID switch { 1 => "2小时", 2 => "12小时", _ => "48小时" };
        if (!ticket.Name.StartsWith(hours, StringComparison.Ordinal)) yield return $"The name must begin with {hours}.";
        if (ticket.Cost_xz < 10) yield return "Cost_xz is about 100; nearly every gold reward hangs on it.";
        if (ticket.VideoGetCount > 0 != (ticket.ShopListID == 1)) yield return "Only the first ticket is free for a video.";
    }
}

/// <summary>Packs of ingots cost and pay what the purchase grants.</summary>
sealed class IngotPacksPayWhatTheySay : RowRule<ShopList_Yuanbao>
{
    static readonly (int Pay, int Count, int Cost)[] packs =
    [
        (0, 20, 0), (101, 500, 28), (102, 1200, 68), (103, 2500, 128), (104, 6500, 328), (105, 14000, 648),
    ];

    protected override IEnumerable<string> Faults(ShopList_Yuanbao pack, Tables tables)
    {
        var granted = packs.ElementAtOrDefault(pack.ShopListID - 1);
        if ((pack.PayID, pack.GetCount, pack.Cost) != granted)
            yield return $"Pay id {granted.Pay} grants {granted.Count} for {granted.Cost} yuan.";
    }
}

/// <summary>
/// A good of the daily store is free or has a price, never a video and a price; those that are drawn show what was drawn.
/// </summary>
sealed class DailyGoodsAreSound : RowRule<ShopList_XiaKeStore>
{
    protected override IEnumerable<string> Faults(ShopList_XiaKeStore good, Tables tables)
    {
        var picture = good.ShopListID switch { 2 or 15 or 16 => 1, 7 or 8 or 9 => 2, 10 or 11 or 12 => 3, _ => 0 };
        if (good.ShopListID is < 1 or > 19 or 5 or 18) yield return "Nothing is given for this key.";
        if (good.IconNeedChange != picture) yield return $"IconNeedChange must be {picture}.";
        if (good.VedioGet == 0 && good.Cost > 0) yield return "Who watches a video doesn't pay.";
        if (good.GetCount <= 0) yield return "GetCount must be above 0.";
        if (good.ShopListID == 1 && good.Name != "铜钱") yield return "Gold is counted in hours, which the game knows by the name 铜钱.";
    }
}

/// <summary>Each slot of the daily store has goods, and a weight for each.</summary>
sealed class DailySlotsHaveGoods : RowRule<ShopList_XiaKeStorePos>
{
    protected override IEnumerable<string> Faults(ShopList_XiaKeStorePos slot, Tables tables)
    {
        if (slot.Goods.IsEmpty || slot.Goods.Any(good => tables.Find<ShopList_XiaKeStore>(good) == null))
            yield return "Its goods must exist.";
        if (slot.RandomNum.Length != slot.Goods.Length || slot.RandomNum.Any(weight => weight <= 0))
            yield return "Each good needs a weight above 0.";
    }
}

/// <summary>Columns of goods that run side by side, as packs and chests have them.</summary>
sealed record SideBySide(ImmutableArray<string> Names, ImmutableArray<int> Counts, ImmutableArray<string> Icons,
    ImmutableArray<int> Atlases, ImmutableArray<int> Types, ImmutableArray<int> Parameters, ImmutableArray<string> Frames)
{
    /// <summary>What a gift pack or a chest lists. Both number weapons, head gear, heroes and stones the same way.</summary>
    public IEnumerable<string> Faults(Tables tables, int highestType, bool forHero = false)
    {
        int[] lengths = [Names.Length, Counts.Length, Icons.Length, Atlases.Length, Types.Length, Parameters.Length, Frames.Length];
        if (lengths.Distinct().Count() > 1 || Names.Length is 0 or > 3)
        {
            yield return "The columns of goods must be equally long, one to three goods.";
            yield break;
        }
        for (var i = 0; i < Names.Length; i++)
        {
            if (Counts[i] <= 0 || Types[i] is < 1 or 8 || Types[i] > highestType) yield return $"Of {Names[i]} nothing is given.";
            var exists = Types[i] switch
            {
                3 => tables.Find<SoldierArms>(Parameters[i]) != null,
                4 => tables.Find<SoldierHelmet>(Parameters[i]) != null,
                5 => forHero && Parameters[i] == 0 || tables.Find<HeroInfo>(Parameters[i]) != null,
                10 => tables.Find<Mineral>(Parameters[i]) != null,
                _ => true,
            };
            if (!exists) yield return $"There is no {Names[i]} {Parameters[i]}.";
        }
    }
}

/// <summary>A gift pack lists its goods, or takes them from contents made for its owner; the payment finds it by its number.</summary>
sealed class GiftPacksHoldGoods : RowRule<ShopList_Libao>
{
    protected override IEnumerable<string> Faults(ShopList_Libao pack, Tables tables)
    {
        if (pack.LiBaoType == 1)
        {
            if (pack.RefreshBodyType == 0 || pack.RefreshTime <= 0)
                yield return "A pack that changes needs someone to change for, and a time.";
            if (tables.Rows<ShopLibaoGoods>().All(contents => contents.LiBao != pack.ShopListID)) yield return "It has no contents.";
        }
        else
            foreach (var fault in new SideBySide(pack.GoodsName, pack.GoodsCount, pack.GoodsIcon, pack.GoodsAtlas, pack.GoodsType,
                pack.GoodsParamater, pack.GoodsBgIcon).Faults(tables, 13))
                yield return fault;
        if (pack.PayID != 10000 + pack.ShopListID) yield return $"PayID must be {10000 + pack.ShopListID}.";
        if (pack.UnlockType is < 0 or > 9 || !int.TryParse(pack.UnlockParamater, out _)) yield return "It can never be unlocked.";
        if (pack.Name.Contains("{0}", StringComparison.Ordinal) && pack.RefreshBodyType is not (1 or 2))
            yield return "Only packs for a hero or a soldier put his name into theirs.";
    }
}

/// <summary>The contents of a changing pack are whole, and belong to one.</summary>
sealed class PackContentsAreWhole : RowRule<ShopLibaoGoods>
{
    protected override IEnumerable<string> Faults(ShopLibaoGoods contents, Tables tables)
    {
        var pack = tables.Find<ShopList_Libao>(contents.LiBao);
        if (pack is not { LiBaoType: 1 }) yield return $"Pack {contents.LiBao} doesn't change.";
        if (contents.ConditionType.Length != contents.ConditionNum.Length) yield return "Each condition needs its number.";
        var goods = new SideBySide(contents.GoodsName, contents.GoodsCount, contents.GoodsIcon, contents.GoodsAtlas, contents.GoodsType,
            contents.GoodsParamater, contents.GoodsBgIcon);
        foreach (var fault in goods.Faults(tables, 13, pack?.RefreshBodyType == 1)) yield return fault;
        if (goods.Icons.Contains("x") && pack?.IsShowRole != true) yield return "The icon x becomes a hero only in a pack that shows him.";
    }
}

/// <summary>
/// The packs that the game pushes exist, and the changing ones fit whomever they may be for.
/// A soldier's contents never come twice in a row, so he needs two.
/// </summary>
sealed class PacksFitEverybody : SheetRule<ShopList_Libao>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<ShopList_Libao> packs, Tables tables)
    {
        foreach (var key in (int[])[1, 2, 3, 10])
            if (tables.Find<ShopList_Libao>(key) == null)
                yield return Wrong(packs, $"The game offers pack {key} by itself, but there is none.");
        if (tables.Find<ShopList_Libao>(10) is { } free && (free.CostType, free.Cost) != (0, 0))
            yield return Wrong(free, "Pack 10 is the free one.");

        foreach (var pack in packs.Where(pack => pack.LiBaoType == 1))
        {
            bool Fits(ShopLibaoGoods contents, int rarity, int stars, int body) => contents.LiBao == pack.ShopListID
                && contents.ConditionType.Zip(contents.ConditionNum).All(condition => (LiBaoConditionType)condition.First switch
            {
                LiBaoConditionType.HeroQuality => condition.Second == rarity,
                LiBaoConditionType.HeroStar => condition.Second == stars,
                _ => condition.Second == body,
            });
            int Contents(int rarity, int stars, int body) =>
                tables.Rows<ShopLibaoGoods>().Count(contents => Fits(contents, rarity, stars, body));

            var missing = (LiBaoRefreshBodyType)pack.RefreshBodyType switch
            {
                LiBaoRefreshBodyType.Hero => from rarity in Enumerable.Range(0, 4)
                                             from stars in Enumerable.Range(1, 4)
                                             where Contents(rarity, stars, 0) < 1
                                             select $"a hero of rarity {rarity} with {stars} stars",
                LiBaoRefreshBodyType.Soldier =>
                    from kind in Enumerable.Range(3, 6) where Contents(0, 0, kind) < 2 select $"soldiers of kind {kind}, who need two",
                LiBaoRefreshBodyType.Things =>
                    from treasure in tables.Rows<TreasureInfo>() where Contents(0, 0, treasure.ID) < 1 select treasure.Name,
                _ => [],
            };
            foreach (var whom in missing) yield return Wrong(pack, $"It lacks contents for {whom}.");
        }
    }
}

/// <summary>Five heroes at a time, so the featured one can only come with a multiple of five.</summary>
sealed class FiveHeroesComeTogether : RowRule<ShopXaiKeLiBao>
{
    protected override IEnumerable<string> Faults(ShopXaiKeLiBao offer, Tables tables)
    {
        if (offer.SSRCount <= 0 || offer.SSRCount % 5 != 0) yield return "SSRCount must be a multiple of 5.";
        if (offer.PayID != 20001 || offer.Day <= 0) yield return "PayID must be 20001, and Day above 0.";
    }
}

/// <summary>Rewards for payments come in pairs that are shown and given. The first purchase of all reaches the first tier.</summary>
sealed class PaymentsAreRewarded : RowRule<ShouChongAwardInfo>
{
    protected override IEnumerable<string> Faults(ShouChongAwardInfo tier, Tables tables)
    {
        (ImmutableArray<int> Types, ImmutableArray<int> Counts)[] claims =
        [
            (tier.AwardTypes1, tier.AwardCounts1), (tier.AwardTypes2, tier.AwardCounts2), (tier.AwardTypes3, tier.AwardCounts3),
        ];
        for (var claim = 0; claim < claims.Length; claim++)
        {
            var (types, counts) = claims[claim];
            if (types.Length != 2 || counts.Length != 2) yield return $"Claim {claim + 1} must have two rewards.";
            else if (types.Zip(counts)
                .Any(award =>
                    award.First is < 0 or > 6 || award.Second <= 0 || award.First == (int)ShouChongAwardType.Gold && award.Second % 2 != 0))
                yield return $"In claim {claim + 1} something can't be given; gold comes in spans of two hours.";
            if (types.Contains((int)ShouChongAwardType.XiaoYaoHero) && (tier.ID, claim) != (1, 0))
                yield return "The hero himself comes only with the very first claim.";
        }
        if (tier.ID == 1 && (tier.Level > 1 || tier.PayCount > 6)) yield return "The smallest purchase must reach the first tier at once.";
        if (tables.Find<ShouChongAwardInfo>(tier.ID - 1) is { } before && (before.PayCount >= tier.PayCount || before.Level >= tier.Level))
            yield return "Each tier must ask for more than the one before.";
    }
}

/// <summary>What a sign-in day gives is decided by its name. The first day is a hero, shown by his figure.</summary>
sealed class SignInDaysGiveSomething : RowRule<Sign>
{
    static readonly string[] rewards = ["元宝", "侠客", "铜宝箱", "银宝箱", "金宝箱", "豪杰签", "英雄签"];

    protected override IEnumerable<string> Faults(Sign day, Tables tables)
    {
        if (!rewards.Contains(day.Name) || day.GetCount <= 0) yield return $"{day.Name} gives nothing.";
        if (day.SignID == 1 != (day.Name == "侠客")) yield return "The hero comes on the first day.";
        if (day.SignID == 1 && tables.Find<HeroInfo>(1)?.PrefabName != day.icon)
            yield return "The first day's icon must be the figure of hero 1.";
    }
}

/// <summary>The boxes of the dungeon store open by their names.</summary>
sealed class DungeonStoreBoxesOpen : RowRule<ShopBox>
{
    static readonly string[] boxes = ["青铜装备箱", "白银装备箱", "黄金装备箱"];

    protected override IEnumerable<string> Faults(ShopBox box, Tables tables)
    {
        if (boxes.ElementAtOrDefault(box.ID - 1) != box.GoodsName) yield return $"Its name must be {boxes.ElementAtOrDefault(box.ID - 1)}.";
        if (box.Cost <= 0) yield return "It must cost something.";
    }
}
