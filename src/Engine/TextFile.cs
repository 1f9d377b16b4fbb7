using System.Globalization;

namespace Shanmen.Engine;

/// <summary>Files of short lines: words parted by spaces; what follows a "#" is for readers.</summary>
public static class TextFile
{
    /// <summary>The words of each line that has any, with the line's number.</summary>
    public static IEnumerable<(int Number, string[] Words)> Lines(string file) =>
        from line in File.ReadLines(file).Index()
        let words = line.Item.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where words.Length > 0
        select (line.Index + 1, words);

    /// <summary>Hands each line's words on; a line that can't be understood is named.</summary>
    public static void Read(string file, Action<string[]> take)
    {
        foreach (var (number, words) in Lines(file))
            try { take(words); }
            catch (FormatException failure)
            {
                throw new InvalidDataException($"{Path.GetFileName(file)} line {number}: {failure.Message}");
            }
    }

    /// <summary>Reads a number that must not be smaller than the least one.</summary>
    public static float Number(string text, float least = float.MinValue)
    {
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            throw new FormatException($"\"{text}\" is no number");
        return number >= least ? number
            : throw new FormatException($"{text} is less than {least.ToString(CultureInfo.InvariantCulture)}");
    }
}
