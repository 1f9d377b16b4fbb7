using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>Answers what features ask of the tables. The rows are shared; a list is the caller's own to sort and cut.</summary>
public sealed partial class StaticData : CSingleton<StaticData>
{
    readonly Tables tables = Tables.Of(App.Current.Content);

    public StaticData()
    {
        var log = App.Current.Log;
        foreach (var file in tables.Faults.GroupBy(fault => fault.File))
            log.Error($"Table left out: {file.First()}{(file.Count() > 1 ? $" (and {file.Count() - 1} more faults)" : "")}");
        log.Info($"{tables.Count} tables loaded.");
    }

    /// <summary>Loads the tables now, not at the first question.</summary>
    public static void InitInfo() => _ = Instance;

    /// <summary>The row with this key, or none.</summary>
    public static T? GetInfo<T>(int id) where T : Row => Instance.tables.Find<T>(id);

    /// <inheritdoc cref="GetInfo{T}(int)"/>
    public static T? GetInfo<T>(string id) where T : Row => Instance.tables.Find<T>(id);

    /// <summary>A new list of all rows in sheet order; empty when the sheet was left out.</summary>
    public static List<T> GetInfoList<T>() where T : Row => [.. Rows<T>()];

    /// <summary>All rows in sheet order, without making a list.</summary>
    public static ImmutableArray<T> Rows<T>() where T : Row => Instance.tables.Rows<T>();

    // ---- Nothing in the game calls this.

    /// <summary>A new list of the rows with these keys, in the order of the keys. Keys without a row are passed over.</summary>
    public static List<T> GetInfoListInId<T>(IEnumerable<int> ids) where T : Row => [.. ids.Select(GetInfo<T>).OfType<T>()];
}
