using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Activities;

/// <summary>
/// Works out what the soldiers did while the player was away, and offers it as soon as the battle is free. Absences and earnings
/// stand in the record until then, so that each is paid once.
/// </summary>
public sealed class OffLineTimeCtrl : Component
{
    /// <summary>The soldiers try one boss a minute, for so many minutes; twice as many with the month card.</summary>
    public const int MinutesFought = 120;

    const int MusteringSeconds = 30, SecondsForStone = 300, MostStonesForTime = 10;

    static PlayerInfo Player => GameData.PlayerInfo;

    protected override void Step() => offLinePop();

    static void offLinePop()
    {
        GameData.RecordOffLineTime();
        var isAnythingOwed = Player.Absences.Count > 0 || Player.OffLineReward is not null;
        if (!isAnythingOwed || !UIMainPanel.IsBattleFree) return;
        if (Player.Absences.Count > 0) OffLineLevel(Player.Absences[0]);
        else if (!UIManager.Instance.IsShown<UIOffLineRewardPop>()) Offer();
    }

    static void OffLineLevel(int seconds)
    {
        App.Log.Info("判断离线奖励！！！！！！");
        var (level, gold, stones) = Fight(seconds);
        GameData.AddOffLineReward(level, gold, stones);
        // First in the queue, before whatever the new level brings.
        Offer();
        LevelManager.Instance.MoveOnTo(level);
    }

    static void Offer()
    {
        if (UIManager.Instance.ShowPopUp<UIOffLineRewardPop>(isQueue: true) is { Active: true } shown) shown.Refresh();
    }

    /// <summary>The level that the soldiers reach in an absence, and what they earn on the way.</summary>
    public static (int Level, BigInteger Gold, int Stones) Fight(int seconds)
    {
        var minutes = Math.Min(seconds / TimeUtil.Minute, GameData.HasMonthCard ? 2 * MinutesFought : MinutesFought);
        var stones = Math.Min(MostStonesForTime, (seconds - 1) / SecondsForStone);
        var strength = Strength();
        App.Log.Info($"离线秒数：{seconds} 最多可过{minutes} 攻击力总和：{strength}");
        var level = StaticData.GetInfo<LevelInfo>(Player.Level)!;
        var gold = BigInteger.Zero;
        for (var minute = 0; minute < minutes; minute++)
        {
            gold += LevelManager.Instance.GetEnemyGold(level.Level, (double)level.Monster_Gold_xz * level.Boss_Gold_xz);
            var health = BossHealth(level);
            if (strength < health || StaticData.GetInfo<LevelInfo>(level.Level + 1) is not { } next) continue;
            App.Log.Info($"Boss名称：{BossOf(level).Name} Boss血量：{health} 过关成功！！！");
            level = next;
            stones++;
        }
        App.Log.Info("当前达到关卡：" + level.Level);
        return (level.Level, gold, stones);
    }

    /// <summary>One blow of each soldier whom the workshops make in half a minute.</summary>
    static BigInteger Strength() => Player.SoldierList.Values
        .Select(static kind => StaticData.GetSoldierGradeInfo(kind.ID, kind.Grade))
        .Aggregate(BigInteger.Zero, static (sum, kind) => sum + (int)(MusteringSeconds / kind.productionTime) * kind.attack);

    static EnemyInfo BossOf(LevelInfo level) => StaticData.GetInfo<EnemyInfo>(level.BossID)!;

    static BigInteger BossHealth(LevelInfo level)
    {
        var boss = BossOf(level);
        return StaticData.GetComputeValue(boss.Hp_j, boss.Hp_z, level.Boss_Lv, level.monster_hp_xz * level.Boss_hp_xz);
    }
}
