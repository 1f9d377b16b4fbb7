namespace Shanmen.Game.Moments;

/// <summary>Tells of a skill that a kind of soldiers has learnt.</summary>
public sealed class UIUnlockSkillPop : UIBase, IGalleryScreen
{
    [Node(Id = "closeBtn")] Button close;
    /// <summary>Covers the page: there is nothing to decide, so any tap closes it.</summary>
    [Node] Button anywhere;
    [Node] Image icon;
    [Node] Label name, des;

    public override bool CanShow => FreeMoment.IsForResults;

    protected override void Wake()
    {
        close.Clicked += Hide;
        anywhere.Clicked += close.Click;
    }

    /// <summary>Shows the skill when no other pop-up is open.</summary>
    public static void Announce(SoldierSkillInfo info) => UIManager.Instance.ShowPopUp<UIUnlockSkillPop>(isQueue: true).Init(info);

    public override void Show()
    {
        base.Show();
        AudioManager.Play("DZ_skill");
    }

    public void Init(SoldierSkillInfo info)
    {
        name.Text = info.Name;
        des.Text = StaticData.GetSoldierSkillText(info, level: 1);
        icon.Sprite = "SoldierPanel_new/" + info.Icon;
        EventSystem.Broadcast(Const.Event_SoldierLevelUp);
    }

    void IGalleryScreen.FillForGallery() => Init(StaticData.Rows<SoldierSkillInfo>()[0]);
}
