using System.Collections.Concurrent;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// The machine has no font with Chinese characters. The message tells the player what to install, in English too, as Chinese may not
/// show.
/// </summary>
public sealed class MissingFontException() : Exception(
    "找不到中文字体，请安装“Noto Serif CJK SC”。\n"
    + "Shanmen needs a font with Chinese characters.\nPlease install Noto Serif CJK SC\n(on Debian and Ubuntu the package fonts-noto-cjk).");

/// <summary>How a face draws one character. The advance counts in font sizes.</summary>
readonly record struct Glyph(ushort Id, byte Face, float Advance);

/// <summary>
/// The machine's faces that write the game's texts: one for nearly everything, and for what it lacks others,
/// character by character. Shared by all apps and safe from several threads.
/// </summary>
public sealed class Fonts
{
    const int PageBits = 8;

    readonly Lock gate = new();
    readonly List<SKTypeface> faces = [];
    readonly ConcurrentDictionary<(byte Face, int Quarters), SKFont> sized = new();
    // Packed glyphs by character; 0 is not looked up yet. Two threads may fill in the same answer.
    readonly ulong[]?[] glyphs = new ulong[(0x10FFFF >> PageBits) + 1][];
    bool allNamed;

    public Fonts()
    {
        // Skia's own 2 MB hold a few hundred outlined characters: too few for one full page.
        SKGraphics.SetFontCacheLimit(32 << 20);
        // It doesn't count the 80 KB that each size and outline takes before its first letter. The fullest page has sixty of them.
        SKGraphics.SetFontCacheCountLimit(96);
        foreach (var name in Names)
            if (Named(name) is { } face)
            {
                faces.Add(face);
                break;
            }
        if (faces.Count == 0) faces.Add(Matching('侠') ?? throw new MissingFontException());
        var font = Sized(0, 100);
        Middle = -(MiddleOf(font, '国') + MiddleOf(font, '0')) / 2 / font.Size;
    }

    public static Fonts Of(Content content) => content.Part(static _ => new Fonts());

    /// <summary>How far above the baseline the middle of characters and digits lies, in font sizes.</summary>
    public float Middle { get; }

    /// <summary>Serifs first, as the pages are drawn with; then what Linux, Windows and macOS bring along.</summary>
    static string[] Names =>
    [
        "Noto Serif CJK SC", "Noto Serif SC", "Source Han Serif SC", "Source Han Serif CN", "Songti SC",
        "Noto Sans CJK SC", "Noto Sans SC", "Source Han Sans SC", "Microsoft YaHei", "PingFang SC", "Hiragino Sans GB",
        "WenQuanYi Zen Hei", "WenQuanYi Micro Hei", "SimHei", "SimSun",
    ];

    internal Glyph Find(int character)
    {
        var page = glyphs[character >> PageBits] ??= new ulong[1 << PageBits];
        ref var packed = ref page[character & (1 << PageBits) - 1];
        if (packed == 0) packed = LookUp(character);
        return new((ushort)packed, (byte)(packed >> 16), BitConverter.UInt32BitsToSingle((uint)(packed >> 32)));
    }

    /// <summary>A font that everybody shares: never change or dispose it.</summary>
    internal SKFont Sized(byte face, float size) =>
        sized.GetOrAdd((face, (int)MathF.Round(size * 4)), static (key, self) => self.Make(key.Face, key.Quarters / 4f), this);

    SKFont Make(byte face, float size)
    {
        lock (gate)
        {
            return new SKFont(faces[face], size)
            {
                Subpixel = true,
                LinearMetrics = true,
                Hinting = SKFontHinting.None,
                Embolden = faces[face].FontWeight < (int)SKFontStyleWeight.SemiBold,
            };
        }
    }

    ulong LookUp(int character)
    {
        const ulong known = 1ul << 24;
        lock (gate)
        {
            var face = FaceOf(character);
            var font = Sized(face, 100);
            Span<ushort> glyph = [font.GetGlyph(character)];
            Span<float> width = [0];
            font.GetGlyphWidths(glyph, width, default);
            // Rounded, so that ten characters are as wide as ten font sizes.
            var advance = MathF.Round(width[0] / font.Size * 1000) / 1000;
            return (ulong)BitConverter.SingleToUInt32Bits(advance) << 32 | known | (ulong)face << 16 | glyph[0];
        }
    }

    byte FaceOf(int character)
    {
        if (Known(character) is { } known) return known;
        // Without a language the system picks a Japanese face for Chinese characters.
        if (!allNamed)
        {
            allNamed = true;
            foreach (var name in Names)
                if (Named(name) is { } face && faces.TrueForAll(other => other.FamilyName != face.FamilyName)) faces.Add(face);
            if (Known(character) is { } found) return found;
        }
        if (faces.Count > byte.MaxValue || Matching(character) is not { } matching) return 0;
        faces.Add(matching);
        return (byte)(faces.Count - 1);
    }

    byte? Known(int character)
    {
        var at = faces.FindIndex(face => Has(face, character));
        return at < 0 ? null : (byte)at;
    }

    static SKTypeface? Named(string name) =>
        SKFontManager.Default.MatchFamily(name, SKFontStyle.Bold) is { } face && Has(face, '侠') ? face : null;

    static SKTypeface? Matching(int character) =>
        SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, ["zh-Hans"], character);

    static bool Has(SKTypeface face, int character)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(character);
    }

    static float MiddleOf(SKFont font, char character)
    {
        using var shape = font.GetGlyphPath(font.GetGlyph(character));
        return shape.TightBounds.MidY;
    }
}
