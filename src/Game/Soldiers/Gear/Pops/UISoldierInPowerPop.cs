namespace Shanmen.Game.Soldiers;

/// <summary>Explains all skills of one kind of soldier, also those that it has yet to learn.</summary>
public sealed class UISoldierInPowerPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] ItemList<SoldierSkillItem> listParent;

    public static void Open(int soldierID)
    {
        UIManager.Instance.ShowPopUp<UISoldierInPowerPop>().Init(soldierID);
        Guides.Advance(GuideType.UnlockSoldierManageGuide);
    }

    protected override void Wake() => closeBtn.Clicked += Hide;

    void Init(int soldierID) =>
        listParent.Fill(InnerPowerSkill.OfKind(soldierID), static (entry, skill) => entry.Fill(skill));

    void IGalleryScreen.FillForGallery() => Init(1);
}

/// <summary>One line of <see cref="UISoldierInPowerPop"/>.</summary>
public sealed class SoldierSkillItem : Component
{
    [Node] UISoldierSkillItem picture;
    [Node] Label skillName, level, description;

    public void Fill(InnerPowerSkill skill)
    {
        picture.Init(skill);
        skillName.Text = skill.Row.Name;
        level.Text = $"Lv:{skill.Level}";
        level.Tone = skill.IsLocked ? "label" : "gain";
        // The saying has a line of its own, above what the skill does.
        description.Text = StaticData.GetSoldierSkillText(skill.Row, skill.Level).Replace("：", "：\n");
    }
}
