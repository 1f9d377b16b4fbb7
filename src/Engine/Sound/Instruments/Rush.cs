using System.Runtime.CompilerServices;

namespace Shanmen.Engine;

/// <summary>Wind, swings through the air, spray, leaves, fire: noise around a pitch that may move.</summary>
static class Rush
{
    const float Rate = SoundClip.Rate;
    const int Block = 32;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Play(Instrument instrument, IReadOnlyList<Note> notes, Span<float> to, Dice dice)
    {
        foreach (var note in notes)
        {
            var filter = new Filter();
            // Narrow bands hold less, so they are raised.
            var sharpness = 1 / (MathF.Pow(2, instrument.Width / 2) - MathF.Pow(2, -instrument.Width / 2));
            var start = (int)(note.Start * Rate);
            var grain = 0f;
            for (var i = 0; i < note.Length * Rate && start + i < to.Length; i++)
            {
                if (i % Block == 0) filter.Set(note.At(i / Rate), sharpness);
                filter.Step(instrument.Grains > 0 ? Grain(instrument, ref grain, dice) : dice.Next());
                to[start + i] +=
                    note.Loudness * MathF.Sqrt(1 + sharpness) * filter.Band * Strength(instrument, i / Rate, (float)note.Length);
            }
        }
    }

    static float Strength(Instrument instrument, float since, float length)
    {
        var fall = Math.Min(instrument.Fall, length);
        var left = length - since;
        return (since < instrument.Rise ? MathF.Pow(since / instrument.Rise, 1.5f) : 1)
            * (left < fall ? MathF.Pow(Math.Max(0, left / fall), 2.2f) : 1);
    }

    static float Grain(Instrument instrument, ref float grain, Dice dice)
    {
        grain *= 0.93f;
        if (MathF.Abs(dice.Next()) < instrument.Grains / Rate) grain = 4 * MathF.Pow(MathF.Abs(dice.Next()), 2);
        return grain * dice.Next();
    }
}
