namespace Shanmen.Gallery;

/// <summary>Every word that shows like a picture.</summary>
sealed class GalleryWords : Component, IGalleryScreen
{
    public void FillForGallery()
    {
        foreach (var (name, word) in Words.Of(App.Content).All)
        {
            var cell = Node.Add(name);
            cell.Size = new(176, 76);
            var shown = cell.Add("word");
            shown.Add<WordArt>().Word = name;
            shown.Scale = new(Math.Min(1, cell.Size.X / (word.Text.Length + 0.5f) / word.Size));
        }
    }
}
