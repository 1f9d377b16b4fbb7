using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Activities;

/// <summary>
/// Works out on the player's return what the soldiers did without him, before anything can change what they did it with. The battle
/// moves on at once, or after the tutorial that runs; gold and stones stand in the record until he takes them.
/// </summary>
public sealed class OffLineTimeCtrl : Component
{
    /// <summary>The soldiers try one boss a minute, for so many minutes; twice as many while the month card holds.</summary>
    public const int MinutesFought = 120;

    const int MusteringSeconds = 30, SecondsForStone = 300, MostStonesForTime = 10;

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>The return is told before timers run at the new time; they would end what held while he was away.</summary>
    protected override void Wake() => WhileRunning(() => App.FocusRegained += Return, () => App.FocusRegained -= Return);

    /// <summary>The game was closed. What the new scene offers and explains comes after this.</summary>
    protected override void Start() => offLinePop();

    protected override void Step() => offLinePop();

    static void Return(double secondsAway) => offLinePop();

    static void offLinePop()
    {
        if (GameData.EndAbsence() is > 0 and var seconds) OffLineLevel(seconds);
        if (Player.OffLineReward is not null) Offer();
        if (Player.LevelReachedAway > 0 && !Guides.IsUnderWay) LevelManager.Instance.MoveOnTo(Player.LevelReachedAway);
    }

    static void OffLineLevel(long seconds)
    {
        App.Log.Info("判断离线奖励！！！！！！");
        if (Player.SoldierList.Count == 0) return;
        var (level, gold, stones) = Fight(seconds);
        GameData.AddOffLineReward(seconds, level, gold, stones);
        if (UIManager.Instance.IsShown<UIOffLineRewardPop>()) UIManager.Instance.Refresh<UIOffLineRewardPop>();
    }

    static void Offer()
    {
        if (!UIManager.Instance.IsShown<UIOffLineRewardPop>()) UIManager.Instance.ShowPopUp<UIOffLineRewardPop>(isQueue: true);
    }

    /// <summary>The level that the soldiers reach in an absence that ends now, and what they earn on the way.</summary>
    public static (int Level, BigInteger Gold, int Stones) Fight(long seconds)
    {
        var back = TimeUtil.GetTimeStamp();
        var stones = (int)Math.Min(MostStonesForTime, (seconds - 1) / SecondsForStone);
        var strength = Strength();
        var bonus = StaticData.GoldAddBuff();
        App.Log.Info($"离线秒数：{seconds} 攻击力总和：{strength}");
        var level = StaticData.GetInfo<LevelInfo>(Math.Max(Player.Level, Player.LevelReachedAway))!;
        var gold = BigInteger.Zero;
        for (var minute = 0; minute < Math.Min(seconds / TimeUtil.Minute, 2 * MinutesFought); minute++)
        {
            var moment = back - seconds + minute * TimeUtil.Minute;
            if (minute >= MinutesFought && !GameData.HadMonthCard(moment)) break;
            var correction = (double)level.Monster_Gold_xz * level.Boss_Gold_xz;
            gold += KillRewards.GetEnemyGold(level.Level, correction, bonus, GameData.GoldMultiple(moment));
            var health = BossHealth(level);
            var isBeaten = strength * WithPrestige(moment) >= health * WithPrestige(back);
            if (!isBeaten || StaticData.GetInfo<LevelInfo>(level.Level + 1) is not { } next) continue;
            App.Log.Info($"Boss名称：{BossOf(level).Name} Boss血量：{health} 过关成功！！！");
            level = next;
            stones++;
        }
        App.Log.Info("当前达到关卡：" + level.Level);
        return (level.Level, gold, stones);
    }

    /// <summary>One blow of each soldier whom the workshops make in half a minute.</summary>
    static BigInteger Strength() => Player.SoldierList.Keys.Select(static kind => Army.OfLevels.ValuesOf(kind))
        .Aggregate(BigInteger.Zero, static (sum, kind) => sum + (int)(MusteringSeconds / kind.productionTime) * kind.attack);

    /// <summary>What prestige buffs make of a hundred points of attack at a moment.</summary>
    static int WithPrestige(long moment) => 100 + StaticData.ArenaBuff(RankStoreList.RaisesAttack, moment);

    static EnemyInfo BossOf(LevelInfo level) => StaticData.GetInfo<EnemyInfo>(level.BossID)!;

    static BigInteger BossHealth(LevelInfo level)
    {
        var boss = BossOf(level);
        return StaticData.GetComputeValue(boss.Hp_j, boss.Hp_z, level.Boss_Lv, level.monster_hp_xz * level.Boss_hp_xz);
    }
}
