/*
 * Fills a daily task's slip and picks its button in order: claimed, claimable, exchangeable, in
 * progress. An exchange is therefore offered only while no reward waits.
 */
namespace Shanmen.Game.Activities;

/// <summary>The slip of a daily task.</summary>
public sealed class MissionItem : TaskSlip
{
    const float FlipSeconds = 0.2f;

    public void Init(DailyTask task)
    {
        ShowGoal(task.Row.TaskText, task.Count, task.Row.Task_n);
        ShowReward(task.Row.icon, task.Reward);
        ShowState(task.CanBeClaimed, task.IsClaimed);
        if (task.IsClaimed) rewardBtn.ShowDisabled("完成");
        else if (task.CanBeClaimed) rewardBtn.Btn_Get(() => RewardEvent(task));
        else if (task.CanBeExchanged) rewardBtn.ShowExchange(() => RefreshEvent(task));
        else rewardBtn.ShowInProgress();
    }

    void RewardEvent(DailyTask task) => ShowPaid(task.Claim());

    void RefreshEvent(DailyTask task)
    {
        // The task changes before the broadcast, so listeners read the new one. The slip then
        // widens from nothing, like a card turned over.
        task.ChangeTask();
        EventSystem.Broadcast(Const.Event_RefreshDayRewardAndAchi);
        Node.Scale = new(0, 1);
        Node.ScaleTo(1, FlipSeconds);
    }
}
