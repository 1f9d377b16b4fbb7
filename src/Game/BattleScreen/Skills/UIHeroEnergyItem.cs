namespace Shanmen.Game.Battle;

/// <summary>A hero's bar of energy. Hidden it keeps its place and goes on counting.</summary>
public sealed class UIHeroEnergyItem : GetOjbectBace
{
    [Node(Id = "energy_Image")] Image energy;

    public void UpdateUI(float progress) => energy.Fill = progress;

    public void Show() => Node.Alpha = 1;

    public void Hide() => Node.Alpha = 0;
}
