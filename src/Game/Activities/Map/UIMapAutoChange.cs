using System.Numerics;

namespace Shanmen.Game.Activities;

/// <summary>The ground of the world map: one tile again and again, as far as the road climbs.</summary>
public sealed class UIMapAutoChange : Component
{
    /// <summary>A tile holds the road of four rows.</summary>
    const float oneMapHeight = 4 * UIWorldMapPanel.RowHeight;

    /// <summary>It reaches a little under the next, so that no window shows a seam.</summary>
    static readonly Vector2 tileSize = new(SceneTree.PageSize.X, oneMapHeight + 2);

    [Node] ItemList<Image> maps;

    /// <summary>No other drawing on the map takes so long.</summary>
    public static void ReadAhead() => Rehearsal.Instance.Picture("MapPanel/tile", tileSize);

    /// <summary>Covers the map between two heights.</summary>
    public void LayTiles(float lowest, float highest)
    {
        var count = (int)MathF.Ceiling((highest - lowest) / oneMapHeight);
        maps.Fill(Enumerable.Range(0, count), (tile, step) =>
        {
            tile.Node.Size = tileSize;
            tile.Node.Anchored = new(0, lowest + step * oneMapHeight);
        });
    }
}
