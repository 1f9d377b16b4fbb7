namespace Shanmen.Engine;

/// <summary>Where a line of Chinese text with words and numbers in it may end.</summary>
static class LineBreaks
{
    const string Closing = "，。、；：！？）】》」』〉〕｝”’…—～·％!),.:;?]}%";
    const string Opening = "（【《「『〈〔｛“‘([{";

    /// <summary>A space that holds its neighbours together.</summary>
    const int Glue = '\u00A0';

    /// <summary>Whether the second of two neighbours may begin a new line.</summary>
    public static bool Between(int left, int right)
    {
        if (IsSpace(right) || In(Closing, right) || In(Opening, left) || left == Glue || right == Glue) return false;
        return IsSpace(left) || IsWide(left) || IsWide(right);
    }

    /// <summary>Where one would pause while reading.</summary>
    public static bool IsStop(int character) => In("，,。；：！？", character);

    public static bool IsSpace(int character) => character is ' ' or '\u3000';

    /// <summary>Chinese characters and signs, which need no word to stay together.</summary>
    static bool IsWide(int character) => character >= 0x2E80;

    static bool In(string signs, int character) => character <= char.MaxValue && signs.Contains((char)character);
}
