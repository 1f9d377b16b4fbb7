using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>A daily task. The key decides what is counted.</summary>
public sealed class Task : Row, IOffer
{
    public int TaskID { get; init; }
    /// <summary>{0} is the target.</summary>
    public string TaskText { get; init; }
    /// <summary>The target.</summary>
    public int Task_n { get; init; }
    /// <summary>Weight in the daily draw.</summary>
    public int Random { get; init; }
    /// <summary>1 premium currency, 2 weapon fragments, 3 armour fragments.</summary>
    public new int GetType { get; init; }
    public int GetCount { get; init; }
    public string icon { get; init; }

    public Goods ToGoods() => Rewards.OfTask(GetType, GetCount);
}

/// <summary>A task of the main line.</summary>
public abstract class MainTaskRow : Row
{
    public int MainTaskID { get; init; }
    /// <summary>{0} is the progress, {1} what is to be done.</summary>
    public string MainTaskText { get; init; }
    /// <summary>What is counted, or a kind of soldier to raise.</summary>
    public string MainTaskTypes { get; init; }
    /// <summary>The target.</summary>
    public int MainTask_n { get; init; }
    /// <summary>1 premium currency.</summary>
    public new int GetType { get; init; }
    public int GetCount { get; init; }
    public string icon { get; init; }

    public Goods ToGoods() => GetType == 1 ? new(GoodsKind.Ingots, GetCount) : default;
}

/// <summary>The main line's first stretch.</summary>
public sealed class MainTaskEarly : MainTaskRow;

/// <summary>The main line after its first stretch, whose keys it continues.</summary>
public sealed class MainTask : MainTaskRow;

/// <summary>
/// An achievement with a target a stage. Progress is saved by the row's position, so rows are only ever added at the end.
/// </summary>
public sealed class Achievements : Row
{
    public int AchievementsID { get; init; }
    /// <summary>{0} is the stage's target.</summary>
    public string AchievementsText { get; init; }
    /// <summary>The target of each stage.</summary>
    public ImmutableArray<int> Achievements_n { get; init; }
    /// <summary>1 premium currency, 2 and 3 weapon fragments.</summary>
    public new int GetType { get; init; }
    public int GetCount { get; init; }
    public string icon { get; init; }

    public Goods ToGoods() => Rewards.OfTask(GetType == 3 ? 2 : GetType, GetCount);
}
