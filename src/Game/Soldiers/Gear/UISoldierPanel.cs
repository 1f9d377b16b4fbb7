namespace Shanmen.Game.Soldiers;

/// <summary>Gear, skins and values of one kind of soldier, which are closed.</summary>
public sealed class UISoldierPanel
{
    /// <summary>Shows the screen in place of the battle.</summary>
    public static void Open(OccupationInfo occupation, SoldierGradeInfo grade) => UIStoreTipsPop.Say("尚未开放");
}
