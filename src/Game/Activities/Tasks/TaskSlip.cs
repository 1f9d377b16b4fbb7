using System.Globalization;

namespace Shanmen.Game.Activities;

/// <summary>A paper on the notice board: what is asked, how far it is and what it pays. It glows while its reward waits.</summary>
public abstract class TaskSlip : Component
{
    const float StampSeconds = 0.15f;

    static readonly Color Faded = new(0xD4, 0xC8, 0xBC);

    [Node] protected TaskButton rewardBtn;
    [Node] Image paper, icon;
    [Node] Label title, amount;
    [Node] Bar progress;
    [Node] Node light, stamp;

    /// <param name="text">{0} is the target.</param>
    protected void ShowGoal(string text, int count, int target)
    {
        title.Text = string.Format(CultureInfo.InvariantCulture, text, target);
        progress.Text = $"{count}/{target}";
        progress.Value = (float)count / target;
    }

    protected void ShowReward(string sprite, Goods reward)
    {
        icon.Sprite = "StorePanel/" + sprite;
        amount.Text = $"X{reward.Count}";
    }

    protected void ShowState(bool canBeClaimed, bool isFinished)
    {
        light.Active = canBeClaimed;
        stamp.Active = isFinished;
        paper.Color = isFinished ? Faded : Color.White;
    }

    /// <summary>After a claim: ingots fly to the bar, other rewards are named, and a slip that is finished gets its stamp.</summary>
    protected void ShowPaid(StoreOneGoods paid)
    {
        if (paid.Goods.Kind == GoodsKind.Ingots) UIRewardPop.GoldEffect(rewardBtn.Node);
        else UIStoreTipsPop.Say($"获得{paid.name} X{paid.CountText}");
        stamp.KillTweens();
        stamp.Scale = new(2);
        stamp.ScaleTo(1, StampSeconds);
        EventSystem.Broadcast(Const.Event_RefreshDayRewardAndAchi);
    }
}
