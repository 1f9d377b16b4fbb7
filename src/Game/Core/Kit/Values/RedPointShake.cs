using System.Numerics;

namespace Shanmen.Game;

/// <summary>Lets a red dot wiggle on its foot every 1.7 seconds while it shows.</summary>
public sealed class RedPointShake : Component
{
    const float Angle = 20, TurnSeconds = 0.05f, StillSeconds = 0.25f, RestSeconds = 1;

    Sequence? sequence;

    protected override void Start()
    {
        // Move the pivot to the foot without moving the picture.
        Position += new Vector2(0, Node.Corner.Y);
        Node.Pivot = new(0.5f, 0);
    }

    protected override void Enabled()
    {
        sequence = Node.Sequence();
        sequence.Wait(StillSeconds)
            .Append(Node.TurnTo(-Angle, TurnSeconds)).Append(Node.TurnTo(0, TurnSeconds))
            .Append(Node.TurnTo(Angle, TurnSeconds)).Append(Node.TurnTo(0, TurnSeconds))
            .Wait(StillSeconds + RestSeconds).Endless();
    }

    protected override void Disabled()
    {
        sequence?.Kill();
        Node.Rotation = 0;
    }
}
