namespace Shanmen.Game;

/// <summary>The pictures that tables ask for and nobody has drawn yet: lines "Atlas/name screen", the screen that will show it.</summary>
static class MissingSprites
{
    public const string File = "sprites/missing.txt";

    public static IEnumerable<(int Line, string Sprite, string Screen)> In(CheckedContent content) =>
        from line in System.IO.File.ReadLines(Path.Combine(content.Folder, File)).Index()
        let words = line.Item.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where words.Length > 0
        select (line.Index + 1, words[0], words.ElementAtOrDefault(1) ?? "");
}

/// <summary>Every picture that a row names is drawn, or waits in the list of missing ones.</summary>
sealed class PicturesAreDrawn : ContentRule
{
    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var known = Sprites.Of(new Content(content.Folder)).Names.Concat(MissingSprites.In(content).Select(missing => missing.Sprite)).ToHashSet();
        return from named in new TableSprites(content.Tables).All()
               where !known.Contains(named.Sprite)
               select Wrong(named.Row, $"There is no picture {named.Sprite}.");
    }
}

/// <summary>The list of missing pictures names only such that aren't drawn, each with the screen that waits for it.</summary>
sealed class MissingPicturesAreMissing : ContentRule
{
    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var sprites = Sprites.Of(new Content(content.Folder));
        foreach (var (line, sprite, screen) in MissingSprites.In(content))
        {
            if (sprites.Find(sprite) is not null) yield return Wrong(MissingSprites.File, line, $"{sprite} is drawn.");
            if (screen == "") yield return Wrong(MissingSprites.File, line, $"No screen waits for {sprite}.");
        }
    }
}
