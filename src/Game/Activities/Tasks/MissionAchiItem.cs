/*
 * Fills an achievement's slip through the helpers of TaskSlip and gives its button one of three
 * looks. Finished is tested first, so a completed achievement never offers a claim. A claim passes
 * what was paid to ShowPaid, which broadcasts the refresh event.
 */
namespace Shanmen.Game.Activities;

/// <summary>The slip of an achievement.</summary>
public sealed class MissionAchiItem : TaskSlip
{
    [Node] Label stages;

    public void Init(Achievement achievement)
    {
        var row = achievement.Row;
        ShowGoal(row.AchievementsText, achievement.Measure, achievement.Target);
        ShowReward(row.icon, row.ToGoods());
        ShowState(achievement.CanBeClaimed, achievement.IsFinished);
        stages.Text = $"已达成 {achievement.StagesClaimed}/{achievement.Stages}";
        if (achievement.IsFinished) rewardBtn.ShowDisabled("全部完成");
        else if (achievement.CanBeClaimed) rewardBtn.Btn_Get(() => AchiGetEvent(achievement));
        else rewardBtn.ShowInProgress();
    }

    void AchiGetEvent(Achievement achievement) => ShowPaid(achievement.Claim());
}
