/*
 * Turns the text of layout attributes into typed values and keeps no state. LayoutNode calls
 * Number, Vector and Anchor directly for a node's own attributes, while a component's property
 * goes through Read, which picks the parser by the property's type. A FormatException thrown here
 * is caught in LayoutNode.Set, which adds file and line.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Shanmen.Engine;

/// <summary>Reads the values of layout attributes.</summary>
static partial class Values
{
    public static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>One number for both, or two.</summary>
    public static Vector2 Vector(string text) => Sprite.Numbers(text) switch
    {
        [var both] => new(both),
        [var x, var y] => new(x, y),
        _ => throw new FormatException(),
    };

    /// <summary>Words (left, right, top, bottom, center; stretch, wide, tall) or numbers: two for a point, four for both corners.</summary>
    public static (Vector2 Min, Vector2 Max) Anchor(string text)
    {
        if (char.IsDigit(text[0]) || text[0] == '.')
            return Sprite.Numbers(text) switch
            {
                [var x, var y] => (new(x, y), new(x, y)),
                [var a, var b, var c, var d] => (new(a, b), new(c, d)),
                _ => throw new FormatException(),
            };
        // Words start from the centre and each changes only its axis: "left" gives (0, 0.5) for
        // both corners, "left tall" gives (0, 0) and (0, 1).
        var (min, max) = (new Vector2(0.5f), new Vector2(0.5f));
        foreach (var word in text.Split(' '))
            switch (word)
            {
                case "center": break;
                case "left": min.X = max.X = 0; break;
                case "right": min.X = max.X = 1; break;
                case "bottom": min.Y = max.Y = 0; break;
                case "top": min.Y = max.Y = 1; break;
                case "wide": (min.X, max.X) = (0, 1); break;
                case "tall": (min.Y, max.Y) = (0, 1); break;
                // Sets both axes, so it overrides the words before it; a later one still counts:
                // "stretch top" gives (0, 1) and (1, 1).
                case "stretch": (min, max) = (Vector2.Zero, Vector2.One); break;
                default: throw new FormatException();
            }
        return (min, max);
    }

    /// <summary>
    /// Runs once per attribute while the layout is read; each node built from it is handed the same
    /// boxed object, arrays included.
    /// </summary>
    public static object Read(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // XML keeps the angle brackets for itself: "[size=34]200[/size]" stands for the tags of a label.
        if (type == typeof(string)) return Tag().Replace(text.Replace("\\n", "\n"), "<$1>");
        if (type == typeof(float)) return Number(text);
        if (type == typeof(double)) return double.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(int)) return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(bool)) return bool.Parse(text);
        if (type == typeof(Vector2)) return Vector(text);
        if (type == typeof(Color)) return Color.Parse(text);
        if (type == typeof(float[])) return Sprite.Numbers(text);
        if (type == typeof(string[])) return text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Several words together are one value: "left top".
        if (type.IsEnum) return Enum.Parse(type, text.Replace(' ', ','), ignoreCase: true);
        throw new FormatException();
    }

    /// <summary>
    /// Matches only color and size tags, opening or closing; other bracketed text, such as "[b]",
    /// stays as written.
    /// </summary>
    [GeneratedRegex(@"\[(/?(?:color|size)(?:=[^\]]*)?)\]")]
    private static partial Regex Tag();
}
