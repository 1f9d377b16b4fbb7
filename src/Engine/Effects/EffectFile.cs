using System.Globalization;
using System.Numerics;

namespace Shanmen.Engine;

public enum EffectLayer { Ground, Behind, Front }

/// <summary>A number that changes over the life of a part: pairs of share (0 to 1) and value, reached straight or softly.</summary>
readonly record struct Curve((float Share, float Value, bool Soft)[] Keys)
{
    public float At(float share)
    {
        if (share <= Keys[0].Share) return Keys[0].Value;
        for (var i = 1; i < Keys.Length; i++)
        {
            var (from, to) = (Keys[i - 1], Keys[i]);
            if (share >= to.Share) continue;
            var way = (share - from.Share) / (to.Share - from.Share);
            if (to.Soft) way = (1 - MathF.Cos(way * MathF.PI)) / 2;
            return from.Value + (to.Value - from.Value) * way;
        }
        return Keys[^1].Value;
    }
}

/// <summary>One building block of an effect: a shape, or several pieces of it, from one moment to another.</summary>
sealed class EffectPart
{
    public string[] Shapes = [];
    public string? Color;
    public EffectLayer Layer = EffectLayer.Front;
    public float From, To = 0.3f, Each;
    public int Count = 1;
    public Vector2 At, Spread, Size, Throw, Angle, Orbit;
    public float Fall, Turns = 1, Flips;
    /// <summary>Share of the circle over which pieces that circle are spread.</summary>
    public float Arc = 1;
    /// <summary>Share of the size that is left to the last of several pieces.</summary>
    public float Taper = 1;
    public bool Stretch, Aimed, Along;
    public Curve Scale = Still(1), Alpha = Still(1), X = Still(0), Y = Still(0), Turn = Still(0), Fly = Still(0);

    static Curve Still(float value) => new([(0, value, false)]);

    /// <summary>Pieces of several sizes come in this many, so that their images serve again.</summary>
    public int Sizes => Size.X == Size.Y ? 1 : 4;

    public float SizeAt(int step) => Sizes == 1 ? Size.X : Size.X + (Size.Y - Size.X) * step / (Sizes - 1);

    public float End => To + Each * (Count - 1);
}

/// <summary>
/// An effect as its file says it: a line a part, a building block first, then words and values in pairs.
/// Lists are joined by commas, ranges by "..", changes are "share:value" pairs or a range; "share~value" is reached softly.
/// Pieces that come one after the other ("each") go the same way: with "along", which lets them look where they go, and
/// "taper" they are a snake. Where they circle ("orbit"), "arc" says how far apart.
/// </summary>
sealed class EffectFile
{
    // What each block does when its line says nothing else.
    static string? Preset(string block) => block switch
    {
        "slash" => "layer front alpha 0.7:1,1:0",
        "burst" => "layer front count 6 throw 40..80 angle 20..160 scale 1..0.4 fall 30",
        "ring" => "layer ground scale 0:0.4,0.2:1.04,0.35:1 alpha 0.75:1,1:0",
        "beam" => "layer front stretch yes aimed yes alpha 0:0,0.1:1,0.8:1,1:0",
        "aura" => "layer behind scale 0:0.9,0.5:1.05,1:0.9 alpha 0:0,0.1:1,0.85:1,1:0",
        "rain" => "layer front count 6 spread 80,10 y 130..0 each 0.04 alpha 0:0,0.15:1,0.9:1,1:0",
        "trail" => "layer front aimed yes alpha 0:0,0.2:1,0.7:1,1:0",
        "shot" => "layer front aimed yes fly 0..1",
        "flash" => "layer front scale 0:0.6,0.4:1.15,1:0.9",
        "smoke" => "layer behind y 0..30 scale 0:0.55,1:1.25 alpha 0.6:1,1:0",
        "circle" => "layer front count 6 orbit 80,22 alpha 0:0,0.1:1,0.9:1,1:0",
        "glyph" => "layer ground scale 0:0,0.06:1.05,0.1:1 alpha 0.75:1,1:0",
        _ => null,
    };

    public List<EffectPart> Parts { get; } = [];

    /// <summary>Seconds from its beginning to the end of the last part, or to where it begins again.</summary>
    public float Length { get; private set; }

