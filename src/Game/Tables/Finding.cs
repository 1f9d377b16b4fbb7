namespace Shanmen.Game;

/// <summary>
/// Something wrong in the content: the file within the content folder, the line in it (0 for the whole file),
/// the rule that it breaks, and a sentence. Where the sentence names the file itself, the first is empty.
/// </summary>
public sealed record Finding(string File, int Row, string Rule, string Text)
{
    public override string ToString() => File.Length == 0 ? Text : Row > 0 ? $"{File}, line {Row}: {Text}" : $"{File}: {Text}";
}
