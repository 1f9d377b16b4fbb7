namespace Shanmen.Game;

/// <summary>Tells of a new skill of the soldiers. Not built yet.</summary>
public sealed class UIUnlockSkillPop
{
    /// <summary>Shows the skill when no other pop-up is open.</summary>
    public static void Announce(SoldierSkillInfo info) { }
}
