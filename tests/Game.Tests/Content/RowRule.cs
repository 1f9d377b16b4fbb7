using System.Numerics;

namespace Shanmen.Game.Tests;

/// <summary>Something that must hold for each row of one sheet.</summary>
abstract class RowRule<T> : ContentRule where T : Row
{
    public sealed override IEnumerable<Finding> Check(Content content) =>
        from row in Tables.Of(content).Rows<T>()
        from fault in Faults(row, Tables.Of(content))
        select Wrong(row, fault);

    /// <summary>A sentence for each thing that is wrong with the row.</summary>
    protected abstract IEnumerable<string> Faults(T row, Tables tables);
}

/// <summary>Something that must hold for one sheet as a whole.</summary>
abstract class SheetRule<T> : ContentRule where T : Row
{
    // A sheet that can't be read is reported as such.
    public sealed override IEnumerable<Finding> Check(Content content) =>
        Tables.Of(content).Rows<T>() is { Length: > 0 } rows ? Check(rows, Tables.Of(content)) : [];

    protected abstract IEnumerable<Finding> Check(IReadOnlyList<T> rows, Tables tables);

    /// <summary>For what concerns no single row.</summary>
    protected Finding Wrong(IReadOnlyList<T> rows, string text) => Wrong(rows[0].File, 0, text);
}

/// <summary>What rules ask of rows of numbers.</summary>
static class Ladders
{
    public static bool Rise<T>(this IEnumerable<T> steps) where T : INumber<T> =>
        steps.Zip(steps.Skip(1)).All(pair => pair.First < pair.Second);
}
