using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>The rows of every sheet, loaded once a process and shared by all running games.</summary>
public sealed class Tables
{
    readonly Dictionary<Type, Sheet> sheets = [];

    /// <summary>Reads all sheets of a content folder. What is wrong in them stands in <see cref="Faults"/>.</summary>
    public Tables(string contentFolder)
    {
        var readers = Workbooks.Sheets.Select(sheet => new SheetReader(sheet.Workbook, sheet.Row)).ToArray();
        var read = new Sheet?[readers.Length];
        Parallel.For(0, readers.Length, i => read[i] = readers[i].Read(contentFolder));
        for (var i = 0; i < readers.Length; i++)
            if (read[i] is { } sheet) sheets.Add(readers[i].RowType, sheet);
        Faults = [.. readers.SelectMany(reader => reader.Faults)];
    }

    public static Tables Of(Content content) => content.Part(static c => new Tables(c.Folder));

    /// <summary>How many sheets could be loaded.</summary>
    public int Count => sheets.Count;

    /// <summary>Why sheets were left out.</summary>
    public ImmutableArray<Finding> Faults { get; }

    /// <summary>The rows of all sheets.</summary>
    public IEnumerable<Row> All => sheets.Values.SelectMany(sheet => sheet.Rows<Row>());

    public T? Find<T>(int key) where T : Row => (T?)sheets.GetValueOrDefault(typeof(T))?.Find(key);

    public T? Find<T>(string key) where T : Row => (T?)sheets.GetValueOrDefault(typeof(T))?.Find(key);

    /// <summary>In sheet order; none when the sheet was left out.</summary>
    public ImmutableArray<T> Rows<T>() where T : Row => sheets.GetValueOrDefault(typeof(T))?.Rows<T>() ?? [];
}
