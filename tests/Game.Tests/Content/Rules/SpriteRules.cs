/*
 * Compares the sprites that TableSprites collects from the tables with the names that Sprites
 * holds for the same content, and reports rows that name an unknown one.
 */
namespace Shanmen.Game.Tests;

/// <summary>Every picture that a row names is drawn.</summary>
sealed class PicturesAreDrawn : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var known = Sprites.Of(content).Names.ToHashSet();
        return from named in new TableSprites(Tables.Of(content)).All()
               where !known.Contains(named.Sprite)
               select Wrong(named.Row, $"There is no picture {named.Sprite}.");
    }
}
