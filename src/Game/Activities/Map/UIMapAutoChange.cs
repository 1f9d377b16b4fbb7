namespace Shanmen.Game.Activities;

/// <summary>The ground of the world map: one tile again and again, as far as the road climbs.</summary>
public sealed class UIMapAutoChange : Component
{
    /// <summary>A tile holds the road of four rows.</summary>
    const float oneMapHeight = 4 * UIWorldMapPanel.RowHeight;

    [Node] ItemList<Image> maps;

    /// <summary>Covers the map between two heights.</summary>
    public void LayTiles(float lowest, float highest)
    {
        var count = (int)MathF.Ceiling((highest - lowest) / oneMapHeight);
        maps.Fill(Enumerable.Range(0, count), (tile, step) => tile.Node.Anchored = new(0, lowest + step * oneMapHeight));
    }
}
