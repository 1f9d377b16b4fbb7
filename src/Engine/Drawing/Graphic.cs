using System.Numerics;

namespace Shanmen.Engine;

/// <summary>A component that draws its node. A node may carry several; they are drawn in their order.</summary>
public abstract class Graphic : Component
{
    /// <summary>As it was last logged.</summary>
    string? fault;

    public Color Color { get; set; } = Color.White;

    /// <summary>Whether it catches clicks; what catches them also keeps them from what lies below.</summary>
    public bool Touch { get; set; }

    public abstract void Draw(Painter painter);

    /// <summary>Says in the log why it can't be drawn, once and not in each frame.</summary>
    internal void LogFault(Exception failure)
    {
        if (failure.Message == fault) return;
        fault = failure.Message;
        // A drawing's fault stands in its file, not in the code that reads it.
        var reason = failure is InvalidDataException ? failure.Message : $"{failure}";
        Node.Tree.App.Log.Error($"{Node} {GetType().Name} can't be drawn: {reason}");
    }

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
