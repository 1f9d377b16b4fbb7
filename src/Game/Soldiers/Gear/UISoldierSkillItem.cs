namespace Shanmen.Game.Soldiers;

/// <summary>The picture of a soldier's skill with its level, or the grade that opens it.</summary>
public sealed class UISoldierSkillItem : Button
{
    [Node] Image icon;
    [Node] Label lv, lockText;
    [Node] Node levelPlate, lockBg;
    int soldierID;

    protected override void Wake() => Clicked += ShowPop;

    public void Init(InnerPowerSkill skill)
    {
        soldierID = skill.Row.SoldierID;
        icon.Sprite = skill.Icon;
        lv.Text = $"{skill.Level}";
        lockText.Text = skill.LockText;
        levelPlate.Active = !skill.IsLocked;
        lockBg.Active = skill.IsLocked;
    }

    void ShowPop() => UISoldierInPowerPop.Open(soldierID);
}
