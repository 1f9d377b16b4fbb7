using System.Runtime.CompilerServices;

namespace Shanmen.Engine;

/// <summary>
/// Flutes, horns and throats. Notes that touch are played on one breath: the pitch glides over and the tongue only
/// taps.
/// </summary>
static class Air
{
    const float Rate = SoundClip.Rate;
    const int Block = 32;
    const float Glide = 0.035f, VibratoHertz = 5.3f, VibratoAfter = 0.18f, VibratoGrows = 0.35f;

    public static void Play(Instrument instrument, IReadOnlyList<Note> notes, Span<float> to, Dice dice)
    {
        var sorted = notes.OrderBy(note => note.Start).ToArray();
        for (var first = 0; first < sorted.Length;)
        {
            var last = first;
            while (last + 1 < sorted.Length && Math.Abs(sorted[last + 1].Start - sorted[last].End) < 0.005) last++;
            Breathe(instrument, sorted.AsSpan(first..(last + 1)), to, dice);
            first = last + 1;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Breathe(Instrument instrument, ReadOnlySpan<Note> notes, Span<float> to, Dice dice)
    {
        var (start, end) = (notes[0].Start, notes[^1].End);
        var hiss = new Filter();
        var whisper = new Filter();
        var levels = new float[instrument.Vowel is null ? instrument.Harmonics.Length : 40];
        var now = 0;
        var phase = 0.0;
        var wander = 0f;
        var strength = 0f;
        var step = 0f;
        var hertz = 0f;
        var breath = 0f;
        var from = (int)(start * Rate);
        var count = Math.Min((int)((end - start) * Rate), to.Length - from);
        for (var i = 0; i < count; i++)
        {
            if (i % Block == 0)
            {
                var time = start + i / Rate;
                while (now + 1 < notes.Length && time >= notes[now + 1].Start) now++;
                var note = notes[now];
                var into = (float)(time - note.Start);
                wander += (dice.Next() - wander) * 0.06f;

                hertz = note.At(into);
                if (now > 0 && into < Glide) hertz = notes[now - 1].To * MathF.Pow(hertz / notes[now - 1].To, Smooth(into / Glide));
                else if (now == 0) hertz = Pitch.Up(hertz, -0.5f * instrument.Breath * Math.Max(0, 1 - into / 0.05f));
                var sway = MathF.Sin(MathF.Tau * VibratoHertz * (float)time) * Math.Clamp((into - VibratoAfter) / VibratoGrows, 0, 1);
                hertz = Pitch.Up(hertz, sway * instrument.Vibrato + wander * (0.15f + 6 * instrument.Rough));

                var loudness = now > 0 && into < 0.08f ? float.Lerp(notes[now - 1].Loudness, note.Loudness, into / 0.08f) : note.Loudness;
                var tongue = now > 0 ? 1 - 0.45f * Math.Max(0, 1 - MathF.Abs(into - 0.015f) / 0.03f) : 1;
                var target = loudness * tongue * (1 + 0.12f * sway + wander * (0.2f + 4 * instrument.Rough))
                    * Envelope(instrument, (float)(time - start), (float)(end - time));
                step = (target - strength) / Block;

                SetLevels(instrument, levels, hertz, Math.Max(target, 0), (float)((time - start) / (end - start)));
                hiss.Set(hertz * (instrument.Vowel is null ? 1 : 5), 3);
                whisper.Set(Math.Min(hertz * 4 + 1200, 9000), 0.8f);
                breath = instrument.Breath * (1 + 2.5f * Math.Max(0, 1 - into / 0.07f));
            }
            strength += step;
            phase += hertz / Rate;
            phase -= Math.Floor(phase);
            var (sin, cos) = MathF.SinCos(MathF.Tau * (float)phase);
            // Each overtone follows from the two below it.
            var lower = 0f;
            var wave = sin;
            var sum = levels[0] * sin;
            for (var k = 1; k < levels.Length; k++)
            {
                (lower, wave) = (wave, 2 * cos * wave - lower);
                sum += levels[k] * wave;
            }
            if (breath > 0)
            {
                var air = dice.Next();
                hiss.Step(air);
                whisper.Step(air);
                sum += breath * (1.4f * hiss.Band + 0.6f * whisper.Band);
            }
            to[from + i] += 0.3f * strength * sum;
        }
    }

    static float Envelope(Instrument instrument, float since, float left) =>
        (since < instrument.Rise ? Smooth(since / instrument.Rise) : 1)
            * (left < instrument.Fall ? MathF.Pow(Math.Max(0, left / instrument.Fall), 1.5f) : 1);

    static float Smooth(float share) => share * share * (3 - 2 * share);

    /// <summary>Blown softly, the overtones fade first.</summary>
    static void SetLevels(Instrument instrument, float[] levels, float hertz, float strength, float share)
    {
        var dull = MathF.Pow(Math.Min(strength, 1.5f), 0.25f);
        var factor = 1f;
        for (var k = 0; k < levels.Length; k++)
        {
            var at = hertz * (k + 1);
            levels[k] = at > Rate * 0.42f
                ? 0
                : factor * (instrument.Vowel is { } vowel
                    ? Mouth.Answer(vowel, at, share) / MathF.Pow(k + 1, 0.7f)
                    : instrument.Harmonics[k]);
            factor *= dull;
        }
    }
}

/// <summary>What a mouth lets through; over a sound it may move from one vowel to the next.</summary>
static class Mouth
{
    public static bool Knows(char vowel) => "aeiou".Contains(vowel);

    static (float First, float Second, float Third) Of(char vowel) => vowel switch
    {
        'a' => (850, 1350, 2700),
        'e' => (520, 1850, 2600),
        'i' => (320, 2400, 3100),
        'o' => (500, 900, 2600),
        _ => (350, 700, 2500),
    };

    public static float Answer(string vowels, float hertz, float share)
    {
        var at = Math.Clamp(share, 0, 0.999f) * (vowels.Length - 1);
        var from = Of(vowels[(int)at]);
        var to = Of(vowels[Math.Min((int)at + 1, vowels.Length - 1)]);
        var part = at - (int)at;
        return Peak(hertz, float.Lerp(from.First, to.First, part), 110) + 0.7f * Peak(hertz, float.Lerp(from.Second, to.Second, part), 140)
            + 0.4f * Peak(hertz, float.Lerp(from.Third, to.Third, part), 220) + 0.004f;
    }

    static float Peak(float hertz, float middle, float width) => 1 / MathF.Sqrt(1 + MathF.Pow((hertz - middle) / width, 2));
}
