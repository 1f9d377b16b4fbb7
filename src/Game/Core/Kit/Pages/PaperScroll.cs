using System.Numerics;

namespace Shanmen.Game;

/// <summary>Paper between two rollers, which can open from its middle with all that stands on it.</summary>
public sealed class PaperScroll : Component
{
    const float UnrollSeconds = 0.35f;

    [Node] Node opening, sheet, leftRoller, rightRoller;

    /// <summary>It opens whenever it shows.</summary>
    public bool Unrolls { get; set; }

    public void Unroll()
    {
        opening.KillTweens();
        Open(0);
        opening.Change(0, 1, UnrollSeconds, Open).OnRealTime();
    }

    protected override void Enabled()
    {
        if (Unrolls) Unroll();
    }

    /// <summary>The picture keeps its size, so it is drawn once: the rollers are its two ends, cut out and moved.</summary>
    void Open(float share)
    {
        var rolling = share < 1;
        var rollerWidth = leftRoller.Size.X;
        var way = (Node.Size.X / 2 - rollerWidth) * (1 - share);
        var hidden = new Vector2(rolling ? 2 * (way + rollerWidth) - 2 : 0, 0);
        opening.Clips = leftRoller.Active = rightRoller.Active = rolling;
        opening.SizeDelta = -hidden;
        sheet.SizeDelta = hidden;
        leftRoller.Anchored = new(way, 0);
        rightRoller.Anchored = new(-way, 0);
        leftRoller.Children[0].SizeDelta = rightRoller.Children[0].SizeDelta = new(Node.Size.X, 0);
    }
}
