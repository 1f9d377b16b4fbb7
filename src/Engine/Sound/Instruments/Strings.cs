using System.Runtime.CompilerServices;

namespace Shanmen.Engine;

/// <summary>A plucked string: a pulse runs to and fro along it and loses a little at each turn.</summary>
static class Strings
{
    const int Buffer = 4096, Mask = Buffer - 1;
    const float Rate = SoundClip.Rate;

    public static void Play(Instrument instrument, IReadOnlyList<Note> notes, Span<float> to, Dice dice)
    {
        var line = new float[Buffer];
        foreach (var note in notes)
        {
            var samples = to[Math.Min(to.Length, (int)(note.Start * Rate))..];
            // Two strings a hair apart, as fingers and wood never hold one quite still.
            Pluck(instrument, note, samples, line, dice);
            Pluck(instrument, note with { From = note.From * 1.0011f, To = note.To * 1.0011f, Loudness = note.Loudness * 0.5f },
                samples, line, dice);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Pluck(Instrument instrument, Note note, Span<float> to, float[] line, Dice dice)
    {
        // What is left after one turn: of the tone itself, and of its overtones around 4 kHz.
        var seconds = instrument.Ring * MathF.Pow(220 / note.To, 0.45f);
        var keep = MathF.Pow(10, -3 / (note.To * seconds));
        var keepHigh = MathF.Pow(10, -3 / (note.To * Math.Max(seconds * instrument.Shine, 0.02f)));
        var spread = Math.Min(0.25f, (1 - keepHigh * keepHigh / (keep * keep)) / (2 * (1 - MathF.Cos(MathF.Tau * 4000 / Rate))));
        var smooth = 0.5f - MathF.Sqrt(0.25f - spread);

        Array.Clear(line);
        var pulse = Pulse(instrument, note.Loudness, Rate / note.At(0), dice);
        // The last third can't be heard under what follows.
        var length = (int)(seconds * 0.7f * Rate);
        var fades = length - (int)(0.15f * Rate);
        var fade = 1f;
        var last = 0f;
        var slow = 0f;
        var back = 0;
        var a = 0f;
        var b = 0f;
        var c = 0f;
        var d = 0f;
        for (var i = 0; i < length && i < to.Length; i++)
        {
            if (i == 0 || note.Glide > 0 && i % 16 == 0)
            {
                // The pulse comes back between two samples: four around that place make its value.
                var delay = Rate / note.At(i / Rate) - smooth;
                back = (int)delay - 1;
                var f = delay - back;
                a = -(f - 1) * (f - 2) * (f - 3) / 6;
                b = f * (f - 2) * (f - 3) / 2;
                c = -f * (f - 1) * (f - 3) / 2;
                d = f * (f - 1) * (f - 2) / 6;
            }
            var at = i - back;
            var returned = line[at & Mask] * a + line[(at - 1) & Mask] * b + line[(at - 2) & Mask] * c + line[(at - 3) & Mask] * d;
            var turned = keep * ((1 - smooth) * returned + smooth * last);
            last = returned;
            if (i < pulse.Length) turned += pulse[i];
            line[i & Mask] = turned;
            slow += (turned - slow) * 0.002f;
            if (i > fades) fade = (length - i) / (0.15f * Rate);
            to[i] += (turned - slow) * fade;
        }
    }

    /// <summary>The pluck: a short push, and its echo from the near end of the string, which takes some overtones away.</summary>
    static float[] Pulse(Instrument instrument, float loudness, float period, Dice dice)
    {
        const int Rest = 300;
        var width =
            (int)Math.Max(3, Math.Min(period * 0.45f, Rate * 0.0007f * MathF.Pow(0.12f, instrument.Nail) / MathF.Sqrt(loudness))) + 1;
        var echo = (int)Math.Max(1, period * instrument.Pick);
        var pulse = new float[width + echo + Rest];
        for (var i = 0; i < width; i++)
        {
            var push = (0.5f - 0.5f * MathF.Cos(MathF.Tau * (i + 0.5f) / width)) * (1 + 0.35f * dice.Next());
            pulse[i] += push;
            pulse[i + echo] -= push;
        }
        // A soft finger leaves the body of the tone more than its edge.
        var soft = 0f;
        var share = 1 - MathF.Exp(-MathF.Tau * (400 + 4500 * instrument.Nail * loudness) / Rate);
        for (var i = 0; i < pulse.Length; i++) pulse[i] = soft += (pulse[i] - soft) * share;
        // Low strings get fewer pushes a second.
        var energy = MathF.Sqrt(pulse.Sum(x => x * x) / period);
        for (var i = 0; i < pulse.Length; i++) pulse[i] *= 0.2f * loudness / energy;
        return pulse;
    }
}
