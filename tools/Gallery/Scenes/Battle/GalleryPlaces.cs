/*
 * Lays out a clipped cell for each map of the content, three to a row and each at a third of the
 * field's size, and puts the map's foreground prefab into it.
 */
using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Gallery;

/// <summary>All places of the battle, without anybody in them.</summary>
sealed class GalleryPlaces : Component, IGalleryScreen
{
    const int Columns = 3;
    const float Scale = 1f / Columns;
    static readonly Vector2 Field = new(750, 768);

    public void FillForGallery()
    {
        foreach (var (i, map) in Places.Of(App.Content).Maps.Index())
        {
            var cell = Node.Add(map);
            cell.Size = Field;
            cell.Scale = new(Scale);
            cell.Clips = true;
            // Cells are 250 by 256 apart: map 0 lands at (-250, 512), map 4 at (0, 256).
            cell.Position = Field * Scale * new Vector2(i % Columns - 1, 2 - i / Columns);
            var place = Templates.Make(Const.Prefab + Const.Fg + map, cell)!.Get<FgItem>()!;
            place.Front.SetParent(cell);
        }
    }
}
