using System.Collections.Immutable;
using System.Runtime.InteropServices;

namespace Shanmen.Game;

/// <summary>The rows of one sheet, in their order and by key.</summary>
sealed class Sheet(Type rowType, List<Row> rows)
{
    readonly Dictionary<int, Row> byNumber = [];
    readonly Dictionary<string, Row> byText = [];
    readonly Array inOrder = InOrder(rowType, rows);

    /// <summary>False when another row has the key.</summary>
    public bool Add(object key, Row row) => key is int number ? byNumber.TryAdd(number, row) : byText.TryAdd((string)key, row);

    public Row? Find(int key) => byNumber.GetValueOrDefault(key);

    public Row? Find(string key) => byText.GetValueOrDefault(key);

    /// <summary>The kept rows themselves, not a copy.</summary>
    public ImmutableArray<T> Rows<T>() where T : Row => ImmutableCollectionsMarshal.AsImmutableArray((T[])inOrder);

    static Array InOrder(Type rowType, List<Row> rows)
    {
        var array = Array.CreateInstance(rowType, rows.Count);
        for (var i = 0; i < rows.Count; i++) array.SetValue(rows[i], i);
        return array;
    }
}
