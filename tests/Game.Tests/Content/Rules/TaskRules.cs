/*
 * Checks that main tasks, daily tasks and achievements have targets that can be counted and
 * rewards that can be paid. MainTasksCanBeDone holds the checks shared by both main-line tables; a
 * subclass supplies the Kinds it allows and may add checks in CheckOrder. The two tables share one
 * run of keys, so adding an early task moves the keys that the late ones must have.
 * DailyTasksAreCounted differs from the rest: it starts an App and asks the game's own
 * DailyTask.CountOf.
 */
namespace Shanmen.Game.Tests;

/// <summary>
/// A task of the main line counts something that the game counts there; one that can't be done would hold up all that follow.
/// </summary>
abstract class MainTasksCanBeDone<T> : SheetRule<T> where T : MainTaskRow
{
    protected static readonly string[] everywhere =
    [
        "训练加速", "挑战关卡", "铜钱加速", "侠客技能", "商城宝箱抽奖", "锻造矿石", "锻造装备", "任意修炼", "秘籍参悟", "商城侠客抽签", "江湖救急",
    ];

    protected abstract IEnumerable<string> Kinds { get; }

    /// <summary>
    /// Sealed, so that a subclass can add to the shared checks through CheckOrder but can't replace
    /// them.
    /// </summary>
    protected sealed override IEnumerable<Finding> Check(IReadOnlyList<T> rows, Tables tables)
    {
        // A task may also name a kind of soldier, and those names come from the table, so renaming
        // a soldier there invalidates tasks with the old name.
        string[] known = [.. Kinds, .. tables.Rows<OccupationInfo>().Select(kind => kind.SoldierName)];
        foreach (var row in rows)
        {
            if (!known.Contains(row.MainTaskTypes)) yield return Wrong(row, $"{row.MainTaskTypes} isn't counted.");
            if (row.MainTask_n < 1 || row.GetCount < 1 || row.GetType != 1) yield return Wrong(row, "It needs a target and pays ingots.");
        }
        foreach (var finding in CheckOrder(rows, tables)) yield return finding;
    }

    protected virtual IEnumerable<Finding> CheckOrder(IReadOnlyList<T> rows, Tables tables) => [];
}

/// <inheritdoc/>
sealed class EarlyTasksCanBeDone : MainTasksCanBeDone<MainTaskEarly>
{
    protected override IEnumerable<string> Kinds => [.. everywhere, "竞技场", "闯荡江湖", "装备到达", "消灭敌人", "免费礼包"];
}

/// <summary>The same for those that come round again and again. One is always accepted, so that the search for the next one ends.</summary>
sealed class LateTasksCanBeDone : MainTasksCanBeDone<MainTask>
{
    protected override IEnumerable<string> Kinds => everywhere;

    protected override IEnumerable<Finding> CheckOrder(IReadOnlyList<MainTask> rows, Tables tables)
    {
        // With 20 early tasks the late ones must be 21, 22, 23 and so on, in the order of the
        // rows.
        var first = tables.Rows<MainTaskEarly>().Length + 1;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].MainTaskID != first + i) yield return Wrong(rows[i], $"The key must be {first + i}: the early tasks come before.");
        // All is true for an empty list, so a table without rows is reported here too.
        if (rows.All(row => row.MainTaskTypes != "挑战关卡")) yield return Wrong(rows, "One task must be 挑战关卡, which is never skipped.");
        foreach (var row in rows.Where(row => row is { MainTaskTypes: "铜钱加速", MainTask_n: > 1 }))
            yield return Wrong(row, "There may be only one boost left today.");
        foreach (var row in rows)
        {
            var isLevels = row.MainTaskTypes == "挑战关卡";
            // What passes this line is the levels task and the names that aren't in the shared
            // list, which are the soldier kinds. Only these two groups have an upper limit.
            if (!isLevels && everywhere.Contains(row.MainTaskTypes)) continue;
            // A third, because the target can be trebled: were the limit 30, a target of 10 would
            // still fit as 30, and 11 would become 33.
            var most = (isLevels ? UIMissionFloatWindow.LevelsBelow : UIMissionFloatWindow.GradesBelow) / 3;
            if (row.MainTask_n > most)
                yield return Wrong(row, $"More than {most}, three times as many after a retreat, lead beyond his best and hold him up for days.");
        }
    }
}

/// <summary>Eight daily tasks are drawn, and one more to exchange.</summary>
sealed class DailyTasksCanBeDrawn : SheetRule<Task>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<Task> rows, Tables tables)
    {
        // Rows with weight 0 don't count: ten tasks of which two have no weight leave eight, and
        // that is reported.
        if (rows.Count(row => row.Random > 0) < 9) yield return Wrong(rows, "Nine tasks must have a weight.");
        foreach (var row in rows)
            if (row.Task_n < 1 || row.GetType is < 1 or > 3 || row.GetCount < 1)
                yield return Wrong(row, "It needs a target and a reward of kind 1 to 3.");
    }
}

/// <summary>The game counts what each daily task asks for.</summary>
sealed class DailyTasksAreCounted : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        using var app = new App(content);
        // With every DayReward_ field at 1, a task for which CountOf still gives 0 is taken to
        // have no counter. SetValue throws on a field that can't take an int.
        foreach (var counter in typeof(PlayerInfo).GetFields().Where(field => field.Name.StartsWith("DayReward_")))
            counter.SetValue(GameData.PlayerInfo, 1);
        // The spread runs the query at once, while the app still lives. Returned as a lazy query,
        // it would call CountOf only after the app was disposed.
        return [.. from task in Tables.Of(content).Rows<Task>()
                   where DailyTask.CountOf(task.TaskID) == 0
                   select Wrong(task, $"Nothing counts task {task.TaskID}: DailyTask.CountOf needs its counter.")];
    }
}

/// <summary>An achievement's targets rise.</summary>
sealed class AchievementsClimb : RowRule<Achievements>
{
    protected override IEnumerable<string> Faults(Achievements row, Tables tables)
    {
        // IsEmpty must be asked first, since the index 0 would throw on an empty array.
        if (row.Achievements_n.IsEmpty || row.Achievements_n[0] < 1 || !row.Achievements_n.Rise())
            yield return "The targets must rise from 1 or more.";
        if (row.GetType is not (1 or 2) || row.GetCount < 1) yield return "It pays ingots (1) or weapon fragments (2).";
    }
}
