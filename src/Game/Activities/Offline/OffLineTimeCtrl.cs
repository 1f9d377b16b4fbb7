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
        if ((Player.Absences.Count == 0 && Player.OffLineReward is null) || !UIMainPanel.IsBattleFree) return;
        if (Player.Absences.Count > 0) OffLineLevel(Player.Absences[0]);
        else if (UIManager.Instance.GetBase<UIOffLineRewardPop>() is not { Active: true }) Offer();
    }

    static void OffLineLevel(int seconds)
    {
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
        var minutes = Math.Min(seconds / TimeUtil.Minute, Player.isYuekaVIP ? 2 * MinutesFought : MinutesFought);
        var stones = Math.Min(MostStonesForTime, (seconds - 1) / SecondsForStone);
        var strength = Strength();
        var level = StaticData.GetInfo<LevelInfo>(Player.Level)!;
        var gold = BigInteger.Zero;
        for (var minute = 0; minute < minutes; minute++)
        {
            gold += LevelManager.Instance.GetEnemyGold(level.Level, (double)level.Monster_Gold_xz * level.Boss_Gold_xz);
            if (strength < BossHealth(level) || StaticData.GetInfo<LevelInfo>(level.Level + 1) is not { } next) continue;
            level = next;
            stones++;
        }
        return (level.Level, gold, stones);
    }

    /// <summary>One blow of each soldier whom the workshops make in half a minute.</summary>
    static BigInteger Strength() => Player.SoldierList.Values
        .Select(static kind => StaticData.GetSoldierGradeInfo(kind.ID, kind.Grade))
        .Aggregate(BigInteger.Zero, static (sum, kind) => sum + (int)(MusteringSeconds / kind.productionTime) * kind.attack);

    static BigInteger BossHealth(LevelInfo level)
    {
        var boss = StaticData.GetInfo<EnemyInfo>(level.BossID)!;
        return StaticData.GetComputeValue(boss.Hp_j, boss.Hp_z, level.Boss_Lv, level.monster_hp_xz * level.Boss_hp_xz);
    }
}
