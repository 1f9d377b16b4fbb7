/*
 * Lists what the running player can buy or be given, each entry as goods with an optional price in
 * goods. All asks the player which places are open and joins their lists; a closed place adds
 * nothing. The lists read the tables and the current GameData record, so the player's record must
 * be the running one. All builds its whole result before it returns, and on the way the daily
 * store is rolled again many times. OffersReport then averages offers that share place, name and
 * being sold or not.
 */
using Shanmen.Game.Arena;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>Something that the player is offered, or rewarded with.</summary>
/// <param name="Price">None for what is free or costs yuan, which nobody is charged.</param>
sealed record Offer(string Place, string Name, IEnumerable<Goods> Content, Goods Price = default)
{
    /// <summary>The pavilion, whose prices stay as they are.</summary>
    public const string FixedPrices = "藏宝阁";

    /// <summary>So many rolls of the daily store show all of its goods.</summary>
    const int Rolls = 30;

    /// <summary>Stages of the map that are near enough to be looked at.</summary>
    const int LevelsAround = 20;

    static PlayerInfo Record => GameData.PlayerInfo;

    public Offer(string place, string name, Goods content, Goods price = default) : this(place, name, [content], price) { }

    /// <summary>
    /// OffersReport goes by this: a sold offer is measured against its price, any other against a
    /// hundredth of a day.
    /// </summary>
    public bool IsSold => Price.Kind != GoodsKind.None;

    /// <summary>All that the running record can come by at its level.</summary>
    public static IEnumerable<Offer> All(AveragePlayer player) =>
    [
        .. Tasks(),
        .. player.Has(FunctionType.SignIn) ? SignIn() : [],
        .. player.Has(FunctionType.Map) ? Stages() : [],
        .. player.Has(FunctionType.Task) ? Board() : [],
        .. player.Has(FunctionType.Shop) ? Store().Concat(Gifts()) : [],
        .. player.Has(FunctionType.Treasure) ? Pavilion() : [],
        .. player.Has(FunctionType.Risk) ? Dungeons() : [],
        .. player.Arena.Stage > 0 ? Arena(player.Arena.Stage) : [],
    ];

    static IEnumerable<Offer> Tasks()
    {
        var early = StaticData.Rows<MainTaskEarly>().Where(static task => task.MainTaskID >= Record.NowMissionIndex);
        // Early tasks still ahead come first and push as many off the end of the main list, so the
        // total stays that of MainTask. With 5 early ones left and 40 main tasks, it is 5 and the
        // first 35.
        return early.Concat<MainTaskRow>(StaticData.Rows<MainTask>()).Take(StaticData.Rows<MainTask>().Length)
            .Select(static task => new Offer("主线", task.MainTaskTypes, task.ToGoods()));
    }

    static IEnumerable<Offer> SignIn() => StaticData.Rows<Sign>().Select(static day => new Offer("签到", day.Name, day.ToGoods()));

    static IEnumerable<Offer> Stages()
    {
        // Counts both ways: at MaxLevel 100 these are stages 80 to 120, passed ones included.
        foreach (var stage in StaticData.Rows<WorldStage>().Where(static stage => Math.Abs(stage.Stage - Record.MaxLevel) <= LevelsAround))
        {
            yield return new("地图", $"{stage.Stage}关", stage.ToGoods());
            // The timed reward gets a name of its own, or the report would average it with the
            // plain one.
            if (stage.HasTimeReward()) yield return new("地图", $"{stage.Stage}关限时", stage.ToTimedGoods());
        }
    }

    static IEnumerable<Offer> Board()
    {
        foreach (var task in StaticData.Rows<Task>()) yield return new("悬赏", task.TaskText, task.ToGoods());
        foreach (var ladder in Achievement.All.Where(static ladder => !ladder.IsFinished))
            yield return new("成就", ladder.Row.AchievementsText, ladder.Row.ToGoods());
    }

