namespace Shanmen.Game.Heroes;

/// <summary>A partner's pillar: low, grey and locked until the bond is made. Without a bond it stands high and empty.</summary>
public sealed class HeroPillar : Component
{
    public const float RiseSeconds = 1.5f;

    const float Depth = 200, TrembleWidth = 3, TrembleSeconds = 0.05f;

    [Node] Node shaft, stone, padlock, plate;
    [Node] HeroShow partner;
    [Node] Label matchName;
    [Node] Effect flash;

    public bool IsLowered => padlock.Active;

    public void Fill(JiBanList? bond)
    {
        partner.Active = plate.Active = bond is not null;
        flash.Active = false;
        Stand(isLowered: bond is not null && !bond.IsMade());
        if (bond?.Partner() is not { } hero) return;
        partner.Fill(hero.Row, hero.Look);
        matchName.Text = hero.Row.Name;
    }

    /// <summary>Trembles upwards until <see cref="Arrive"/>.</summary>
    public void Rise()
    {
        shaft.MoveXTo(-TrembleWidth, TrembleSeconds).Endless(Loop.Return);
        shaft.MoveYTo(0, RiseSeconds);
    }

    public void Arrive()
    {
        Stand(isLowered: false);
        flash.Replay();
    }

    void Stand(bool isLowered)
    {
        shaft.KillTweens();
        shaft.Position = new(0, isLowered ? -Depth : 0);
        stone.Grey = padlock.Active = isLowered;
    }
}
