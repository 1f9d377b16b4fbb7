using System.Numerics;

namespace Shanmen.Engine;

public enum Direction { Across, Down }

/// <summary>A component that knows how large it wants to be.</summary>
public interface IPreferSize
{
    Vector2 PreferredSize { get; }
}

/// <summary>
/// Places the active children one after another, or in rows of a grid, and leaves out the inactive ones. A child
/// without a size of its own takes the one that its text needs.
/// </summary>
public sealed class Stack : Component
{
    readonly List<(Node Node, Vector2 Size)> sizes = [];

    public Direction Direction { get; set; }

    /// <summary>Room between two children; in a grid also between its rows.</summary>
    public Vector2 Spacing { get; set; } = new(8);

    /// <summary>Room at the edges, across and down.</summary>
    public Vector2 Padding { get; set; }

    /// <summary>Children a row (or a column, when the direction is down); 0 puts all into one.</summary>
    public int Columns { get; set; }

    /// <summary>Begins at the left or upper edge rather than in the middle.</summary>
    public bool FromStart { get; set; }

    /// <summary>The node takes the length that its children need.</summary>
    public bool Hug { get; set; }

    protected override void LateStep() => Place();

    protected override void Enabled() => Place();

    /// <summary>Places all stacks below a node and above it now, inner ones first, so that its places and sizes can be read.</summary>
    public static void PlaceAround(Node node)
    {
        PlaceBelow(node);
        for (var above = node.Parent; above is not null; above = above.Parent) PlaceOwn(above);

        static void PlaceBelow(Node node)
        {
            foreach (var child in node.ChildList)
                if (child.Active) PlaceBelow(child);
            PlaceOwn(node);
        }

        static void PlaceOwn(Node node)
        {
            if (node.Get<Stack>() is { On: true } stack) stack.Place();
        }
    }

    /// <summary>Places the children now instead of before the next drawing.</summary>
    public void Place()
    {
        var across = Direction == Direction.Across;
        sizes.Clear();
        foreach (var child in Node.ChildList)
            if (child.Active) sizes.Add((child, Turn(SizeOf(child))));
        if (sizes.Count == 0)
        {
            if (Hug) Node.Size = 2 * Padding;
            return;
        }

        // From here on x runs along a line and y from one line to the next.
        var spacing = Turn(Spacing);
        var padding = Turn(Padding);
        var columns = Columns > 0 ? Columns : sizes.Count;
        var whole = new Vector2(0, -spacing.Y);
        for (var start = 0; start < sizes.Count; start += columns)
        {
            var line = Measure(start, columns, spacing.X);
            whole = new(Math.Max(whole.X, line.X), whole.Y + line.Y + spacing.Y);
        }
        if (Hug) Node.Size = Turn(whole + 2 * padding);

        var room = Turn(Node.Size);
        var middle = (new Vector2(0.5f) - Node.Pivot) * Node.Size;
        var atEdge = FromStart || Hug;
        var y = (atEdge ? 2 * padding.Y - room.Y : -whole.Y) / 2;
        for (var start = 0; start < sizes.Count; start += columns)
        {
            var line = Measure(start, columns, spacing.X);
            var x = (atEdge ? 2 * padding.X - room.X : -line.X) / 2;
            for (var i = start; i < Math.Min(start + columns, sizes.Count); i++)
            {
                var (child, size) = sizes[i];
                var at = Turn(new(x + size.X / 2, y + line.Y / 2));
                child.Position = new Vector2(at.X, -at.Y) + (child.Pivot - new Vector2(0.5f)) * Turn(size) + middle;
                x += size.X + spacing.X;
            }
            y += line.Y + spacing.Y;
        }

        Vector2 Turn(Vector2 v) => across ? v : new(v.Y, v.X);
    }

    /// <summary>Length and width of a line.</summary>
    Vector2 Measure(int start, int columns, float spacing)
    {
        var line = new Vector2(-spacing, 0);
        for (var i = start; i < Math.Min(start + columns, sizes.Count); i++)
            line = new(line.X + sizes[i].Size.X + spacing, Math.Max(line.Y, sizes[i].Size.Y));
        return line;
    }

    static Vector2 SizeOf(Node child) =>
        (child.Size == Vector2.Zero && child.Get<IPreferSize>() is { } part ? part.PreferredSize : child.Size) * child.Scale;
}
