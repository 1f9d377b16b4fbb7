using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>Big amounts and the numbers that stand in table texts.</summary>
public static class Tools
{
    const int Letters = 26;

    /// <summary>A whole amount as players read it: six digits in full, then four digits and a letter (1.234B).</summary>
    public static string Format(BigInteger value) => Format(value.ToString(CultureInfo.InvariantCulture));

    /// <summary>The same for decimal text; a fraction is dropped, the digits that don't show are cut off.</summary>
    public static string Format(string temp)
    {
        var point = temp.IndexOf('.');
        var whole = point < 0 ? temp : temp[..point];
        if (whole.StartsWith('-') && whole.Length > 1) return "-" + Format(whole[1..]);
        if (whole.Length < 7) return whole;
        var more = whole.Length - 7;
        var lead = more % 3 + 1;
        return $"{whole.AsSpan(0, lead)}.{whole.AsSpan(lead, 4 - lead)}{Suffix(more / 3)}";
    }

    public static string ToFormat(string value) => Format(value);
    public static string ToFormat(BigInteger value) => Format(value);

    /// <summary>A to Z, then AA to ZZ; each stands for a thousand times the one before.</summary>
    static string Suffix(int index)
    {
        if (index < Letters) return ((char)('A' + index)).ToString();
        index = Math.Min(index - Letters, Letters * Letters - 1);
        return string.Create(2, index, static (text, i) =>
        {
            text[0] = (char)('A' + i / Letters);
            text[1] = (char)('A' + i % Letters);
        });
    }

    static int SuffixIndex(ReadOnlySpan<char> letters)
    {
        if (letters.Length == 0) return 0;
        foreach (var letter in letters)
            if (letter is < 'A' or > 'Z') throw new FormatException($"No amount ends in {letters}.");
        return letters.Length switch
        {
            1 => letters[0] - 'A',
            2 => Letters + (letters[0] - 'A') * Letters + letters[1] - 'A',
            _ => throw new FormatException($"No amount ends in {letters}."),
        };
    }

    public static BigInteger ToBigNum(string str, bool isLetter = false) =>
        isLetter ? StringTransferBigNum(str) : BigInteger.Parse(str, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    public static BigInteger ToBigNum(double d) => new(double.IsInfinity(d) ? Math.CopySign(double.MaxValue, d) : d);

    public static BigInteger ToBigNum(float f) => new(f);

    public static string Add(string str, BigInteger value) => Text(ToBigNum(str) + value);

    /// <summary>The result may be negative.</summary>
    public static string Minus(string str, BigInteger value) => Text(ToBigNum(str) - value);

    static string Text(BigInteger value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>A whole number with a suffix, in which "A" is the unit: 12C is twelve million.</summary>
    public static BigInteger StringTransferBigNum(string temp)
    {
        var letters = GetLetter(temp);
        return ToBigNum(temp[..^letters.Length]) * BigInteger.Pow(1000, SuffixIndex(letters));
    }

    /// <summary>"12.5%". Two decimals are all that the tables mean; more would show what sums of floats leave.</summary>
    public static string ToPercent(float percent) => StaticData.NumberText(MathF.Round(percent, 2)) + "%";

    public static bool IsPercent(string text) => text.Contains('%');

    /// <summary>The number before the first "%"; an empty text is 0.</summary>
    public static float ToFloat(string? str)
    {
        if (string.IsNullOrEmpty(str)) return 0;
        var end = str.IndexOf('%');
        return float.Parse(end < 0 ? str : str.AsSpan(0, end), NumberStyles.Float, CultureInfo.InvariantCulture);
    }

    public static int ToInt(string? str) => (int)ToFloat(str);

    /// <summary>From the first digit of a text to its last.</summary>
    public static string GetNum(string temp)
    {
        var (first, last) = (0, temp.Length - 1);
        while (first <= last && !char.IsNumber(temp[first])) first++;
        while (last >= first && !char.IsNumber(temp[last])) last--;
        return temp[first..(last + 1)];
    }

    /// <summary>How many decimals a number has in its text.</summary>
    public static int GetDecimals(string temp) => temp.Split('.') is [_, var decimals] ? decimals.Length : 0;

    /// <summary>The letters at the end of a text.</summary>
    public static string GetLetter(string temp)
    {
        var start = temp.Length;
        while (start > 0 && char.IsLetter(temp[start - 1])) start--;
        return temp[start..];
    }

    // ---- Nothing in the game calls this.

    /// <summary>Fills the fields of a record from the properties of the same names, or gives a new one where that fails.</summary>
    public static T CopyObject<T>(object obj1, T obj2) where T : class, new()
    {
        try
        {
            foreach (var field in typeof(T).GetFields())
                field.SetValue(obj2, obj1.GetType().GetProperty(field.Name)!.GetValue(obj1));
            return obj2;
        }
        catch (Exception failure)
        {
            App.Current.Log.Error(failure.Message);
            return new T();
        }
    }
}
