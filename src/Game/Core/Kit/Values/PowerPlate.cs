using System.Numerics;

namespace Shanmen.Game;

/// <summary>The battle power of a hero, a soldier or a whole side.</summary>
public sealed class PowerPlate : Component
{
    [Node] Label number;

    public void Set(BigInteger power)
    {
        number.Node.KillTweens();
        number.Text = Tools.Format(power);
    }

    /// <summary>Runs there from what it shows.</summary>
    public void RollTo(BigInteger power) => TweenTools.AddNumChangeAnim(number, Tools.Format(power));
}
