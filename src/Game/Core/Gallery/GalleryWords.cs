/*
 * Adds a node for each word, sized by its letters, since the words come from the content and not
 * from a layout.
 */
namespace Shanmen.Game;

/// <summary>Every word that shows like a picture.</summary>
sealed class GalleryWords : Component, IGalleryScreen
{
    public void FillForGallery()
    {
        foreach (var (name, word) in Words.Of(App.Content).All)
        {
            var node = Node.Add(name);
            node.Size = new(word.Text.Length * word.Size * 1.1f, word.Size * 1.35f);
            node.Add<WordArt>().Word = name;
        }
        // Five letters of size 50 are 275 wide, so they shrink to 170.5.
        foreach (var part in Node.All<WordArt>())
            if (part.Node.Size.X > 240) part.Node.Scale = new(0.62f);
    }
}
