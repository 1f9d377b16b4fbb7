/*
 * Reads the end of the boost from PlayerInfo.AttackUpTime and draws what is left of it as a clock
 * and a bar. Show draws once and starts a timer that redraws each second until Hide deletes it;
 * SpeedUp moves the end and redraws at once.
 */
namespace Shanmen.Game.BattleScreen;

/// <summary>Counts down a stronger attack and lets the player prolong it.</summary>
public sealed class UIHelpPanel : UIBase, IGalleryScreen
{
    const int Seconds = 600;
    const float Longest = 12 * 3600;

    [Node] Button speedUp, closeBtn, succeedClose;
    [Node] Label timeText;
    [Node] Bar progress;
    int timeId;

    protected override void Wake()
    {
        speedUp.Clicked += SpeedUp;
        closeBtn.Clicked += Hide;
        succeedClose.Clicked += () => succeedClose.Active = false;
    }

    public override void Show()
    {
        base.Show();
        UpdateTime();
        // Showing it twice without a Hide between would otherwise leave the earlier timer running
        // with its id lost.
        App.Timers.DeleteTimeTask(timeId);
        timeId = App.Timers.AddTimeTask(UpdateTime, 1, 0, owner: this);
        succeedClose.Active = false;
    }

    public override void Hide()
    {
        base.Hide();
        App.Timers.DeleteTimeTask(timeId);
    }

    void UpdateTime()
    {
        // An end that has passed counts as 0. With 5025 seconds left the bar stands at 5025 /
        // 43200, about 0.12.
        var left = Math.Max(0, GameData.PlayerInfo.AttackUpTime - TimeUtil.GetTimeStamp());
        timeText.Text = TimeUtil.GetSecondClock(left);
        progress.Value = left / Longest;
    }

    void SpeedUp()
    {
        GameData.AddAttackUpTime(Seconds);
        UpdateTime();
        succeedClose.Active = true;
    }

    void IGalleryScreen.FillForGallery()
    {
        GameData.PlayerInfo.AttackUpTime = TimeUtil.GetTimeStamp() + 5025;
        Show();
    }
}
