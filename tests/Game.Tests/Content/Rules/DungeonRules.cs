namespace Shanmen.Game.Tests;

/// <summary>The stage rows of the six difficulties.</summary>
static class DungeonPoints
{
    public static IReadOnlyList<TurbulentInfo> Of(Tables tables, int difficulty) => difficulty switch
    {
        1 => tables.Rows<TurbulentInfo1>(),
        2 => tables.Rows<TurbulentInfo2>(),
        3 => tables.Rows<TurbulentInfo3>(),
        4 => tables.Rows<TurbulentInfo4>(),
        5 => tables.Rows<TurbulentInfo5>(),
        _ => tables.Rows<TurbulentInfo6>(),
    };
}

/// <summary>Each difficulty has a fight for every point on its map, from the first to the last, and chests on the way.</summary>
sealed class DifficultiesHaveTheirPoints : RowRule<EctypeMatchLevel>
{
    static readonly string[] names = ["简单", "普通", "精英", "大师", "宗师", "大宗师"];

    protected override IEnumerable<string> Faults(EctypeMatchLevel map, Tables tables)
    {
        var points = map.IncludePoint.Length;
        if (!DungeonPoints.Of(tables, map.ID).Select(point => point.Level).SequenceEqual(Enumerable.Range(1, points)))
            yield return $"It has {points} points, so its stages must be 1 to {points}.";
        if (map.IncludePoint.Any(position => position < 1 || position > tables.Rows<EctypeMap>().Length))
            yield return "A point lies outside the map.";
        if (map.RewardPoint1 < 1 || !new[] { map.RewardPoint1, map.RewardPoint2, map.RewardPoint3, points + 1 }.Rise())
            yield return "The chests must be reached one after another.";
        var name = names.ElementAtOrDefault(map.ID - 1);
        if (map.EctypeLevel != name || tables.Find<EctypeGradeInfo>(map.ID)?.Diff != name)
            yield return $"The difficulty is called {name}, here and in the list.";
    }
}

/// <summary>A point has four enemies and a boss, who can be beaten in time, and what falls there exists.</summary>
sealed class PointsCanBeFought : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) =>
        from difficulty in Enumerable.Range(1, 6)
        from point in DungeonPoints.Of(Tables.Of(content), difficulty)
        from fault in Faults(point, Tables.Of(content))
        select Wrong(point, fault);

    static IEnumerable<string> Faults(TurbulentInfo point, Tables tables)
    {
        if (point.MonsterID.Length != 4) yield return "There must be four enemies; a fifth would have no grade.";
        foreach (var enemy in point.MonsterID.Append(point.BossID))
            if (tables.Find<EnemyInfo>(enemy) == null) yield return $"There is no enemy {enemy}.";
        if (point.Boss_Time is < 30 or > 60) yield return "Boss_Time holds for every wave: 30 to 60 seconds.";
        if (point.monster_dps_xz < 0.01 || point.monster_hp_xz * point.Boss_hp_xz < 0.01 || point.monster_hp_xz < 0.01)
            yield return "Factors below a hundredth leave nothing.";

        (int Good, string Icon, int Count, float Chance)[] drops =
        [
            (point.MS_ID1, point.MS_icon1, point.Drop1_quantity, point.Drop1_probability),
            (point.MS_ID2, point.MS_icon2, point.Drop2_quantity, point.Drop2_probability),
            (point.MS_ID3, point.MS_icon3, point.Drop3_quantity, point.Drop3_probability),
            (point.MS_ID1_F, point.MS_icon1_F, point.Drop1_quantity_F, point.Drop1_probability_F),
            (point.MS_ID2_F, point.MS_icon2_F, point.Drop2_quantity_F, point.Drop2_probability_F),
            (point.MS_ID3_F, point.MS_icon3_F, point.Drop3_quantity_F, point.Drop3_probability_F),
        ];
        if (drops.Any(drop =>
            !Enum.IsDefined((EctypeGoodsType)drop.Good) || drop.Icon == "" || drop.Count <= 0 || drop.Chance is <= 0 or > 1))
            yield return "A drop is unknown, has no picture, or never falls.";
    }
}

