using System.Runtime.CompilerServices;

namespace Shanmen.Engine;

/// <summary>Drums, wood, bells, gongs, blades, coins: a stroke wakes every way in which the thing can swing.</summary>
static class Struck
{
    const float Rate = SoundClip.Rate;
    const int Block = 32;

    public static void Play(Instrument instrument, IReadOnlyList<Note> notes, Span<float> to, Dice dice)
    {
        var highest = instrument.Modes.Max(mode => mode.Ratio);
        foreach (var note in notes)
        {
            var samples = to[Math.Min(to.Length, (int)(note.Start * Rate))..];
            foreach (var mode in instrument.Modes)
            {
                // No two strokes hit the same spot, and hard ones wake more of the high ways.
                var level = 0.35f * mode.Level * (1 + 0.15f * dice.Next())
                    * MathF.Pow(note.Loudness, 1 + 0.3f * MathF.Log2(Math.Max(1, mode.Ratio)));
                var wakes = instrument.Bloom * Rate * MathF.Log2(Math.Max(1, mode.Ratio)) / MathF.Log2(Math.Max(2, highest));
                Swing(instrument, note, mode, level, wakes, samples);
            }
            if (instrument.Click > 0) Stick(instrument.Click * note.Loudness, note.To, samples, dice);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Swing(Instrument instrument, Note note, Mode mode, float level, float wakes, Span<float> to)
    {
        var length = Math.Min(to.Length, (int)(mode.Seconds * Rate));
        var fade = MathF.Pow(10, -3 / (mode.Seconds * Rate));
        var (x, y) = (level, 0f);
        var turnX = 0f;
        var turnY = 0f;
        var awake = 1f;
        for (var i = 0; i < length; i++)
        {
            if (i % Block == 0)
            {
                if (i == 0 || instrument.Drop != 0 || note.Glide > 0)
                {
                    var hertz = Pitch.Up(note.At(i / Rate), instrument.Drop * MathF.Exp(-i / (instrument.Within * Rate))) * mode.Ratio;
                    if (hertz > Rate * 0.45f) return;
                    var (sin, cos) = MathF.SinCos(MathF.Tau * hertz / Rate);
                    turnX = cos * fade;
                    turnY = sin * fade;
                }
                if (wakes > 1) awake = 1 - MathF.Exp(-i / wakes);
            }
            (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
            to[i] += y * awake;
        }
    }

    static void Stick(float level, float hertz, Span<float> to, Dice dice)
    {
        var wood = new Filter(Math.Clamp(hertz * 6, 1500, 6000), 0.8f);
        var length = 0.012f * Rate;
        for (var i = 0; i < length && i < to.Length; i++)
        {
            wood.Step(dice.Next());
            to[i] += level * wood.Band * MathF.Pow(1 - i / length, 3);
        }
    }
}
