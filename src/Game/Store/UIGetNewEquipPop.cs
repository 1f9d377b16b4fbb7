namespace Shanmen.Game;

/// <summary>Shows gear that has just been drawn. Not built yet, so it never opens.</summary>
public sealed class UIGetNewEquipPop : UIBase;
