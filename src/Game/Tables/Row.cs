using System.Reflection;

namespace Shanmen.Game;

/// <summary>
/// A column that may hold numbers below 0. Anywhere else the content check takes them for a slip: a price of -20 would pay.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class MayBeNegativeAttribute : Attribute;

/// <summary>Marks the key's column in a row that shares columns with rows whose key has another name.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class KeyAttribute : Attribute;

/// <summary>A row that players are offered or asked for, and never own: an update may withdraw it.</summary>
public interface IOffer;

/// <summary>A row of a table: read once, shared by every reader, never changed. Its first column is the key.</summary>
/// <remarks>Columns marked "unread" belong to their sheets, but no feature looks at them.</remarks>
public abstract class Row
{
    /// <summary>The file that it comes from, within the content folder.</summary>
    public string File { get; internal set; } = "";

    /// <summary>Its line there, to tell whoever edits the table; line 1 names the columns.</summary>
    public int Line { get; internal set; }

    /// <summary>The columns of a kind of row in their order: the key, those that it shares with other kinds, then its own.</summary>
    public static PropertyInfo[] ColumnsOf(Type kind) =>
        [.. Declared(kind).OrderByDescending(static column => column.IsDefined(typeof(KeyAttribute)))];

    static IEnumerable<PropertyInfo> Declared(Type kind) => kind == typeof(Row)
        ? []
        : [.. Declared(kind.BaseType!), .. kind.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)];
}