/// <summary>Blessings that the game knows by their number do what it expects of them.</summary>
sealed class BlessingsActAsKnown : RowRule<EctypeBuff>
{
    static readonly string[] qualities = ["普通", "稀有", "史诗"];

    protected override IEnumerable<string> Faults(EctypeBuff row, Tables tables)
    {
        var first = Tools.ToFloat(row.Parameter1);
        var second = Tools.ToFloat(row.Parameter2);
        var third = Tools.ToFloat(row.Parameter3);
        if (row.Type.IsEmpty || row.Type.Any(type => !Enum.IsDefined((EctypeSkillType)type))) yield return "It needs a known kind.";
        if (row.Type.Contains((int)EctypeSkillType.DuLiJiNeng) != row.ID is 20 or 21 or 22 or 28)
            yield return "Only 20, 21, 22 and 28 act on their own, kind 15.";
        if (first != MathF.Truncate(first)) yield return "Parameter1 must be a whole number.";
        if (!qualities.Contains(row.BuffQ)) yield return $"Its quality must be {string.Join(", ", qualities)}.";
        if (row.GetRandom <= 0) yield return "Without a weight it is never offered.";

        // A strike must be over before the next one.
        var fits = row.ID switch
        {
            9 => first is > 0 and < 100,
            12 or 13 or 16 or 23 or 24 or 31 => first > 0,
            14 or 15 => first is > 0 and < 100 && second > 0,
            20 => second > 0 && first > second,
            21 => first > 1 && second > 0,
            22 => third >= 1 && first > third && second > 0,
            28 => first > 5 && second > 0,
            _ => true,
        };
        if (!fits) yield return "With these parameters it does nothing, or never stops.";
    }
}

/// <summary>
/// Blessings never run out in a run of ten points: enough of them can be taken again and again, some of those for a video.
/// Kinds with a cap have the same one everywhere.
/// </summary>
sealed class BlessingsNeverRunOut : SheetRule<EctypeBuff>
{
    const float Endless = 9999;

    protected override IEnumerable<Finding> Check(IReadOnlyList<EctypeBuff> rows, Tables tables)
    {
        var endless = rows.Where(row => row is { CanAdd: 1, AddMaxNum: >= Endless }).ToArray();
        if (endless.Length < 6 || endless.Count(row => row.VideoGetRandom != 0) < 4)
            yield return Wrong(rows, "Six blessings must be endless, four of them also for a video.");
        foreach (var row in rows)
            if (row is { CanAdd: 1, AddMaxNum: <= 0 }) yield return Wrong(row, "What can be taken again needs AddMaxNum.");
        for (var kind = EctypeSkillType.Super_HP; kind <= EctypeSkillType.Super_BaoJiShangHai; kind++)
            if (rows.Where(row => row.Type.FirstOrDefault() == (int)kind).Select(row => row.AddMaxNum).Distinct().Count() != 1)
                yield return Wrong(rows, $"{kind} needs one cap, in every blessing that begins with it.");
    }
}

/// <summary>Chests and daily rewards hold goods that can be given.</summary>
sealed class DungeonChestsHoldGoods : RowRule<EctypeRewordInfo>
{
    protected override IEnumerable<string> Faults(EctypeRewordInfo row, Tables tables) =>
        new SideBySide(row.GoodsName, row.GoodsCount, row.GoodsIcon, row.GoodsAtlas, row.GoodsType, row.GoodsParamater, row.GoodsBgIcon)
            .Faults(tables, 14);
}

/// <summary>What the list of difficulties shows has a count and a picture, and its extra reward is one that is paid.</summary>
sealed class DifficultiesShowTheirRewards : RowRule<EctypeGradeInfo>
{
    protected override IEnumerable<string> Faults(EctypeGradeInfo row, Tables tables)
    {
        if (row.Reward.Length != row.RewardNum.Length || row.Reward.Any(reward => tables.Find<EctypeGradeReward>(reward) == null))
            yield return "Each reward needs its row and a count.";
        if (row.ExtraReward is not (1 or 2) || row.ExtraNum <= 0) yield return "The extra reward is ingots (1) or tokens (2).";
    }
}

