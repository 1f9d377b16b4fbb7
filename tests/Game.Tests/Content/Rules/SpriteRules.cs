namespace Shanmen.Game.Tests;

/// <summary>Pictures that rows name and nothing shows, so they needn't be drawn: lines "Atlas/name screen", the closed screen that would show it.</summary>
static class MissingSprites
{
    public const string File = "sprites/missing.txt";

    public static IEnumerable<(int Line, string Sprite, string Screen)> In(Content content) =>
        from line in TextFile.Lines(Path.Combine(content.Folder, File))
        select (line.Number, line.Words[0], line.Words.ElementAtOrDefault(1) ?? "");
}

/// <summary>Every picture that a row names is drawn, or stands in the list of missing ones.</summary>
sealed class PicturesAreDrawn : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var known = Sprites.Of(content).Names.Concat(MissingSprites.In(content).Select(missing => missing.Sprite)).ToHashSet();
        return from named in new TableSprites(Tables.Of(content)).All()
               where !known.Contains(named.Sprite)
               select Wrong(named.Row, $"There is no picture {named.Sprite}.");
    }
}

/// <summary>The list of missing pictures names only pictures that aren't drawn, each with the screen that would show it.</summary>
sealed class MissingPicturesAreMissing : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var sprites = Sprites.Of(content);
        foreach (var (line, sprite, screen) in MissingSprites.In(content))
        {
            if (sprites.Find(sprite) is not null) yield return Wrong(MissingSprites.File, line, $"{sprite} is drawn.");
            if (screen == "") yield return Wrong(MissingSprites.File, line, $"No screen would show {sprite}.");
        }
    }
}
