namespace Shanmen.Game.Soldiers;

/// <summary>A list entry that names a soldier's skill.</summary>
public sealed class UISoldierItem : Component
{
    [Node] Label name;

    public void UpdateUI(SoldierSkillInfo info) => name.Text = info.Name;
}
