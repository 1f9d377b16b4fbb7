using System.Globalization;
using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>Glyphs of one colour and size that are drawn together.</summary>
/// <param name="Color">Null where the text has the label's own colour.</param>
readonly record struct TextPiece(SKTextBlob Blob, Color? Color, float Size);

/// <summary>
/// Turns a label's text into lines of glyphs. Each app has one, whose lists serve all its labels in turn.
/// Positions count from the block's upper edge downward and from the point to which the lines are aligned.
/// </summary>
sealed class Typesetter : IDisposable
{
    /// <summary>Height of a single line in font sizes: characters with their outline, and the tails of letters.</summary>
    const float LineHeight = 1.2f;

    /// <summary>A last line shorter than this share of the width is evened out, in texts of up to so many lines.</summary>
    const float Lost = 0.35f;
    const int MostEvened = 4;

    struct Sign
    {
        public int Character;
        public int Style;
        public Glyph Glyph;
        public float Width;
        public Vector2 At;
    }

    readonly record struct Style(Color? Color, float Size);
    readonly record struct Line(int Start, int End, float Width, float Size);

    readonly SKTextBlobBuilder builder = new();
    readonly List<Style> styles = [];
    readonly List<Line> lines = [];
    readonly Stack<Color?> colors = new();
    readonly Stack<float> sizes = new();
    Sign[] signs = new Sign[64];
    int count;
    float between;
    Fonts fonts = null!;

    public SKPaint Fill { get; } = new() { IsAntialias = true };
    public SKPaint Stroke { get; } = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Characters of the text that was read last, without tags and line ends.</summary>
    public int Characters { get; private set; }

    /// <summary>Takes in a text with its tags; what is no complete tag stays text.</summary>
    public void Read(string text, float size, float spread, Fonts from)
    {
        fonts = from;
        between = spread;
        count = Characters = 0;
        styles.Clear();
        styles.Add(new(null, size));
        if (signs.Length < text.Length) signs = new Sign[text.Length * 2];
        var rest = text.AsSpan();
        if (!rest.Contains('<'))
        {
            ReadPlain(rest);
            return;
        }
        colors.Clear();
        sizes.Clear();
        while (rest.Length > 0)
        {
            var length = ReadTag(rest, size);
            if (length == 0)
            {
                var next = rest[1..].IndexOf('<');
                length = next < 0 ? rest.Length : next + 1;
                ReadPlain(rest[..length]);
            }
            rest = rest[length..];
        }
    }

    void ReadPlain(ReadOnlySpan<char> text)
    {
        var style = styles.Count - 1;
        var size = styles[style].Size;
        foreach (var rune in text.EnumerateRunes())
        {
            var character = rune.Value;
            if (character != '\n' && IsInvisible(rune)) continue;
            ref var sign = ref signs[count++];
            sign.Character = character;
            sign.Style = style;
            if (character == '\n') continue;
            sign.Glyph = fonts.Find(character);
            sign.Width = sign.Glyph.Advance * size + between;
            Characters++;
        }
    }

    static bool IsInvisible(Rune rune) => rune.Value < ' ' || (rune.Value > 127 &&
        (rune.Value is >= 0xFE00 and <= 0xFE0F || Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format));

