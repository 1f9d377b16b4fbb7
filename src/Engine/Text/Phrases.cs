using System.Text;

namespace Shanmen.Engine;

/// <summary>Breaks what somebody says where he would pause.</summary>
public static class Phrases
{
    /// <summary>The text with as many whole phrases in a line as fit into so many characters; a longer phrase has its own line.</summary>
    public static string InLines(string text, int longest)
    {
        var lines = new StringBuilder();
        var start = 0;
        var used = 0;
        for (var end = 1; end <= text.Length; end++)
        {
            if (end < text.Length && (!LineBreaks.IsStop(text[end - 1]) || LineBreaks.IsStop(text[end]))) continue;
            if (used > 0 && used + end - start > longest)
            {
                lines.Append('\n');
                used = 0;
            }
            lines.Append(text, start, end - start);
            used += end - start;
            start = end;
        }
        return lines.ToString();
    }
}
