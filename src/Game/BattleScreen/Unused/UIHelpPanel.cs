/*
 * Counts down to the moment stored in AttackUpTime, with label and bar fed by the same tick; the
 * button adds 600 seconds through GameData and opens a confirmation.
 */
namespace Shanmen.Game.Battle;

/// <summary>Counts down a stronger attack and lets the player prolong it.</summary>
public sealed class UIHelpPanel : UIBase, IGalleryScreen
{
    const int Seconds = 600;
    [Node] Button speedUp, closeBtn, succeedClose;
    [Node] Label timeText;
    [Node] Bar progress;

    protected override void Wake()
    {
        speedUp.Clicked += SpeedUp;
        closeBtn.Clicked += Hide;
        succeedClose.Clicked += () => succeedClose.Active = false;
        timeText.CountDown(static () => GameData.PlayerInfo.AttackUpTime,
            ticked: left => progress.Value = (float)left / GameData.LongestBoost);
    }

    /// <summary>
    /// Hiding the panel leaves the confirmation as it was, so each opening starts by closing it.
    /// </summary>
    public override void Show()
    {
        base.Show();
        succeedClose.Active = false;
    }

    void SpeedUp()
    {
        GameData.AddAttackUpTime(Seconds);
        succeedClose.Active = true;
    }

    /// <summary>
    /// The field holds an end time, not a length: now plus 5025 seconds shows 1:23:45 left.
    /// </summary>
    void IGalleryScreen.PrepareForGallery() => GameData.PlayerInfo.AttackUpTime = TimeUtil.GetTimeStamp() + 5025;
}
