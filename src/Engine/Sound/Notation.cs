namespace Shanmen.Engine;

/// <summary>A written note, in beats: steps of the scale that sound together, or none for a stroke at the instrument's own pitch.</summary>
readonly record struct Written(double Start, double Length, int[] Steps, float Loudness, char Mark);

/// <summary>
/// Reads a line of numbered notation. A note takes a beat; notes in brackets share one; bar lines are checked.
/// <code>
/// 1 2 3 5 6   steps of the scale        5' 5,   an octave higher, lower     1+5   together
/// x           a stroke                  -       the note before goes on     0     silence
/// ! ?         stressed, softer          ~       rolled                      ^ /   from the step above, from the one below
/// pp p mp mf f ff                       how loud from here on
/// </code>
/// </summary>
sealed class Notation
{
    const string Marks = "!?~^/";

    readonly string[] words;
    readonly int beats;
    readonly List<Written> notes = [];
    float loudness = 1;
    int next;

    Notation(string text, int beats)
    {
        words = text.Replace("(", " ( ").Replace(")", " ) ").Replace("|", " | ").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        this.beats = beats;
    }

    /// <summary>The notes of a line and its length in beats.</summary>
    public static (List<Written> Notes, double Length) Read(string text, int beats)
    {
        var line = new Notation(text, beats);
        var time = 0.0;
        var bar = 0.0;
        while (line.next < line.words.Length)
        {
            if (line.words[line.next] == "|")
            {
                line.next++;
                if (time != bar) line.EndBar(time - bar);
                bar = time;
            }
            else time += line.Item(time, 1);
        }
        if (time != bar) line.EndBar(time - bar);
        return (line.notes, time);
    }

    void EndBar(double length)
    {
        if (Math.Abs(length - beats) > 1e-6)
            throw new FormatException($"a bar has {length:0.##} beats before \"{string.Join(' ', words.Take(next).TakeLast(8))}\"");
    }

    /// <summary>Reads one note or bracket that takes so many beats; tells how much time has passed.</summary>
    double Item(double start, double length)
    {
        var word = words[next++];
        switch (word)
        {
            case "(": return Bracket(start, length);
            case ")" or "|": throw new FormatException($"\"{word}\" stands alone");
            case "0": return length;
            case "-":
                if (notes.Count == 0 || Math.Abs(notes[^1].Start + notes[^1].Length - start) > 1e-6)
                    throw new FormatException("\"-\" has no note to lengthen");
                notes[^1] = notes[^1] with { Length = notes[^1].Length + length };
                return length;
            case "pp" or "p" or "mp" or "mf" or "f" or "ff":
                loudness = word switch { "pp" => 0.35f, "p" => 0.5f, "mp" => 0.7f, "mf" => 1, "f" => 1.25f, _ => 1.5f };
                return 0;
        }
        var pitch = word.TrimEnd(Marks.ToCharArray());
        var marks = word[pitch.Length..];
        var stress = marks.Contains('!') ? 1.35f : marks.Contains('?') ? 0.6f : 1;
        notes.Add(new(start, length, pitch == "x" ? [] : [.. pitch.Split('+').Select(Step)], loudness * stress,
            marks.FirstOrDefault(mark => "~^/".Contains(mark))));
        return length;
    }

    double Bracket(double start, double length)
    {
        // How many share the time is only known at the closing bracket.
        var open = next;
        var depth = 1;
        var members = 0;
        for (var i = open; depth > 0; i++)
        {
            if (i == words.Length) throw new FormatException("a bracket isn't closed");
            if (depth == 1 && words[i] is not (")" or "pp" or "p" or "mp" or "mf" or "f" or "ff")) members++;
            depth += words[i] == "(" ? 1 : words[i] == ")" ? -1 : 0;
        }
        for (var time = start; words[next] != ")";) time += Item(time, length / members);
        next++;
        return length;
    }

    /// <summary>Steps are counted from the key's 1: an octave has seven, of which tunes here use five.</summary>
    static int Step(string text)
    {
        var digit = text.Length > 0 ? text[0] - '0' : 0;
        if (digit is < 1 or > 7 || text.Skip(1).Any(mark => mark is not ('\'' or ','))) throw new FormatException($"\"{text}\" is no note");
        return digit - 1 + 7 * (text.Count(mark => mark == '\'') - text.Count(mark => mark == ','));
    }
}
