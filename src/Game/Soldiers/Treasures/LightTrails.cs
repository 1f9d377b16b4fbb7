/*
 * Fly places the lights at random on a circle around this node, lets them rest and then sends them
 * to the target. The same lights serve every flight, so a new call takes over those still on their
 * way.
 */
using System.Numerics;

namespace Shanmen.Game.Soldiers;

/// <summary>A treasure flares up, and the lights that gather around it fly to what it has raised.</summary>
public sealed class LightTrails : Component
{
    const float Radius = 75, GatherSeconds = 0.5f;

    [Node] Effect flare;
    [Node] Effect[] lights;

    public void Fly(string flareEffect, Node target, float seconds)
    {
        flare.Play = flareEffect;
        flare.Replay();
        foreach (var light in lights)
        {
            var angle = App.Random.NextSingle() * MathF.Tau;
            // A flight still under way would go on moving the light and switch it off on landing.
            light.Node.KillTweens();
            // Each light starts 75 from the centre: an angle of 0 gives (0, 75), a quarter turn
            // (75, 0).
            light.Position = Radius * new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            light.Active = true;
            // The target lies elsewhere in the tree, so its world position is turned into this
            // node's own space. A caller that moves this node has to do so before Fly.
            light.Node.MoveTo(Node.ToLocal(target.WorldPosition), seconds).SetEase(Ease.InBack).Delay(GatherSeconds)
                .OnComplete(() => light.Active = false);
        }
    }

    protected override void Disabled()
    {
        flare.Active = false;
        foreach (var light in lights) light.Active = false;
    }
}
