namespace Shanmen.Game.Dungeons;

/// <summary>How a fight has ended: with a lost wave that leaves another line-up, with the point won, or with the run lost.</summary>
public enum EctypeResult { FirstFail, Win, Fail }

/// <summary>What the end of a point has brought. All of it is in the record before anything is shown.</summary>
/// <param name="isFinlsh">It was won, and the last of its difficulty.</param>
/// <param name="Drops">With the fortune's share.</param>
public sealed record PointOutcome(int Level, EctypeResult Result, bool isFinlsh, List<StoreOneGoods> Drops, TurbulentBlessInfo? Fortune)
{
    public static PointOutcome FirstFail => new(DungeonRun.Level, EctypeResult.FirstFail, isFinlsh: false, Drops: [], Fortune: null);

    /// <summary>Pays the point in fight, and moves the run on or ends it.</summary>
    /// <param name="blessings">Those with which it was fought.</param>
    public static PointOutcome Settle(bool isWon, IEnumerable<EctypeSkillItem> blessings)
    {
        var level = DungeonRun.Level;
        var point = DungeonRun.PointInFight;
        ADManager.UMParSengEvent(isWon ? "yl_win" : "yl_fail", DungeonRun.Report);
        GameData.NowMissionCountAdd(NowMissionType.CDJH);
        KeepBlessings(blessings);

        var fortune = StaticData.GetInfo<TurbulentBlessInfo>((int)DungeonRun.Record.BlessType);
        var drops = GetRewordGoods(StaticData.GetTurbulentInfo(level, point), isWon, fortune?.Value ?? 0);
        if (isWon) GameData.ChangeEctypePoint((EctypeLevel)level, point);
        else GameData.RefreshEctypeData((EctypeLevel)level);

        var isCleared = isWon && !DungeonRun.IsOn;
        if (isCleared)
        {
            GameData.ChangeEctypeUnLockLevel(level + 1);
            DungeonRun.ClearRewardOf(level).Pay(GoodsSource.Store);
        }
        return new(level, isWon ? EctypeResult.Win : EctypeResult.Fail, isCleared, drops, fortune);
    }

    static void KeepBlessings(IEnumerable<EctypeSkillItem> blessings)
    {
        GameData.EctypeRandomBuffList(null);
        GameData.EctypeClearBless();
        foreach (var (id, count) in blessings)
            for (var i = 0; i < count; i++) GameData.EctypeAddBless(id);
    }

    static List<StoreOneGoods> GetRewordGoods(TurbulentInfo point, bool isWon, int bonus)
    {
        var paid = new List<StoreOneGoods>();
        foreach (var (kind, icon, count, chance) in point.Drops(isWon))
        {
            var goods = Goods.Dungeon(kind, count + bonus);
            // As a decimal, so that a chance of 0.35 still falls on a roll of 35.
            var falls = (decimal)chance * 100 >= App.Current.Random.Next(1, 101);
            if (!falls || (isWon && !DungeonRun.CanDrop(goods))) continue;
            GameData.RecordEctypeReward(kind, count + bonus, bonus);
            paid.Add(goods.Line() with { icon = icon });
        }
        return paid;
    }
}
