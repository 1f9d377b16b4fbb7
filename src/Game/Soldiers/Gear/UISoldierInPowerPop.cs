namespace Shanmen.Game.Soldiers;

/// <summary>The inner-power skills of one kind of soldier, which are closed.</summary>
public sealed class UISoldierInPowerPop
{
    public static void Open(int soldierID) => UIStoreTipsPop.Say("尚未开放");
}
