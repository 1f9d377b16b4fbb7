namespace Shanmen.Game.Store;

/// <summary>Shows gear that has just been drawn. While it is open, the currency bar leads nowhere.</summary>
public sealed class UIGetNewEquipPop : UIBase;
