namespace Shanmen.Game;

/// <summary>Which features are open. The record knows it; any screen asks here.</summary>
public static class Features
{
    public static bool IsOpen(FunctionType feature) => GameData.PlayerInfo.FunctionTypes.Contains(feature);

    /// <summary>Also one that waits for its announcement: what stands behind a lock with a level opens with that level.</summary>
    public static bool CanBeUsed(FunctionType feature) => IsOpen(feature) || Waiting.Contains(feature);

    /// <summary>The battle level that opens the feature.</summary>
    public static int LevelOf(FunctionType feature) => StaticData.GetInfo<FunctionNoticeInfo>((int)feature + 1)?.Level ?? 0;

    /// <summary>What stands on the padlock of a feature.</summary>
    public static string LockText(FunctionType feature) => LevelOf(feature) + "关解锁";

    /// <summary>The features that open up to a battle level, in their order.</summary>
    public static IEnumerable<FunctionType> Due(int level) =>
        StaticData.GetInfoList<FunctionNoticeInfo>().Where(row => row.Level <= level).Select(Of);

    /// <summary>
    /// Those that the player's best level should have opened already: they open one after another. None does before the first tutorial
    /// is over, however far he gets in it.
    /// </summary>
    public static IEnumerable<FunctionType> Waiting => Guides.IsFinished(GuideType.StartGameGuide)
        ? Due(GameData.PlayerInfo.MaxLevel).Where(static due => !IsOpen(due))
        : [];

    public static FunctionType Of(FunctionNoticeInfo row) => (FunctionType)(row.Function - 1);

    /// <summary>The feature that opens a kind of soldiers, from the second on.</summary>
    public static FunctionType OfSoldiers(int kind) => FunctionType.SoldierUnlock2 + kind - 2;

    /// <summary>The feature that opens a treasure. The first one comes with the training hall, the others have one each.</summary>
    public static FunctionType Of(TreasureType treasure) =>
        treasure == TreasureType.TuLongDao ? FunctionType.Drill : FunctionType.HeavenlySword + (treasure - TreasureType.YiTianJian);

    /// <summary>The treasure that a feature announces; the first one has no announcement of its own.</summary>
    public static TreasureType? TreasureOf(FunctionType feature) =>
        Enum.GetValues<TreasureType>().Where(treasure => treasure != TreasureType.TuLongDao && Of(treasure) == feature)
            .Select(static treasure => (TreasureType?)treasure).FirstOrDefault();
}
