using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>A colour with opacity, one byte a channel.</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255);
    public static readonly Color Black = new(0, 0, 0);

    /// <summary>What each channel gives to a grey. Together they are less than one, so that paper and gold look dull too.</summary>
    internal static Vector3 GreyShares => new(0.26f, 0.5f, 0.1f);

    public SKColor Skia => new(R, G, B, A);

    /// <summary>As bright, without colour; see <see cref="Node.Grey"/>.</summary>
    public Color ToGrey()
    {
        var grey = Byte(Vector3.Dot(GreyShares, new(R, G, B)) / 255);
        return new(grey, grey, grey, A);
    }

    public Color WithAlpha(float alpha) => this with { A = Byte(alpha) };

    public Vector4 ToVector() => new Vector4(R, G, B, A) / 255;

    public static Color From(Vector4 v) => new(Byte(v.X), Byte(v.Y), Byte(v.Z), Byte(v.W));

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading "#".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return false;
        if (text.Length == 6) value = value << 8 | 0xFF;
        color = new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
