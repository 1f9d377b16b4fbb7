namespace Shanmen.Engine;

/// <summary>Files of short lines: words parted by spaces; what follows a "#" is for readers.</summary>
static class SoundText
{
    /// <summary>Hands each line's words on; a line that can't be understood is named.</summary>
    public static void Read(string file, Action<string[]> take)
    {
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try { take(words); }
            catch (FormatException failure) { throw new InvalidDataException($"{Path.GetFileName(file)} line {number}: {failure.Message}"); }
        }
    }

    /// <summary>All instruments of the list, by name.</summary>
    public static Dictionary<string, Instrument> ReadInstruments(string file)
    {
        var tones = new Dictionary<string, Instrument>();
        if (File.Exists(file)) Read(file, words => tones[words[0]] = new Instrument().With(words.AsSpan(1)));
        return tones;
    }

    public static Instrument Find(this Dictionary<string, Instrument> instruments, string name) =>
        instruments.GetValueOrDefault(name) ?? throw new FormatException($"there is no instrument {name}");
}