    /// <returns>The tag's length, 0 where none begins.</returns>
    int ReadTag(ReadOnlySpan<char> text, float size)
    {
        var end = text.IndexOf('>');
        if (text[0] != '<' || end < 0) return 0;
        var tag = text[1..end];
        if (tag.SequenceEqual("/color") && colors.Count > 0) colors.Pop();
        else if (tag.SequenceEqual("/size") && sizes.Count > 0) sizes.Pop();
        else if (tag.StartsWith("color=#") && Color.TryParse(tag[6..], out var color)) colors.Push(color);
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var points)
            && points is > 0 and < 1000)
            sizes.Push(points);
        else return 0;
        styles.Add(new(colors.TryPeek(out var inner) ? inner : null, sizes.TryPeek(out var own) ? own : size));
        return end + 1;
    }

    /// <summary>
    /// Cuts the text into lines and gives each character its place. A word or two left over for the last line would look
    /// lost there: the lines above then break earlier, so that all are about as long.
    /// </summary>
    /// <param name="width">Where lines break; infinity leaves them whole.</param>
    /// <param name="side">0 for lines that begin at the same point, 1 for lines that end there, one half for centred ones.</param>
    /// <returns>Width and height of the block.</returns>
    public Vector2 Place(float width, float side, float spacing)
    {
        lines.Clear();
        if (count == 0) return Vector2.Zero;
        Break(width);
        var even = width;
        var last = lines[^1];
        if (lines.Count is > 1 and <= MostEvened && last.Width < width * Lost && signs[last.Start - 1].Character != '\n')
            even = BreakEvenly(width);
        if (!EndsAtStops())
        {
            // Lines of unequal length read better than a word torn in two, if they are no more.
            var needed = lines.Count;
            Break(width, atStops: true);
            if (lines.Count > needed || !EndsAtStops()) Break(even);
        }
        var block = Vector2.Zero;
        var above = 0f;
        foreach (var line in lines)
        {
            block.Y += (above == 0 ? LineHeight * line.Size : spacing * (above + line.Size)) / 2;
            above = line.Size;
            block.X = Math.Max(block.X, line.Width);
            var at = new Vector2(-side * line.Width, block.Y + fonts.Middle * line.Size);
            for (var i = line.Start; i < line.End; i++)
            {
                signs[i].At = at;
                at.X += signs[i].Width;
            }
        }
        block.Y += LineHeight * above / 2;
        return block;
    }

    /// <summary>Tries narrower widths that take no more lines. The best one ends lines behind a comma or a full stop.</summary>
    /// <returns>The width that it took.</returns>
    float BreakEvenly(float width)
    {
        var needed = lines.Count;
        var best = width;
        var most = 0;
        for (var step = 1; step <= 10; step++)
        {
            var tried = width * (1 - step * 0.05f);
            Break(tried);
            if (lines.Count > needed) break;
            var stops = 0;
            foreach (var line in lines)
                if (line.End < count && line.End > line.Start && LineBreaks.IsStop(signs[line.End - 1].Character)) stops++;
            if (stops >= most)
            {
                best = tried;
                most = stops;
            }
        }
        Break(best);
        return best;
    }

    bool EndsAtStops()
    {
        foreach (var (start, end, _, _) in lines)
            if (end < count && end > start && signs[end].Character != '\n' && !LineBreaks.IsStop(signs[end - 1].Character)) return false;
        return true;
    }

    void Break(float width, bool atStops = false)
    {
        lines.Clear();
        // A node made as wide as its text holds it, whatever the rounding.
        width += 0.1f;
        var start = 0;
        var canBreak = 0;
        var x = 0f;
        for (var i = 0; i < count; i++)
        {
            var character = signs[i].Character;
            if (character == '\n')
            {
                EndLine(start, i);
                start = i + 1;
                x = 0;
                continue;
            }
            if (i > start && LineBreaks.Between(signs[i - 1].Character, character)
                && (!atStops || LineBreaks.IsStop(signs[i - 1].Character))) canBreak = i;
            x += signs[i].Width;
            if (x <= width || i == start || LineBreaks.IsSpace(character)) continue;
            // A word that is longer than the line breaks anywhere.
            var end = canBreak > start ? canBreak : i;
            EndLine(start, end);
            start = end;
            x = 0;
            i = end - 1;
        }
        EndLine(start, count);
    }

    void EndLine(int start, int end)
    {
        var width = 0f;
        var size = 0f;
        // Spaces where a line was broken take no part in its alignment.
        if (end < count && signs[end].Character != '\n')
            while (end > start && LineBreaks.IsSpace(signs[end - 1].Character)) end--;
        for (var i = start; i < end; i++)
        {
            width += signs[i].Width;
            size = Math.Max(size, styles[signs[i].Style].Size);
        }
        if (end > start) width -= between;
        if (size == 0) size = styles[signs[Math.Min(start, count - 1)].Style].Size;
        lines.Add(new(start, end, width, size));
    }

    /// <summary>The first characters of the text, as its lines hold them.</summary>
    public List<string> Written(int shown)
    {
        var written = new List<string>();
        var line = new StringBuilder();
        var last = EndOf(shown);
        foreach (var (start, end, _, _) in lines)
        {
            line.Clear();
            for (var i = start; i < Math.Min(end, last); i++) line.Append(new Rune(signs[i].Character).ToString());
            written.Add(line.ToString());
        }
        return written;
    }

    /// <summary>Makes what is drawn of the first characters, one piece a colour and size.</summary>
    public void Cut(int shown, float scale, List<TextPiece> pieces)
    {
        var piece = 0;
        var run = 0;
        var last = EndOf(shown);
        for (var i = 1; i <= last; i++)
        {
            var ends = i == last || signs[i].Style != signs[piece].Style;
            if (!ends && signs[i].Glyph.Face == signs[run].Glyph.Face) continue;
            AddRun(run, i, scale);
            run = i;
            if (!ends) continue;
            var style = styles[signs[piece].Style];
            if (builder.Build() is { } blob) pieces.Add(new(blob, style.Color, style.Size * scale));
            piece = i;
        }
    }

    int EndOf(int shown)
    {
        if (shown >= Characters) return count;
        var end = 0;
        for (; shown > 0; end++)
            if (signs[end].Character != '\n') shown--;
        return end;
    }

    void AddRun(int start, int end, float scale)
    {
        var visible = 0;
        for (var i = start; i < end; i++)
            if (IsDrawn(signs[i].Character)) visible++;
        if (visible == 0) return;
        var first = signs[start];
        var buffer = builder.AllocateRawPositionedRun(fonts.Sized(first.Glyph.Face, styles[first.Style].Size * scale), visible);
        var ids = buffer.Glyphs;
        var places = buffer.Positions;
        for (int i = start, to = 0; i < end; i++)
        {
            if (!IsDrawn(signs[i].Character)) continue;
            ids[to] = signs[i].Glyph.Id;
            places[to++] = new(signs[i].At.X * scale, signs[i].At.Y * scale);
        }
    }

    static bool IsDrawn(int character) => character != '\n' && !LineBreaks.IsSpace(character);

    public void Dispose()
    {
        builder.Dispose();
        Fill.Dispose();
        Stroke.Dispose();
    }
}
