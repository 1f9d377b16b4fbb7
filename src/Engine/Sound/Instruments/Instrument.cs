namespace Shanmen.Engine;

/// <summary>What makes the sound: a string, a column of air or a throat, something struck, rushing air.</summary>
enum Source { String, Blown, Struck, Noise }

/// <summary>One way in which a struck thing swings: how high above its pitch, how loud, how long.</summary>
readonly record struct Mode(float Ratio, float Level, float Seconds);

/// <summary>
/// How an instrument sounds, in words and values: as the list of instruments has it, and as a line that plays it changes it.
/// Lists are joined by commas, levels are in dB, times in seconds, intervals in semitones.
/// </summary>
sealed record Instrument
{
    public Source Source { get; private set; }

    /// <summary>A line's own is added to that of the list.</summary>
    public float Level { get; private set; }

    /// <summary>Its own pitch, where a line asks for none.</summary>
    public float Hertz { get; private set; } = 440;

    /// <summary>Seconds from silence to full sound, and from there back to silence.</summary>
    public float Rise { get; private set; } = 0.003f;
    public float Fall { get; private set; } = 0.05f;

    /// <summary>Frequencies at which the instrument's own box answers.</summary>
    public float[] Body { get; private set; } = [];

    /// <summary>Strings: seconds in which the A below middle C dies away, and the share of it that high overtones last.</summary>
    public float Ring { get; private set; } = 2;
    public float Shine { get; private set; } = 0.15f;

    /// <summary>Strings: where along its length the string is plucked, and how hard the nail is.</summary>
    public float Pick { get; private set; } = 0.15f;
    public float Nail { get; private set; } = 0.5f;

    /// <summary>Blown: how loud each overtone is, or the mouth that shapes them.</summary>
    public float[] Harmonics { get; private set; } = [1];
    public string? Vowel { get; private set; }

    public float Breath { get; private set; }
    public float Vibrato { get; private set; }

    /// <summary>Blown: how unsteady pitch and strength are, as in a shout.</summary>
    public float Rough { get; private set; }

    /// <summary>Struck: how it swings, how much higher it begins, the time in which that passes, and the sound of the stick.</summary>
    public Mode[] Modes { get; private set; } = [new(1, 1, 0.3f)];
    public float Drop { get; private set; }
    public float Within { get; private set; } = 0.05f;
    public float Click { get; private set; }

    /// <summary>Struck: seconds until the highest overtones have woken.</summary>
    public float Bloom { get; private set; }

    /// <summary>Noise: octaves that are heard around the pitch; with grains, how many a second fall instead of a steady rush.</summary>
    public float Width { get; private set; } = 1;
    public float Grains { get; private set; }

    /// <summary>A copy on which these words, each followed by its value, have their say.</summary>
    public Instrument With(ReadOnlySpan<string> words)
    {
        var instrument = this with { };
        for (var i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length) throw new FormatException($"\"{words[i]}\" has no value");
            instrument.Set(words[i], words[i + 1]);
        }
        return instrument;
    }

    void Set(string word, string value)
    {
        switch (word)
        {
            case "source":
                Source = Enum.TryParse<Source>(value, true, out var source)
                    ? source
                    : throw new FormatException($"there is no source {value}");
                break;
            case "level": Level += TextFile.Number(value); break;
            case "pitch": Hertz = Pitch.Read(value); break;
            case "rise": Rise = TextFile.Number(value, 0); break;
            case "fall": Fall = TextFile.Number(value, 0); break;
            case "body":
                Body = Numbers(value) is { Length: <= Box.Most } body
                    ? body
                    : throw new FormatException($"a body answers at {Box.Most} frequencies at most");
                break;
            case "ring": Ring = TextFile.Number(value, 0.01f); break;
            case "shine": Shine = TextFile.Number(value, 0); break;
            case "pick": Pick = TextFile.Number(value, 0); break;
            case "nail": Nail = TextFile.Number(value, 0); break;
            case "harmonics": Harmonics = Numbers(value); break;
            case "vowel":
                Vowel = value.All(Mouth.Knows) ? value : throw new FormatException($"\"{value}\" is no mouth: a, e, i, o, u");
                break;
            case "breath": Breath = TextFile.Number(value, 0); break;
            case "vibrato": Vibrato = TextFile.Number(value, 0); break;
            case "rough": Rough = TextFile.Number(value, 0); break;
            case "modes": Modes = [.. value.Split(',').Select(ReadMode)]; break;
            case "drop": Drop = TextFile.Number(value); break;
            case "within": Within = TextFile.Number(value, 0.001f); break;
            case "click": Click = TextFile.Number(value, 0); break;
            case "bloom": Bloom = TextFile.Number(value, 0); break;
            case "width": Width = TextFile.Number(value, 0.1f); break;
            case "grains": Grains = TextFile.Number(value, 0); break;
            default: throw new FormatException($"nothing is called {word}");
        }
    }

    /// <summary>Seconds that it may go on sounding after the end of a note.</summary>
    public float Rings => Source switch
    {
        Source.String => Ring * 1.8f,
        Source.Struck => Modes.Max(mode => mode.Seconds) * 1.1f,
        _ => 0.01f,
    };

    /// <summary>Fills the samples with the sound of these notes.</summary>
    public void Play(IReadOnlyList<Note> notes, Span<float> samples, Dice dice)
    {
        samples.Clear();
        switch (Source)
        {
            case Source.String: Strings.Play(this, notes, samples, dice); break;
            case Source.Blown: Air.Play(this, notes, samples, dice); break;
            case Source.Struck: Struck.Play(this, notes, samples, dice); break;
            default: Rush.Play(this, notes, samples, dice); break;
        }
        if (Body.Length > 0) new Box(Body).Answer(samples);
        var gain = Decibels.ToFactor(Level);
        foreach (ref var sample in samples) sample *= gain;
    }

    static Mode ReadMode(string text) => text.Split(':') is [var ratio, var level, var seconds]
        ? new(TextFile.Number(ratio, 0.01f), Decibels.ToFactor(TextFile.Number(level)), TextFile.Number(seconds, 0.001f))
        : throw new FormatException($"\"{text}\" is no ratio:level:seconds");

    static float[] Numbers(string text) => [.. text.Split(',').Select(part => TextFile.Number(part, 0))];
}
