namespace Shanmen.Game.Tests;

/// <summary>Tables of a very small game: six levels of three waves, a few tasks, two stages of the world map.</summary>
sealed class SmallWorld : IDisposable
{
    readonly SampleContent content = new();

    public SmallWorld()
    {
        Write<LevelInfo>(6, level => new() { ["Level"] = level, ["MonsterID"] = $"{level}1|{level}2|{level}3" });
        Write<WorldLvInfo>(101, lv =>
            new() { ["Lv"] = lv, ["Exp"] = 10 * lv, ["Mineral_max"] = 10 + lv, ["Mineral_gift"] = 2, ["Mineral_w"] = 4 });
        Write<WorldStage>(2, stage => new() { ["Lv"] = stage, ["Stage"] = stage * 2, ["LimitTme"] = 30 });
        Write<FunctionNoticeInfo>(30, feature => new() { ["Function"] = feature, ["Level"] = 1 });
        Write<IncentreInfo>(1, id => new() { ["ID"] = id, ["Time"] = 30 });
        Write<Task>(12, id => new() { ["TaskID"] = id, ["Random"] = id == 12 ? 0 : id });
        string[] early = ["消灭敌人", "峨眉修士"], late = ["消灭敌人", "挑战关卡"];
        Write<MainTaskEarly>(2, id => new() { ["MainTaskID"] = id, ["MainTaskTypes"] = early[id - 1] });
        Write<MainTask>(2, i => new() { ["MainTaskID"] = i + 2, ["MainTaskTypes"] = late[i - 1] });
        Content = new Content(content.Folder, typeof(GameStart).Assembly);
    }

    public Content Content { get; }

    /// <summary>A sheet of so many rows, counted from 1; cells that a row doesn't name hold anything.</summary>
    void Write<T>(int count, Func<int, Dictionary<string, object>> row) where T : Row
    {
        var columns = Row.ColumnsOf(typeof(T));
        content.Write(typeof(T),
        [
            string.Join(',', columns.Select(column => column.Name)),
            .. Enumerable.Range(1, count).Select(row).Select(cells =>
                string.Join(',', columns.Select((column, i) =>
                    cells.TryGetValue(column.Name, out var cell) ? cell : SampleContent.Sample(column, i).Cell))),
        ]);
    }

    public void Dispose() => content.Dispose();
}
