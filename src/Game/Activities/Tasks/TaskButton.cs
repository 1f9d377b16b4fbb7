namespace Shanmen.Game.Activities;

/// <summary>The button of a task, an achievement or the day's bonus. Each look brings what a tap does.</summary>
public sealed class TaskButton : Button
{
    /// <summary>How far the caption makes way for the arrow of an exchange.</summary>
    const float ArrowRoom = 12;

    [Node] Image face;
    [Node] Label rewardBtnText;
    [Node] Node refreshIcon, redPoint;

    /// <summary>Becomes the button that claims the reward.</summary>
    public void Btn_Get(Action claim)
    {
        Wear("Btn_Task_Orange", "领取", claim);
        redPoint.Active = true;
    }

    public void ShowExchange(Action exchange)
    {
        Wear("Btn_Sure", "刷新", exchange);
        refreshIcon.Active = true;
        rewardBtnText.Node.X = ArrowRoom;
    }

    public void ShowInProgress() => Wear("Btn_Sure", "进行中", static () => UIStoreTipsPop.Say("未达到领取条件，请先达成目标"));

    public void ShowDisabled(string text) => Wear("Btn_Task_Gray", text, null);

    void Wear(string sprite, string text, Action? tapped)
    {
        face.Sprite = "MissionPanel/" + sprite;
        rewardBtnText.Text = text;
        rewardBtnText.Tone = tapped is null ? "on-disabled" : "ink";
        rewardBtnText.Node.X = 0;
        refreshIcon.Active = redPoint.Active = false;
        OnClick = tapped;
        Interactable = tapped is not null;
    }
}
