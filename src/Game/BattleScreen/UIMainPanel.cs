namespace Shanmen.Game;

/// <summary>The bar with the main modules. Not built yet: the battle is all there is.</summary>
public sealed class UIMainPanel
{
    /// <summary>The module in front.</summary>
    public static ModuleType Module => ModuleType.Battle;
}
