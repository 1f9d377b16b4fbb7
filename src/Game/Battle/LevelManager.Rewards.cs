using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Battle;

// What a kill in the levels pays.
public sealed partial class LevelManager
{
    /// <summary>Gold of one kill, with what the player earns more and the gold boost that is on.</summary>
    public BigInteger GetEnemyGold(int level, double correction) =>
        KillRewards.GetEnemyGold(level, correction, StaticData.GoldAddBuff(), GameData.GoldMultiple(TimeUtil.GetTimeStamp()));

    /// <summary>
    /// Pays a share of a kill's gold in percent and lets coins fly from a point of the page. The action runs when they
    /// have arrived. Answers the gold that was paid.
    /// </summary>
    public BigInteger AddGold(Vector2 pos, Action? action = null, int count = 8, float time = 0.25f, float scale = 100,
        Node? goldPar = null)
    {
        if (StaticData.GetInfo<LevelInfo>(GameData.PlayerInfo.Level) is not { } level) return 0;
        double correction = level.Monster_Gold_xz;
        if (isBoss) correction *= level.Boss_Gold_xz;
        var gold = KillRewards.GoldPaid(GetEnemyGold(level.Level, correction), scale);
        // The record has it at once; what the player sees grows when the coins arrive.
        GameData.AddGold(gold, GetGoldPos.战斗, isUpdate: false);
        Screen.AddGold(pos, () =>
        {
            EventSystem.Broadcast(Const.Event_GoldChange);
            action?.Invoke();
        }, count, time, goldPar);
        return gold;
    }

    /// <summary>The pills for heroes that a boss drops.</summary>
    public int GetBossDieReward(int level) => KillRewards.GetBossDieReward(level);

    void EnemyDie()
    {
        var player = GameData.PlayerInfo;
        var exp = StaticData.GetInfo<LevelInfo>(player.Level)?.M_Exp ?? 0;
        var chest = enemySite.WorldPosition + WorldUnit.At(0, 1);
        if (isBoss)
        {
            // First: what his rewards bring waits until his fall has been seen.
            Screen.ShowBeatBoss();
            GameData.AddForgeStoneCount(1, GetForgeStoneType.Boss);
            GameData.AddHeroUpLevelDebris(GetBossDieReward(player.Level), GetExpBookType.关卡);
            exp *= 2;
            ShowBossRewards(chest);
        }
        GameData.AddExp(exp);
        Screen.AddExpEffect(exp);
        AddGold(chest);
        isBoss = false;
        Screen.EndWarnings();
        Screen.HideBossSpeak();
        var isPassed = GameData.PassWave(Screen.isBoss);
        // A retreat that has begun is about to clear the field.
        if (isPassed && !UIManager.Instance.IsShown<UIReclusingPop>()) CutScene();
    }

    static void ShowBossRewards(Vector2 from)
    {
        if (!UIMainPanel.IsBattleInView) return;
        var modules = UIMainPanel.Instance;
        if (modules.hero.IsOpen) Screen.RewardFlyEffect("ExpBookEffect", modules.hero.Node.WorldPosition, from, 2);
        if (modules.forge.IsOpen) Screen.RewardFlyEffect("StoneOnePrefab", modules.forge.Node.WorldPosition, from, 1);
    }
}
