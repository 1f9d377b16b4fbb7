/*
 * Connects the two boost buttons to the player's data. WakeBoosts gives them the functions that
 * each BoostButton.Refresh calls, so until it has run they show no boost. Refreshing the gold
 * button also runs ShowGoldBoost.
 */
namespace Shanmen.Game.Battle;

// The two boosts.
public sealed partial class UIGameSkillPanel
{
    Handle<PooledEffect> goldEffect;

    void WakeBoosts()
    {
        goldBoost.SecondsLeft = () => Left(GameData.PlayerInfo.GetGoldDoubleTime);
        goldBoost.Refreshed = ShowGoldBoost;
        goldBoost.Calls = () => GameData.HasGoldBoostLeft;
        trainBoost.SecondsLeft = () => Left(GameData.PlayerInfo.SpeedUpTime);
        trainBoost.Calls = () => Guides.IsFinished(GuideType.SpeedUpGuide);

        // Clamps while the number is still a long: an end in the past gives 0, which the button
        // takes as idle, and a very distant one can't overflow the int.
        static int Left(long end) => (int)Math.Clamp(end - TimeUtil.GetTimeStamp(), 0, int.MaxValue);
    }

    /// <summary>The multiple on the button, and coins that circle the enemy's place while kills pay more.</summary>
    void ShowGoldBoost()
    {
        var isBoosted = GameData.IsGetGoldDouble();
        goldMultiple.Text = isBoosted ? $"{GameData.PlayerInfo.GameGetGoldMultiple * 100}%" : "100%";
        var runner = LevelManager.Instance;
        // This runs every second during a boost, so coins are started only when none are held.
        if (!isBoosted || InDungeon) goldEffect.Value?.Recycle();
        else if (goldEffect.Value is null)
            goldEffect = PooledEffect.Show("effect_miaoshoukongkong_1", runner.skillEffectParent, runner.enemySite.WorldPosition);
    }

    void UpdateTime()
    {
        goldBoost.Refresh();
        trainBoost.Refresh();
    }

    void OpenBoosts()
    {
        // The gold boost opens with the second workshop.
        goldMultiple.Active = GameData.PlayerInfo.MaxSoldierList.ContainsKey(2);
        // While closed, the mask shows the feature's own lock text, or “开馆解锁” once the feature can
        // be used but workshop 2 is still missing.
        const FunctionType Workshop = FunctionType.SoldierUnlock2;
        goldBoost.Open(goldMultiple.Active, Features.CanBeUsed(Workshop) ? "开馆解锁" : Features.LockText(Workshop));
        const FunctionType Training = FunctionType.TrainingSpeedUp;
        trainBoost.Open(Features.CanBeUsed(Training), Features.LockText(Training));
    }

    /// <summary>A dungeon has no boosts.</summary>
    public void ShowBoosts(bool isShow) => goldBoost.Active = trainBoost.Active = isShow;
}
