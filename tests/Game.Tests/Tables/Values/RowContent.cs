using System.Collections;
using System.Globalization;

namespace Shanmen.Game.Tests;

/// <summary>A content folder that holds just the rows of a test, and a new player's game on it.</summary>
sealed class RowContent : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("shanmen-rows").FullName;

    public RowContent(params IEnumerable<Row> rows)
    {
        var files = SampleContent.FilesOf(folder);
        foreach (var sheet in rows.GroupBy(row => row.GetType()))
        {
            var columns = Row.ColumnsOf(sheet.Key);
            var file = Path.Combine(folder, files[sheet.Key]);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllLines(file, [
                string.Join(',', columns.Select(column => column.Name)),
                .. sheet.Select(row => string.Join(',', columns.Select(column => Cell(column.GetValue(row))))),
            ]);
        }
        App = new App(GameStart.LoadContent(folder), new AppOptions { StartedAt = new(2026, 3, 1, 9, 0, 0, TimeSpan.Zero) });
        GameData.SaveNewPlayerInfo(Player = new());
    }

    public App App { get; }
    public PlayerInfo Player { get; }

    static string Cell(object? value) => value switch
    {
        null => "",
        string text => text,
        // A list that was never set can't be walked.
        IEnumerable list => list.Equals(Activator.CreateInstance(list.GetType())) ? "" : string.Join('|', list.Cast<object>()),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    public void Dispose()
    {
        App.Dispose();
        Directory.Delete(folder, true);
    }
}
