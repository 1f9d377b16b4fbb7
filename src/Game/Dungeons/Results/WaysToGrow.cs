using Shanmen.Game.Bars;

namespace Shanmen.Game.Dungeons;

/// <summary>Leads from a result to the pages on which the player grows stronger.</summary>
public sealed class WaysToGrow : Component
{
    [Node] Button heroBtn, forgeBtn, plantBtn;

    /// <summary>Raised before the other page opens.</summary>
    public event Action? Chosen;

    protected override void Wake()
    {
        heroBtn.Clicked += () => Leave(static menu => menu.OpenHero());
        forgeBtn.Clicked += () => Leave(static menu => menu.OpenForge());
        plantBtn.Clicked += () => Leave(static menu => menu.OpenBattle());
    }

    void Leave(Action<UIMainPanel> open)
    {
        Chosen?.Invoke();
        UIEctypePanel.CloseEvent(open);
    }
}
