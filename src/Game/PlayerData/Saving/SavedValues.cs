using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// Says which numbers a saved field can hold; on a list or map, its entries. A field needs none for what its type says: no null unless it
/// is nullable, a named member of an enumeration, an <c>int</c> or <c>float</c> that isn't negative, a <c>long</c> that can be a time.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public abstract class SavedNumberAttribute : Attribute
{
    /// <summary>It speaks of the keys of a map, not of its values.</summary>
    public bool Keys { get; init; }

    /// <summary>The number itself, the nearest one that is possible, or none where there is no such thing.</summary>
    public abstract long? Fit(long number, Tables tables);

    /// <summary>Nobody loses anything when an update withdraws what it names.</summary>
    public virtual bool NamesAnOffer => false;
}

/// <summary>A number within limits.</summary>
public sealed class BetweenAttribute(long least, long most) : SavedNumberAttribute
{
    public override long? Fit(long number, Tables tables) => Math.Clamp(number, least, most);
}

/// <summary>
/// A level or count that has no limit in a sheet. The game works up to such a number step by step, so it can't be just any.
/// </summary>
public sealed class ModestAttribute(int least = 0) : SavedNumberAttribute
{
    const int Most = 2000;

    public override long? Fit(long number, Tables tables) => Math.Clamp(number, least, Most);
}

/// <summary>The key of a row. What names a row that isn't there (any more) is dropped.</summary>
public sealed class RowOfAttribute<T> : SavedNumberAttribute where T : Row
{
    /// <summary>0 stands for none.</summary>
    public bool OrZero { get; init; }

    public override bool NamesAnOffer => typeof(T).IsAssignableTo(typeof(IOffer));

    public override long? Fit(long number, Tables tables)
    {
        if (OrZero && number == 0) return number;
        // A sheet that was left out is the content's fault, and may not cost the player all that it names.
        if (tables.Rows<T>().IsEmpty) return number;
        return number == (int)number && tables.Find<T>((int)number) is not null ? number : null;
    }
}

/// <summary>A level, where the sheet has a row for each.</summary>
public sealed class LevelOfAttribute<T>(int least = 1) : SavedNumberAttribute where T : Row
{
    public override long? Fit(long number, Tables tables) =>
        Math.Clamp(number, least, tables.Rows<T>() is { IsEmpty: false } rows ? rows.Length : int.MaxValue);
}

/// <summary>The field repeats the key under which its record stands in a map.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SameAsKeyAttribute : Attribute;

/// <summary>A list with this many places, or none while it isn't in use. An array needs none: it is as long as in a new record.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PlacesAttribute(int count) : Attribute
{
    public int Count => count;
}

/// <summary>A text that is a number, and not a negative one.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NumberTextAttribute : Attribute
{
    /// <summary>Far beyond any purse, and still quick to reckon with.</summary>
    const int MostDigits = 1000;

    /// <summary>A whole number of any size; else a small one that may have decimals.</summary>
    public bool Whole { get; init; }

    public bool Allows(string text)
    {
        if (text.Length > MostDigits) return false;
        if (Whole) return BigInteger.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out _);
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && RecordReader.IsPossible(number);
    }
}
