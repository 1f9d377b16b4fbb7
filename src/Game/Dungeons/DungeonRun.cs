namespace Shanmen.Game.Dungeons;

/// <summary>What record and tables say about the difficulties and about the run that is on. Difficulties count from 0.</summary>
public static class DungeonRun
{
    public const int Difficulties = 6;

    public static EctypeData Record => GameData.PlayerInfo.EctypeData;

    public static bool IsOn => Level >= 0;

    /// <summary>The difficulty of the run; -1 without one.</summary>
    public static int Level => Record.EctypeDoingLevel;

    public static bool HasRations => Record.EctypeRice >= GameData.RiceOfARun;

    public static int PointsWon => Record.EctypeFinlshPoint.TryGet((EctypeLevel)Level);

    /// <summary>The point that the run fights for, from 1.</summary>
    public static int PointInFight => PointsWon + 1;

    /// <summary>Name, picture and scenery of that point.</summary>
    public static EctypeMap? PlaceInFight => IsOn ? PlacesOf(Level).ElementAtOrDefault(PointsWon) : null;

    /// <summary>The point in fight as reports name it.</summary>
    public static string Report => $"{GetEctypeLevelStr(Level)}_{PointInFight}";

    /// <summary>The easiest difficulty is open from the start.</summary>
    public static int GetNowMaxLevel() => Math.Max(0, Array.LastIndexOf(Record.UnlockEctype, true));

    /// <summary>Until the tutorial is over, nothing counts down or chooses for the player.</summary>
    public static bool IsLearnt => Guides.IsFinished(GuideType.UnlockRishGuide);

    public static EctypeMatchLevel MapOf(int level) => StaticData.GetInfo<EctypeMatchLevel>(level + 1)!;

    public static EctypeGradeInfo GradeOf(int level) => StaticData.GetInfo<EctypeGradeInfo>(level + 1)!;

    public static List<EctypeMap> PlacesOf(int level) =>
        [.. MapOf(level).IncludePoint.Select(static position => StaticData.Rows<EctypeMap>()[position - 1])];

    /// <summary>A difficulty's name.</summary>
    public static string GetEctypeLevelStr(int level) => IsDifficulty(level) ? GradeOf(level).Diff : "没赋值！有问题！";

    /// <summary>A difficulty's badge.</summary>
    public static string GetSprite(int level) => IsDifficulty(level) ? $"TurbulentPnael/Difficulty_{BadgeNames[level]}_01" : "";

    static string[] BadgeNames => ["jd", "pt", "jy", "ds", "zs", "dzs"];

    static bool IsDifficulty(int level) => level is >= 0 and < Difficulties;

    /// <summary>What a cleared run pays besides its drops.</summary>
    public static Goods ClearRewardOf(int level) => Rewards.OfDungeon(GradeOf(level).ExtraReward, GradeOf(level).ExtraNum);

    /// <summary>Won points drop the fragments of a treasure only once that is open.</summary>
    public static bool CanDrop(Goods goods) => goods.Kind != GoodsKind.DungeonGoods || CanDrop((EctypeGoodsType)goods.Parameter);

    static bool CanDrop(EctypeGoodsType kind) => kind switch
    {
        < EctypeGoodsType.TLDDebris => true,
        EctypeGoodsType.TLDDebris => Guides.IsFinished(GuideType.UnlockTreasureGuide),
        <= EctypeGoodsType.XDMDebris => Features.IsOpen(Features.Of(TreasureType.TuLongDao + (kind - EctypeGoodsType.TLDDebris))),
        _ => false,
    };

    /// <summary>
    /// A new day brings rations, and opens the daily chests and the rewards for won points again. Those of yesterday lapse, except where
    /// they couldn't be taken.
    /// </summary>
    public static void RefreshRice()
    {
        if (!TimeUtil.IsNewDay(Record.EctypeRiceTime)) return;
        if (IsOn || IsBeingConcluded) Prizes.PayForYesterday();
        GameData.RecordEctypeRiceTime();
        GameData.ChangeEctypeRice(isUse: false);
        GameData.ResetEctypeOccupyRecord();
        for (var level = 0; level < Difficulties; level++) GameData.EctypeDayRewordIsGet(level, false);
        EventSystem.Broadcast(Const.Event_EctypePointRewardsStateChange);
    }

    /// <summary>The end of a point or of the run is on show, and covers the rewards.</summary>
    static bool IsBeingConcluded => UIManager.Instance.OpenPopUps.Any(static pop =>
        pop is UIEctypePointResultPop or UIEctypeResultPop or UIEctypePointFinlshPop);

    /// <summary>Pays the rations and sets out.</summary>
    public static void Begin(int level)
    {
        GameData.ChangeEctypeRice(isUse: true);
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_EctypeCount));
        GameData.ChangeEctypeState(level);
        GameData.CleanEctypePointReward();
    }
}
