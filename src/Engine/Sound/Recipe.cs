using System.Globalization;

namespace Shanmen.Engine;

/// <summary>
/// A short sound out of a few layers: each line names an instrument, then words and values in pairs, of the line's own
/// (when, how high, how often) or of the instrument's.
/// </summary>
sealed class Recipe
{
    /// <summary>What every effect is brought to; the table of sounds says how loud it is in play.</summary>
    const float Loudness = -17, LoudestStretch = 0.1f, RoomSeconds = 0.5f;

    readonly string name;
    readonly List<(Instrument Instrument, Note[] Notes)> layers = [];
    float vary, apart = 0.05f, room;

    Recipe(string file) => name = Path.GetFileNameWithoutExtension(file);

    public static Recipe Read(string file, Dictionary<string, Instrument> instruments)
    {
        var recipe = new Recipe(file);
        TextFile.Read(file, words =>
        {
            if (words is [var setting, var value])
                switch (setting)
                {
                    case "vary": recipe.vary = TextFile.Number(value, 0); return;
                    case "apart": recipe.apart = TextFile.Number(value, 0); return;
                    case "room": recipe.room = TextFile.Number(value, 0); return;
                }
            recipe.layers.Add(Layer(instruments.Find(words[0]), words.AsSpan(1)));
        });
        if (recipe.layers.Count == 0) throw new InvalidDataException($"{Path.GetFileName(file)}: nothing sounds in it.");
        return recipe;
    }

    static (Instrument, Note[]) Layer(Instrument usual, ReadOnlySpan<string> words)
    {
        var own = new List<string>();
        var at = 0f;
        var each = 0f;
        var length = 0f;
        var swell = 0f;
        var count = 0;
        string[] pitches = [];
        for (var i = 0; i + 1 < words.Length; i += 2)
            switch (words[i])
            {
                case "at": at = TextFile.Number(words[i + 1], 0); break;
                case "length": length = TextFile.Number(words[i + 1], 0); break;
                case "each": each = TextFile.Number(words[i + 1], 0); break;
                case "count": count = (int)TextFile.Number(words[i + 1], 1); break;
                case "swell": swell = TextFile.Number(words[i + 1]); break;
                case "pitch": pitches = words[i + 1].Split(','); break;
                default: own.AddRange(words.Slice(i, 2)); break;
            }
        if (words.Length % 2 != 0) own.Add(words[^1]);
        var instrument = usual.With([.. own]);
        if (pitches.Length == 0) pitches = [instrument.Hertz.ToString(CultureInfo.InvariantCulture)];
        if (length == 0) length = each > 0 ? each : 0.3f;
        var notes = new Note[Math.Max(count, pitches.Length)];
        for (var i = 0; i < notes.Length; i++)
        {
            var ends = pitches[i % pitches.Length].Split("..");
            var (from, to) = (Pitch.Read(ends[0]), Pitch.Read(ends[^1]));
            notes[i] = new(at + i * each, length, from, to, from == to ? 0 : length, Decibels.ToFactor(swell * i));
        }
        return (instrument, notes);
    }

    public SoundClip Render()
    {
        var length = (int)((layers.Max(layer => layer.Notes.Max(note => note.End) + layer.Instrument.Rings) + (room > 0 ? RoomSeconds : 0))
            * SoundClip.Rate);
        var samples = new float[length];
        var layer = new float[length];
        for (var i = 0; i < layers.Count; i++)
        {
            layers[i].Instrument.Play(layers[i].Notes, layer, new Dice($"{name} {i}"));
            for (var s = 0; s < length; s++) samples[s] += layer[s];
        }
        if (room > 0) new Room(RoomSeconds, 0.35f).Answer(samples, layer, room);
        Levels.Bring([samples], LoudestStretch, Loudness);
        return SoundClip.From([Trim(samples)]) with { Vary = vary, Apart = apart };
    }

    /// <summary>What can't be heard any more at the end is cut off.</summary>
    static float[] Trim(float[] samples)
    {
        const float Silence = 0.002f;
        var end = Math.Max(1, Array.FindLastIndex(samples, sample => MathF.Abs(sample) > Silence) + 1);
        var fade = Math.Min(end, SoundClip.Rate / 100);
        for (var i = 0; i < fade; i++) samples[end - 1 - i] *= i / (float)fade;
        return samples[..end];
    }
}
