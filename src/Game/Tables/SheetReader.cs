/*
 * Turns one CSV file into a Sheet of typed rows, or into a list of findings. Read guards the file
 * access; ReadFile matches the first line against the row type's properties, fills a row object
 * from each further line and then enters the rows by key. Faults is never emptied here and decides
 * the result, so a reader is good for one Read. Tables runs the readers in parallel, each with its
 * own list, and gathers the faults afterwards.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using nietras.SeparatedValues;

namespace Shanmen.Game;

/// <summary>Reads the file of one sheet. A single fault leaves the whole sheet out: half a sheet would mislead the game.</summary>
sealed class SheetReader(string workbook, Type rowType)
{
    readonly string file = $"tables/{workbook}/{rowType.Name}.csv";

    public Type RowType => rowType;

    /// <summary>Why the sheet was left out; every fault, so that its author mends them in one go.</summary>
    public List<Finding> Faults { get; } = [];

    public Sheet? Read(string contentFolder)
    {
        // A failure halfway through the file ends here too: the rows read so far are dropped, and
        // the other sheets still load.
        try
        {
            var path = Path.Combine(contentFolder, file);
            if (File.Exists(path)) return ReadFile(path);
            Fault(0, "MissingFile", "The file is missing.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
        {
            Fault(0, "UnreadableFile", $"The file can't be read: {failure.Message}");
        }
        return null;
    }

    Sheet? ReadFile(string path)
    {
        var properties = Row.ColumnsOf(rowType);
        Column[]? columns = null;
        var rows = new List<Row>();
        // The header comes as an ordinary line, for ReadColumns to check. Without the library's
        // own column count check, a row of the wrong length reaches ReadRow and becomes a finding.
        using var lines = Sep.New(',').Reader(options => options with { HasHeader = false, Unescape = true, DisableColCountCheck = true })
            .FromFile(path);
        foreach (var line in lines)
        {
            if (columns == null)
            {
                columns = ReadColumns(line, properties);
                if (columns == null) return null;
            }
            else if (ReadRow(line, columns) is { } row) rows.Add(row);
        }
        if (columns == null)
        {
            Fault(0, "MissingColumn", "The file is empty.");
            return null;
        }

        var sheet = new Sheet(rowType, rows);
        // The key is the first property, wherever its column stands in the file. It is surely
        // found, as ReadColumns lets no header pass that lacks a property.
        var keyColumn = Array.Find(columns, column => column.Name == properties[0].Name)!;
        foreach (var row in rows)
        {
            var key = keyColumn.KeyOf(row);
            if (key is "") Fault(row.Line, "EmptyKey", $"{keyColumn.Name} is empty.");
            else if (!sheet.Add(key, row)) Fault(row.Line, "DoubledKey", $"{keyColumn.Name} {key} stands there twice.");
        }
        return Faults.Count == 0 ? sheet : null;
    }

    /// <summary>
    /// Keeps the order of the file, so that column i belongs to cell i of each row.
    /// </summary>
    Column[]? ReadColumns(SepReader.Row line, PropertyInfo[] properties)
    {
        var columns = new List<Column>();
        for (var i = 0; i < line.ColCount; i++)
        {
            var name = line[i].ToString();
            if (columns.Exists(column => column.Name == name)) Fault(1, "DoubledColumn", $"The column {name} stands there twice.");
            else if (Array.Find(properties, property => property.Name == name) is { } property) columns.Add(new(property));
            else Fault(1, "UnknownColumn", $"This table has no column {name}.");
        }
        foreach (var property in properties)
            if (!columns.Exists(column => column.Name == property.Name))
                Fault(1, "MissingColumn", $"The column {property.Name} is missing.");
        return Faults.Count == 0 ? [.. columns] : null;
    }

    Row? ReadRow(SepReader.Row line, Column[] columns)
    {
        // Only faults added from here on reject this row: with 2 before it and two bad cells the
        // count is 4, and it is dropped. Later rows are still checked.
        var faults = Faults.Count;
        // Every column is about to be set, and ninety constructors would each have to be compiled for it.
        var row = (Row)RuntimeHelpers.GetUninitializedObject(rowType);
        row.File = file;
        row.Line = line.LineNumberFrom;
        if (line.ColCount != columns.Length)
            Fault(row.Line, "WrongLength", $"The row has {line.ColCount} cells for {columns.Length} columns.");
        else
            for (var i = 0; i < columns.Length; i++)
                if (!columns[i].Read(line[i].Span, row))
                    Fault(row.Line, "WrongKindOfValue", $"{columns[i].Name} must be {columns[i].Expected}, not \"{line[i]}\".");
        return Faults.Count == faults ? row : null;
    }

    void Fault(int line, string rule, string text) => Faults.Add(new(file, line, rule, text));
}
