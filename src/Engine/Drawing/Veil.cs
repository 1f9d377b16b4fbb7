namespace Shanmen.Engine;

/// <summary>
/// Dims the page beneath a pop-up. Little can be made out there, so a window draws only half of that part in each frame.
/// </summary>
public sealed class Veil : Graphic
{
    public override void Draw(Painter painter) => painter.FillRect(Node.Corner, Node.Size, Color);
}
