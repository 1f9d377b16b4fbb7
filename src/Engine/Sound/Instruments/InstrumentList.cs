namespace Shanmen.Engine;

/// <summary>All instruments by name, each a line of its file.</summary>
static class InstrumentList
{
    public static Dictionary<string, Instrument> Read(string file)
    {
        var instruments = new Dictionary<string, Instrument>();
        if (File.Exists(file)) TextFile.Read(file, words => instruments[words[0]] = new Instrument().With(words.AsSpan(1)));
        return instruments;
    }

    public static Instrument Find(this Dictionary<string, Instrument> instruments, string name) =>
        instruments.GetValueOrDefault(name) ?? throw new FormatException($"there is no instrument {name}");
}
