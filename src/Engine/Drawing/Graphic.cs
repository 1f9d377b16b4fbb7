using System.Numerics;

namespace Shanmen.Engine;

/// <summary>A component that draws its node. A node may carry several; they are drawn in their order.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether it catches clicks; what catches them also keeps them from what lies below.</summary>
    public bool Touch { get; set; }

    public abstract void Draw(Painter painter);

    /// <summary>Why it couldn't be drawn, as it was last logged.</summary>
    internal string? Fault { get; set; }

    /// <summary>
    /// What has to be made before it can be drawn for the first time, and takes long; null for nothing. Those that lack the same are drawn
    /// by the same thread.
    /// </summary>
    internal virtual object? Lack => null;

    /// <summary>Whether a point, seen from the node's pivot, counts as on this graphic.</summary>
    public virtual bool Hits(Vector2 local) => Node.Covers(local);
}

/// <summary>An area without a picture that catches clicks.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea() => Touch = true;

    public override void Draw(Painter painter) { }
}

/// <summary>A plain coloured rectangle.</summary>
public sealed class Fill : Graphic
{
    public override void Draw(Painter painter) => painter.FillRect(Node.Corner, Node.Size, Color);
}
