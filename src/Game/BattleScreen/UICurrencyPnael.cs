namespace Shanmen.Game;

/// <summary>The bar with the player's level and currencies at the page's head. Not built yet.</summary>
public sealed class UICurrencyPnael : UIBase;