    /// <summary>Repeats until somebody ends it: "loop 2", or "loop 0.5..2" where the beginning shows only once.</summary>
    public bool Loops { get; private set; }
    public float LoopsFrom { get; private set; }

    /// <summary>Parts that begin behind the loop show when it is over; without such parts it is the same as the length.</summary>
    public float End { get; private set; }

    public static EffectFile Read(string file)
    {
        var effect = new EffectFile();
        TextFile.Read(file, words =>
        {
            if (words is ["loop", var length])
            {
                var span = Pair(length);
                effect.Loops = true;
                effect.LoopsFrom = length.Contains("..") ? span.X : 0;
                effect.Length = span.Y;
                return;
            }
            var preset = Preset(words[0]) ?? throw new FormatException($"there is no building block {words[0]}");
            var part = new EffectPart();
            Set(part, preset.Split(' '));
            Set(part, words[1..]);
            if (part.Shapes.Length == 0) throw new FormatException("a part needs a shape");
            if (part.To <= part.From || part.Count < 1) throw new FormatException("a part needs a time and a count above 0");
            effect.Parts.Add(part);
        });
        if (!effect.Loops) effect.Length = effect.Parts.Select(part => part.End).DefaultIfEmpty(0).Max();
        effect.End = effect.Parts.Where(part => part.From >= effect.Length).Select(part => part.End).DefaultIfEmpty(effect.Length).Max();
        return effect;
    }

    static void Set(EffectPart part, string[] words)
    {
        if (words.Length % 2 != 0) throw new FormatException($"\"{words[^1]}\" has no value");
        for (var i = 0; i < words.Length; i += 2)
        {
            var value = words[i + 1];
            switch (words[i])
            {
                case "shape": part.Shapes = value.Split(','); break;
                case "color": part.Color = value; break;
                case "layer": part.Layer = Enum.Parse<EffectLayer>(value, ignoreCase: true); break;
                case "time": (part.From, part.To) = Range(value); break;
                case "each": part.Each = TextFile.Number(value); break;
                case "count": part.Count = int.Parse(value, CultureInfo.InvariantCulture); break;
                case "at": part.At = Point(value); break;
                case "spread": part.Spread = Point(value); break;
                case "size": part.Size = Pair(value); break;
                case "throw": part.Throw = Pair(value); break;
                case "angle": part.Angle = Pair(value); break;
                case "fall": part.Fall = TextFile.Number(value); break;
                case "orbit": part.Orbit = Point(value); break;
                case "arc": part.Arc = TextFile.Number(value); break;
                case "turns": part.Turns = TextFile.Number(value); break;
                case "flips": part.Flips = TextFile.Number(value); break;
                case "taper": part.Taper = TextFile.Number(value); break;
                case "along": part.Along = value == "yes"; break;
                case "stretch": part.Stretch = value == "yes"; break;
                case "aimed": part.Aimed = value == "yes"; break;
                case "scale": part.Scale = Keys(value); break;
                case "alpha": part.Alpha = Keys(value); break;
                case "x": part.X = Keys(value); break;
                case "y": part.Y = Keys(value); break;
                case "turn": part.Turn = Keys(value); break;
                case "fly": part.Fly = Keys(value); break;
                default: throw new FormatException($"nothing is called {words[i]}");
            }
        }
    }

    static (float, float) Range(string text) =>
        text.Split("..") is [var from, var to]
            ? (TextFile.Number(from), TextFile.Number(to))
            : throw new FormatException($"\"{text}\" is no range");

    static Vector2 Pair(string text) => text.Contains("..") ? new(Range(text).Item1, Range(text).Item2) : new(TextFile.Number(text));

    static Vector2 Point(string text) => text.Split(',') is [var x, var y]
        ? new(TextFile.Number(x), TextFile.Number(y))
        : throw new FormatException($"\"{text}\" is no x,y");

    static Curve Keys(string text)
    {
        if (text.IndexOfAny([':', '~']) < 0)
            return text.Contains("..")
                ? new([(0, Range(text).Item1, false), (1, Range(text).Item2, false)])
                : new([(0, TextFile.Number(text), false)]);
        return new([.. text.Split(',')
            .Select(key => key.Split(':', '~') is [var at, var value] ? (TextFile.Number(at), TextFile.Number(value), key.Contains('~'))
            : throw new FormatException($"\"{key}\" is no share:value"))]);
    }
}
