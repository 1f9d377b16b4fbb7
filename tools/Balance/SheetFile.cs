using System.Collections;
using System.Globalization;
using System.Text;

namespace Shanmen.Game.Balance;

/// <summary>Writes rows the way the game reads them. The columns are the row's properties, so a sheet can't miss one.</summary>
static class SheetFile
{
    /// <summary>False when the file held just this.</summary>
    public static bool Write<T>(string tables, string workbook, IEnumerable<T> rows) where T : Row
    {
        var columns = Row.ColumnsOf(typeof(T));
        var text = new StringBuilder().AppendJoin(',', columns.Select(column => column.Name)).Append('\n');
        foreach (var row in rows) text.AppendJoin(',', columns.Select(column => Cell(column.GetValue(row)))).Append('\n');

        var file = Path.Combine(tables, workbook, typeof(T).Name + ".csv");
        if (File.Exists(file) && File.ReadAllText(file) == text.ToString()) return false;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text.ToString());
        return true;
    }

    static string Cell(object? value) => value switch
    {
        null => "",
        string text => Quoted(text.Replace("\n", "\\n")),
        IEnumerable list => Quoted(string.Join('|', list.Cast<object>().Select(Cell))),
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString()!,
    };

    static string Quoted(string text) => text.AsSpan().ContainsAny(",\"") ? $"\"{text.Replace("\"", "\"\"")}\"" : text;
}
