namespace Shanmen.Game.Dungeons;

/// <summary>What the end of a point has brought. All of it is in the record before anything is shown.</summary>
/// <param name="IsCleared">It was won, and the last of its difficulty.</param>
/// <param name="Drops">With the fortune's share.</param>
public sealed record PointOutcome(int Level, bool IsWon, bool IsCleared, List<Goods> Drops, TurbulentBlessInfo? Fortune)
{
    /// <summary>Pays the point in fight, and moves the run on or ends it.</summary>
    /// <param name="blessings">Those with which it was fought, and how often each was taken.</param>
    public static PointOutcome Settle(bool isWon, OrderedDictionary<int, int> blessings)
    {
        var level = DungeonRun.Level;
        var point = DungeonRun.PointInFight;
        ADManager.UMParSengEvent(isWon ? "yl_win" : "yl_fail", DungeonRun.Report);
        GameData.NowMissionCountAdd(NowMissionType.CDJH);
        KeepBlessings(blessings);

        var fortune = StaticData.GetInfo<TurbulentBlessInfo>((int)DungeonRun.Record.BlessType);
        var drops = PayDrops(StaticData.GetTurbulentInfo(level, point), isWon, fortune?.Value ?? 0);
        if (isWon) GameData.ChangeEctypePoint((EctypeLevel)level, point);
        else GameData.RefreshEctypeData((EctypeLevel)level);

        var isCleared = isWon && !DungeonRun.IsOn;
        if (isCleared)
        {
            GameData.ChangeEctypeUnLockLevel(level + 1);
            DungeonRun.ClearRewardOf(level).Pay(GoodsSource.Store);
        }
        return new(level, isWon, isCleared, drops, fortune);
    }

    static void KeepBlessings(OrderedDictionary<int, int> blessings)
    {
        GameData.EctypeRandomBuffList(null);
        GameData.EctypeClearBless();
        foreach (var (id, count) in blessings)
            for (var i = 0; i < count; i++) GameData.EctypeAddBless(id);
    }

    static List<Goods> PayDrops(TurbulentInfo point, bool isWon, int bonus)
    {
        var paid = new List<Goods>();
        foreach (var (kind, count, chance) in point.Drops(isWon))
        {
            var goods = Goods.Dungeon(kind, count + bonus);
            // As a decimal, so that a chance of 0.35 still falls on a roll of 35.
            var falls = (decimal)chance * 100 >= App.Current.Random.Next(1, 101);
            if (!falls || (isWon && !DungeonRun.CanDrop(goods))) continue;
            GameData.RecordEctypeReward(kind, count + bonus, bonus);
            paid.Add(goods);
        }
        return paid;
    }
}
