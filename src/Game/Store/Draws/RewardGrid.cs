using System.Numerics;

namespace Shanmen.Game.Store;

/// <summary>Lays rewards out in even rows around its middle; they arrive one after another.</summary>
public sealed class RewardGrid : Component
{
    const int Columns = 4;
    const float FirstDelay = 0.25f, SecondsApart = 0.08f;

    /// <summary>The layout of a tile.</summary>
    public string Tile { get; set; } = "";

    /// <summary>From the middle of one tile to that of the next.</summary>
    public Vector2 Pitch { get; set; }

    /// <summary>Gives the tiles in the order of the lines, and takes the height that they need.</summary>
    public List<RewardTile> Fill(IReadOnlyList<StoreOneGoods> lines)
    {
        while (Node.Children.Count < lines.Count) Templates.Make(Tile, Node);
        for (var i = 0; i < Node.Children.Count; i++) Node.Children[i].Active = i < lines.Count;
        var rows = Math.Max(1, (lines.Count + Columns - 1) / Columns);
        Node.Size = Node.Size with { Y = rows * Pitch.Y };

        var tiles = new List<RewardTile>();
        for (var row = 0; row < rows; row++)
        {
            // Ten stand as three, four and three.
            var length = (int)MathF.Round(lines.Count * (row + 1f) / rows) - tiles.Count;
            for (var column = 0; column < length; column++)
            {
                var node = Node.Children[tiles.Count];
                var line = lines[tiles.Count];
                node.Position = Pitch * new Vector2(column - (length - 1) / 2f, (rows - 1) / 2f - row);
                node.PopInAfter(FirstDelay + SecondsApart * tiles.Count);
                tiles.Add(node.Find<RewardTile>()!);
                tiles[^1].Fill(line.Sprite, line.count.IsZero ? "" : line.CountText, line.name, line.Quality);
            }
        }
        return tiles;
    }
}