    static IEnumerable<Offer> Store()
    {
        // The same good turns up in many rolls, each time as another offer; the report averages
        // them by name. Each roll must come before its goods are read, and the last one stays in
        // the store.
        for (var roll = 0; roll < Rolls; roll++)
        {
            DailyStore.RollAgain();
            foreach (var good in DailyStore.Goods.Where(static good => good.Goods.IsOfUse))
                yield return new("每日商店", good.Row.Name, good.Goods, Ingots(good.Row.Cost));
        }
        // A bronze box gets price 0, which Ingots turns into no price, so it counts as a reward.
        foreach (var box in BoxOffer.All)
            yield return new("装备箱", box.Row.Name, Goods.Boxes(box.Type), Ingots(box.IsBronze ? 0 : box.Row.CostCount));
        foreach (var lot in (GetHeroType[])[GetHeroType.haojie, GetHeroType.yingxiong])
            yield return new("抽签", HeroRolls.Row(lot).Name, Goods.HeroDraw(lot), Ingots(HeroRolls.Row(lot).CostCount));
        foreach (var ticket in StaticData.Rows<ShopList_Ticket>())
            yield return new("铜钱串", ticket.Name, new Goods(GoodsKind.GoldHours, ticket.GetCount), Ingots(ticket.CostCount));
        foreach (var pack in GiftPack.SwichLibaoLockOrNo())
        {
            // Packs without goods data are passed over. One for money is listed without a price
            // and so measured as a reward.
            if (pack.GetLiBaoGoodsData() is not { } held) continue;
            var content = held.Items.Select(static item => item.Goods);
            yield return new("礼包", pack.Row.Name, content, Ingots(held.IsForMoney ? 0 : held.Cost));
        }
    }

    static IEnumerable<Offer> Gifts()
    {
        foreach (var box in SupplyBox.All)
        {
            Goods ingots = new(GoodsKind.Ingots, box.Ingots), gold = new(GoodsKind.GoldHours, box.GoldHours);
            yield return new("补给", box.Name, [ingots, gold, new(GoodsKind.ForgeStones, box.Stones)]);
        }
        yield return new("月卡", "每日", MonthCard.DailyReward);
        // Only tiers that the record's level has reached count. Each has three claims, numbered
        // from 0 for ToGoods and from 1 in the name.
        foreach (var tier in StaticData.Rows<ShouChongAwardInfo>().Where(static tier => tier.Level <= Record.MaxLevel))
            for (var claim = 0; claim < 3; claim++) yield return new("累充", $"{tier.Name}{claim + 1}", tier.ToGoods(claim));
    }

    static IEnumerable<Offer> Pavilion()
    {
        const int Ten = 10;
        var (single, ten) = (GearRolls.Row(BoxGetType.单抽), GearRolls.Row(BoxGetType.十抽));
        // FixedPrices as the place keeps both draws out of the report's list of poor offers,
        // however little they are worth.
        yield return new(FixedPrices, single.Name, Goods.Boxes(BoxGetType.单抽), Ingots(single.CostCount));
        yield return new(FixedPrices, ten.Name, Goods.Boxes(BoxGetType.十抽, Ten), Ingots(ten.CostCount));
    }

    static IEnumerable<Offer> Dungeons()
    {
        foreach (var box in StaticData.Rows<ShopBox>())
            yield return new("游历商店", box.GoodsName, box.ToGoods(), Goods.Dungeon(EctypeGoodsType.XiaKeLing, box.Cost));
        foreach (var row in StaticData.Rows<EctypePointNumReward>()) yield return new("游历", $"每日{row.Stage}据点", row.ToGoods());
        // The day's chest, the reward for clearing and the level's chests all go by this one
        // difficulty.
        var difficulty = DungeonRun.GetNowMaxLevel();
        yield return new("游历", "每日宝箱", Prizes.DayChest(difficulty).ToGoods());
        yield return new("游历", "通关", DungeonRun.ClearRewardOf(difficulty));
        for (var chest = 0; chest < Prizes.ChestsOfALevel; chest++)
            yield return new("游历", $"宝箱{chest + 1}", Prizes.LevelChest(difficulty, chest).ToGoods());
    }

    /// <summary>
    /// Called only with a stage above 0; the season's awards and the ranks depend on it, the
    /// prestige store and the fights don't.
    /// </summary>
    static IEnumerable<Offer> Arena(int stage)
    {
        foreach (var row in StaticData.Rows<RankStoreGoodsList>())
            yield return new("声望商店", row.GoodsName, row.ToGoods(), new Goods(GoodsKind.Prestige, row.Cost));
        // Row 1 is the win, and any other ID is named a loss.
        foreach (var row in StaticData.Rows<ArenaBattleAwardInfo>()) yield return new("比武", row.ID == 1 ? "胜" : "负", row.ToGoods());
        // Three sample ranks stand for the whole season table.
        foreach (var rank in (int[])[1, 20, 100]) yield return new("赛季", $"第{rank}名", Seasons.GetAwardList(rank, stage));
        foreach (var row in Seasons.GetArenaRankAwardInfo(stage)) yield return new("名次", $"第{row.StartLv}名", row.ToGoods());
    }

    /// <summary>
    /// A price of 0 must become the default, not 0 ingots: that would still have a kind, and IsSold
    /// would take something free for sold.
    /// </summary>
    static Goods Ingots(int price) => price == 0 ? default : new(GoodsKind.Ingots, price);
}
