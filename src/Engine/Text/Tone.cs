namespace Shanmen.Engine;

/// <summary>A named look of text: its colour, and the outline that lifts it from what lies behind.</summary>
/// <param name="Thickness">Width of the outline's stroke in font sizes; half of it shows.</param>
public readonly record struct Tone(Color Color, Color Outline = default, float Thickness = 0.2f)
{
    /// <summary>All looks. Cream and gold stand on dark or coloured ground, the others on paper.</summary>
    public static Tone Of(string name) => name switch
    {
        "light" => new(Rgb(0xFFF6DF), Rgb(0x24110A)),
        "gold" => new(Rgb(0xFFE08A), Rgb(0x24110A)),
        "title" => new(Rgb(0xFFF6DF), Rgb(0x5C1410), 0.24f),
        "ink" => new(Rgb(0x4A2A12)),
        "label" => new(Rgb(0x7D5A32)),
        "gain" => new(Rgb(0x2C7424)),
        "loss" => new(Rgb(0xB02A1C)),
        // On buttons, the button's own dark shade.
        "on-red" => new(Rgb(0xFFF6DF), Rgb(0x4A0F08)),
        "on-green" => new(Rgb(0xFFF6DF), Rgb(0x1D3F16)),
        "on-gold" => new(Rgb(0xFFF6DF), Rgb(0x6B3C06)),
        "on-blue" => new(Rgb(0xFFF6DF), Rgb(0x0F2A44)),
        "on-disabled" => Of("light"),
        _ => throw new ArgumentException($"There is no tone \"{name}\"; Tone.cs has them all."),
    };

    static Color Rgb(int value) => new((byte)(value >> 16), (byte)(value >> 8), (byte)value);
}
