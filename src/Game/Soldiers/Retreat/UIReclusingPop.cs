namespace Shanmen.Game.Soldiers;

/// <summary>Asks whether the player wants to retreat. The field stays where it is while he thinks.</summary>
public sealed class UIReclusingPop : UIBase;
