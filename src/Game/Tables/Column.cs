using System.Collections.Immutable;
using System.Globalization;
using System.Reflection;

namespace Shanmen.Game;

/// <summary>Reads the cells of one column into rows.</summary>
sealed class Column
{
    readonly FieldInfo field;
    readonly Parse parse;

    public Column(PropertyInfo property)
    {
        Name = property.Name;
        // The field behind the property: of a thousand setters each would first have to be compiled,
        // which takes longer than all the reading.
        field = property.DeclaringType!.GetField($"<{Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)!;
        (parse, Expected) = Cell.For(property.PropertyType);
    }

    public string Name { get; }

    /// <summary>What a cell must hold, for messages.</summary>
    public string Expected { get; }

    public bool Read(ReadOnlySpan<char> cell, Row row)
    {
        if (parse(cell) is not { } value) return false;
        field.SetValue(row, value);
        return true;
    }

    public object KeyOf(Row row) => field.GetValue(row)!;
}

/// <summary>The value in a cell, or nothing when it is of another kind.</summary>
delegate object? Parse(ReadOnlySpan<char> cell);

/// <summary>How values are written in a cell: numbers with a point, line breaks in texts as \n, lists parted by |.</summary>
static class Cell
{
    public static (Parse, string Expected) For(Type type) =>
        type == typeof(int) ? (Whole, "a whole number") :
        type == typeof(long) ? (Long, "a whole number") :
        type == typeof(float) ? (Float, "a number") :
        type == typeof(double) ? (Double, "a number") :
        type == typeof(bool) ? (cell => bool.TryParse(cell, out var value) ? value : null, "true or false") :
        type == typeof(string) ? (Text, "a text") :
        type == typeof(ImmutableArray<int>) ? (cell => List<int>(cell, Whole), "whole numbers parted by |") :
        type == typeof(ImmutableArray<string>) ? (cell => List<string>(cell, Text), "texts parted by |") :
        throw new NotSupportedException($"No cell can hold a {type}.");

    static object? Whole(ReadOnlySpan<char> cell) =>
        int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;

    static object? Long(ReadOnlySpan<char> cell) =>
        long.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;

    static object? Float(ReadOnlySpan<char> cell) =>
        float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : null;

    static object? Double(ReadOnlySpan<char> cell) =>
        double.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && double.IsFinite(value) ? value : null;

    static object Text(ReadOnlySpan<char> cell) => cell.ToString().Replace("\\n", "\n");

    static object? List<T>(ReadOnlySpan<char> cell, Parse parse)
    {
        if (cell.IsEmpty) return ImmutableArray<T>.Empty;
        var values = ImmutableArray.CreateBuilder<T>(cell.Count('|') + 1);
        foreach (var part in cell.Split('|'))
        {
            if (parse(cell[part]) is not T value) return null;
            values.Add(value);
        }
        return values.MoveToImmutable();
    }
}
