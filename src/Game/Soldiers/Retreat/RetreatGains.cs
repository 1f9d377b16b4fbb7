using System.Numerics;

namespace Shanmen.Game.Soldiers;

/// <summary>The medals and the gold of a retreat, side by side on paper.</summary>
public sealed class RetreatGains : Component
{
    [Node] Label medalText, goldText;

    public void Fill(string medals, BigInteger gold)
    {
        medalText.Text = medals;
        goldText.Text = Tools.ToFormat(gold);
    }

    public void Fill(RetreatOffer offer) => Fill($"{offer.MedalsShown}", offer.Gold);
}
