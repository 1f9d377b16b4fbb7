using Shanmen.Game.Store;

namespace Shanmen.Game.Dungeons;

/// <summary>What the dungeons pay besides their drops: when each is due, and taking it.</summary>
public static class Prizes
{
    public const int ChestsOfALevel = 3;

    static EctypeData Record => DungeonRun.Record;

    public static string PictureOf(EctypeRewordInfo pack) => "StorePanel/" + pack.MapIcon;

    /// <summary>What is in a chest, as the player sees it.</summary>
    public static IEnumerable<StoreOneGoods> LibaoGoodsListCreat(EctypeRewordInfo pack) =>
        pack.ToGoods().Select(static goods => goods.Line());

    // ---- For points won today

    public static PrizeState StateOf(EctypePointNumReward row) =>
        DungeonPrize.StateOf(Record.OccupyNum >= row.Stage, GameData.EctypeOccupyRewardIsGet(row.Grade));

    public static void GetOccupyReward(EctypePointNumReward row)
    {
        if (IsDue(StateOf(row), "未完成", "已领取") && GameData.GetEctypePointReward(row)) Draws.Show([row.ToGoods().Line()]);
    }

    public static void PayForYesterday()
    {
        if (StaticData.Rows<EctypePointNumReward>().Count(GameData.GetEctypePointReward) > 0) UIStoreTipsPop.Say("昨日的据点奖励已收好");
    }

    // ---- A chest a day for each difficulty that was ever cleared

    public static EctypeRewordInfo DayChest(int level) => StaticData.GetInfo<EctypeRewordInfo>(level + 1)!;

    public static PrizeState DayChestState(int level) =>
        DungeonPrize.StateOf(Record.FinishEctype[level], Record.EctypeDayRewordIsGet[level]);

    public static void BoxClickEvent(int level)
    {
        if (!IsDue(DayChestState(level), "尚未通关该难度！", "今日已经领取完了")) return;
        GameData.EctypeDayRewordIsGet(level, true);
        Draws.Give(DayChest(level).ToGoods(), GoodsSource.Pack);
    }

    // ---- Three chests on the way through each difficulty, once

    public static EctypeRewordInfo LevelChest(int level, int chest) =>
        StaticData.GetInfo<EctypeRewordInfo>(DungeonRun.Difficulties + 1 + ChestsOfALevel * level + chest)!;

    public static int PointsFor(int level, int chest)
    {
        var map = DungeonRun.MapOf(level);
        return chest switch { 0 => map.RewardPoint1, 1 => map.RewardPoint2, _ => map.RewardPoint3 };
    }

    public static PrizeState LevelChestState(int level, int chest) => DungeonPrize.StateOf(
        isReached: Record.EctypeMaxPoint[(EctypeLevel)level] >= PointsFor(level, chest),
        isTaken: Record.EctypeIsRewordGet[(EctypeLevel)level][chest]);

    public static bool HasLevelChest(int level) =>
        Enumerable.Range(0, ChestsOfALevel).Any(chest => LevelChestState(level, chest) == PrizeState.Due);

    public static void TakeLevelChest(int level, int chest)
    {
        if (!IsDue(LevelChestState(level, chest), "未达到领取条件", "已领取")) return;
        GameData.EctypeRewordIsGet((EctypeLevel)level, chest);
        Draws.Give(LevelChest(level, chest).ToGoods(), GoodsSource.Pack);
    }

    /// <summary>Where it isn't, the player is told why.</summary>
    static bool IsDue(PrizeState state, string far, string taken)
    {
        if (state != PrizeState.Due) UIStoreTipsPop.Say(state == PrizeState.Far ? far : taken);
        return state == PrizeState.Due;
    }
}
