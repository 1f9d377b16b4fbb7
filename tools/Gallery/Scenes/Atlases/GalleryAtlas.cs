using System.Numerics;

namespace Shanmen.Gallery;

/// <summary>All drawings of an atlas: large on paper, small on dark wood.</summary>
sealed class GalleryAtlas : Component, IGalleryScreen
{
    static readonly Color wood = Color.Parse("4A2E20");

    public string Atlas { get; set; } = "";

    public void FillForGallery()
    {
        var sprites = Sprites.Of(App.Content);
        foreach (var name in sprites.Names.Where(name => name.StartsWith(Atlas + "/") && sprites.Find(name)!.Name == name)
            .Order(StringComparer.Ordinal))
        {
            var cell = Node.Add(name);
            cell.Size = new Vector2(118, 76);
            Show(name, cell, 72, -22);
            var ground = cell.Add("wood");
            ground.Size = new Vector2(42, 76);
            ground.Position = new Vector2(38, 0);
            ground.Add<Fill>().Color = wood;
            Show(name, ground, 38, 0);
        }
    }

    static void Show(string name, Node parent, float size, float x)
    {
        var node = parent.Add("picture");
        node.Size = new Vector2(size);
        node.Position = new Vector2(x, 0);
        var image = node.Add<Image>();
        image.Sprite = name;
        image.Fit = true;
    }
}
