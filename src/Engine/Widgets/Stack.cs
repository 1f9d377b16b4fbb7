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

    /// <summary>Places the children now instead of before the next drawing.</summary>
    public void Place()
    {
        var sizes = new List<(Node Node, Vector2 Size)>();
        foreach (var child in Node.Children)
            if (child.Active) sizes.Add((child, SizeOf(child)));
        if (sizes.Count == 0) return;

        var across = Direction == Direction.Across;
        var perLine = Columns > 0 ? Columns : sizes.Count;
        var lines = sizes.Chunk(perLine).Select(line => (Line: line,
            Length: line.Sum(entry => Main(entry.Size)) + Main(Spacing) * (line.Length - 1),
            Width: line.Max(entry => Side(entry.Size)))).ToList();
        var whole = new Vector2(lines.Max(line => line.Length), lines.Sum(line => line.Width) + Side(Spacing) * (lines.Count - 1));
        if (!across) whole = new Vector2(whole.Y, whole.X);
        if (Hug) Node.Size = whole + 2 * Padding;

        var room = Node.Size;
        // Seen from the middle of the node, to the right and downward.
        var side = FromStart || Hug ? Side(Padding) - Side(room) / 2 : -Side(whole) / 2;
        foreach (var (line, length, width) in lines)
        {
            var main = FromStart || Hug ? Main(Padding) - Main(room) / 2 : -length / 2;
            foreach (var (child, size) in line)
            {
                var middle = new Vector2(main + Main(size) / 2, side + width / 2);
                if (!across) middle = new Vector2(middle.Y, middle.X);
                child.Position = new Vector2(middle.X, -middle.Y) + (child.Pivot - new Vector2(0.5f)) * size + (new Vector2(0.5f) - Node.Pivot) * room;
                main += Main(size) + Main(Spacing);
            }
            side += width + Side(Spacing);
        }

        float Main(Vector2 v) => across ? v.X : v.Y;
        float Side(Vector2 v) => across ? v.Y : v.X;
    }

    static Vector2 SizeOf(Node child)
    {
        if (child.Size == Vector2.Zero && child.Components.OfType<IPreferSize>().FirstOrDefault() is { } part) return part.PreferredSize * child.Scale;
        return child.Size * child.Scale;
    }
}
