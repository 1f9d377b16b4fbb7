/*
 * Fills a pop-up with one soldier skill's name, icon and description. Announce requests it with
 * queueing on and hands the skill to Init, which also plays a sound and broadcasts the soldier
 * level-up event.
 */
using System.Globalization;

namespace Shanmen.Game.Tutorial;

/// <summary>Tells of a skill that a kind of soldiers has learnt.</summary>
public sealed class UIUnlockSkillPop : UIBase, IGalleryScreen
{
    [Node(Id = "closeBtn")] Button close;
    [Node] Image icon;
    [Node] Label name, des;

    protected override void Wake() => close.Clicked += Hide;

    /// <summary>Shows the skill when no other pop-up is open.</summary>
    public static void Announce(SoldierSkillInfo info) => UIManager.Instance.ShowPopUp<UIUnlockSkillPop>(isQueue: true)?.Init(info);

    public void Init(SoldierSkillInfo info)
    {
        name.Text = info.Name;
        // Des is a format string: {0}, {1} and {2} take Parameter1 to Parameter3, paired with
        // Parameter1_up1, _up2 and _up3. A higher placeholder would throw.
        des.Text = string.Format(CultureInfo.InvariantCulture, info.Des, Value(info.Parameter1, info.Parameter1_up1),
            Value(info.Parameter2, info.Parameter1_up2), Value(info.Parameter3, info.Parameter1_up3));
        icon.Sprite = "SoldierPanel_new/" + info.Icon;
        AudioManager.Play("DZ_skill");
        EventSystem.Broadcast(Const.Event_SoldierLevelUp);

        static string Value(string parameter, string up) => $"<color=#2C7424>{StaticData.SoldierParameterExchange(parameter, up, 1)}</color>";
    }

    void IGalleryScreen.FillForGallery() => Init(StaticData.Rows<SoldierSkillInfo>()[0]);
}
