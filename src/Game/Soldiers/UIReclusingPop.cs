namespace Shanmen.Game;

/// <summary>Asks whether the player wants to retreat. Not built yet, so it never shows.</summary>
public sealed class UIReclusingPop : UIBase;
