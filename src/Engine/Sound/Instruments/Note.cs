namespace Shanmen.Engine;

/// <summary>
/// When, how long, how high in hertz and how loud (1 is usual) an instrument sounds. It may glide to its pitch for a while.
/// </summary>
readonly record struct Note(double Start, double Length, float From, float To, float Glide, float Loudness = 1)
{
    public Note(double start, double length, float hertz, float loudness = 1) : this(start, length, hertz, hertz, 0, loudness) { }

    public double End => Start + Length;

    /// <summary>The pitch so many seconds after its beginning; equal intervals are passed in equal times.</summary>
    public float At(float seconds) => seconds >= Glide ? To : From * MathF.Pow(To / From, seconds / Glide);
}

/// <summary>Pitches as musicians name them.</summary>
static class Pitch
{
    /// <summary>"A4", "F#3", "Bb5" or a number of hertz.</summary>
    public static float Read(string text)
    {
        if (text.Length > 0 && "CDEFGAB".Contains(text[0]) && char.IsDigit(text[^1]))
        {
            var key = text[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, _ => 11 };
            var sign = text[1..^1];
            if (sign is "" or "#" or "b")
                return Up(440, key + (sign == "#" ? 1 : sign == "b" ? -1 : 0) - 9 + (text[^1] - '4') * 12);
        }
        return TextFile.Number(text) is > 0 and var hertz ? hertz : throw new FormatException("a pitch must be above 0");
    }

    /// <summary>So many semitones higher.</summary>
    public static float Up(float hertz, float semitones) => hertz * MathF.Pow(2, semitones / 12);
}

static class Decibels
{
    public static float ToFactor(float decibels) => MathF.Pow(10, decibels / 20);

    public static float Of(double factor) => (float)(20 * Math.Log10(Math.Max(factor, 1e-9)));
}