/// <summary>Heroes are won one difficulty after another. The record keeps the steps as bits 1 to 30.</summary>
sealed class DungeonHeroesCanBeWon : SheetRule<EctypeHeroReward>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<EctypeHeroReward> rows, Tables tables)
    {
        if (!rows.Select(row => row.Grade).Rise()) yield return Wrong(rows, "Each step must ask for a higher difficulty.");
        foreach (var row in rows)
            if (row.ID is < 1 or > 30 || row.Grade is < 1 or > 6 || tables.Find<HeroInfo>(row.HeroID) == null || row.Reward.Length > 3
                || row.Reward.Length != row.RewardNum.Length)
                yield return Wrong(row, "It needs a key up to 30, a difficulty, a hero, and at most three other rewards with counts.");
    }
}

/// <summary>The day's points are rewarded step by step. The record keeps the claims as bits 0 to 31.</summary>
sealed class DayPointsAreRewarded : SheetRule<EctypePointNumReward>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<EctypePointNumReward> rows, Tables tables)
    {
        if (!rows.Select(row => row.Stage).Rise() || rows[0].Stage < 1) yield return Wrong(rows, "Stage must rise from 1 or more.");
        foreach (var row in rows)
            if (row.Grade is < 0 or > 31 || row.RewardNum <= 0 || tables.Find<EctypeGradeReward>(row.RewardType) == null)
                yield return Wrong(row, "It needs a key up to 31 and a reward that exists.");
    }
}

/// <summary>
/// Every treasure can be raised from level 1 on without a gap, never for the worse, and shows the level at which it really opens.
/// </summary>
sealed class TreasuresCanBeRaised : RowRule<TreasureInfo>
{
    /// <summary>The features that open the treasures.</summary>
    static readonly FunctionType[] features =
    [
        FunctionType.Drill, FunctionType.HeavenlySword, FunctionType.Flame, FunctionType.SoftHedgehog, FunctionType.SnakeSword,
        FunctionType.BloodKnife,
    ];

    protected override IEnumerable<string> Faults(TreasureInfo treasure, Tables tables)
    {
        var levels = new List<UpTreasureInfo>();
        while (tables.Find<UpTreasureInfo>($"{treasure.ID}_{levels.Count + 1}") is { } level) levels.Add(level);
        if (levels.Count < 5) yield return "It needs five levels at least; the lesson about treasures gives them away.";
        if (levels.Count != tables.Rows<UpTreasureInfo>().Count(level => level.ID.StartsWith($"{treasure.ID}_", StringComparison.Ordinal)))
            yield return $"After level {levels.Count} there is a gap.";
        if (!levels.Select(level => level.Addtion).Rise() || levels.Zip(levels.Skip(1)).Any(pair => pair.First.Effect > pair.Second.Effect))
            yield return "A level must give more than the one before.";
        if (levels.Exists(level => level.XiaKeCost <= 0 || level.TreaCost <= 0)) yield return "Each level must cost something.";
        if (features.Length >= treasure.ID && tables.Find<FunctionNoticeInfo>((int)features[treasure.ID - 1] + 1) is { } feature
            && feature.Level != treasure.UnLock)
            yield return $"It opens at level {feature.Level}.";
    }
}

/// <summary>Before other treasures are open, the fragment store still has something of the first.</summary>
sealed class FragmentStoreIsNeverEmpty : SheetRule<TreasureStoreInfo>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<TreasureStoreInfo> rows, Tables tables)
    {
        if (rows.All(row => row.DebirsID != 1)) yield return Wrong(rows, "There must be an offer for treasure 1.");
        foreach (var row in rows)
            if (tables.Find<TreasureInfo>(row.DebirsID) == null || row.Num <= 0 || row.Price <= 0)
                yield return Wrong(row, "It needs a treasure, a count and a price.");
    }
}
