using System.Numerics;

namespace Shanmen.Game.Battle;

// One enemy a wave, then the boss. There are never two enemies on the field, and never two on their way.
public sealed partial class LevelManager
{
    const float BossComesAfter = 2, HelpComesAfter = 3;
    const int BigBossEvery = 10, NearlyBeatenPercent = 2;

    int bossTimeId, helpFlyTimeID;
    bool hasBegun;

    /// <summary>Begins the battle, a second after the scene.</summary>
    public void StartGame()
    {
        hasBegun = true;
        this.StartListening(SwitchHero, Const.Event_HeroChange);
        this.StartListening(SetAutoPlayBoss, Const.Event_LevelChange);
        App.Timers.AddTimeTask(GameData.AddLevelTime, 1, count: 0, owner: this);
        StartLevel();
        Screen.UpdateUI();
        Screen.attackBoss.Active = true;
        SetAutoPlayBoss();
    }

    void StartLevel()
    {
        NextEnemy();
        if (Guides.IsFinished(GuideType.StartGameGuide)) SwitchHero();
    }

    /// <summary>The enemies before the boss of the current level. The record keeps the list, as some may be skipped.</summary>
    static List<int> WaveList()
    {
        var player = GameData.PlayerInfo;
        if (player.MonstersList.Count == 0 && StaticData.GetInfo<LevelInfo>(player.Level) is { } level)
            GameData.RecordMonstersList([.. level.MonsterID]);
        return player.MonstersList;
    }

    /// <summary>All waves before him are beaten.</summary>
    public static bool IsBossDue => GameData.PlayerInfo is { MonstersList.Count: > 0 and var waves } player && player.Wave > waves;

    /// <summary>Brings the enemy of the current wave, unless somebody still stands there.</summary>
    public void NextEnemy()
    {
        if (mode == LevelMode.Turbulent || enemy is not null) return;
        App.Timers.DeleteTimeTask(bossTimeId);
        isBossEscape = false;
        var player = GameData.PlayerInfo;
        if (StaticData.GetInfo<LevelInfo>(player.Level) is not { } level)
        {
            App.Log.Error($"There is no level {player.Level}.");
            return;
        }
        var waves = WaveList();
        if (player.Wave < 1 || player.Wave > waves.Count + 1)
        {
            App.Log.Error($"波次索引越界: {player.Wave}/{waves.Count}");
            GameData.ResetWave();
        }
        // Where an enemy is missing the next wave comes, so that the battle never stands still.
        for (var tried = 0; tried <= waves.Count; tried++)
        {
            var wave = player.Wave;
            isBoss = wave > waves.Count;
            if (StaticData.GetInfo<EnemyInfo>(isBoss ? level.BossID : waves[wave - 1]) is { } row)
            {
                Announce(level, row, wave);
                return;
            }
            App.Log.Error($"敌人信息为空: {player.Level}_{wave}");
            player.Wave = isBoss ? 1 : wave + 1;
            EventSystem.Broadcast(Const.Event_WaveChange);
        }
    }

    void Announce(LevelInfo level, EnemyInfo row, int wave)
    {
        Screen.SetBossProgressShow(isBoss);
        var grade = GradeOf(level, wave);
        var attack = level.monster_dps_xz;
        var hp = level.monster_hp_xz;
        if (isBoss)
        {
            grade = level.Boss_Lv;
            attack *= level.Boss_dps_xz;
            hp *= level.Boss_hp_xz;
            AnnounceBoss(level, row);
        }
        else ADManager.UMParSengEvent("fight_start", $"{level.Level}_{wave}");
        Rehearse(level, row, wave);
        Screen.ChangeName(row.Name);
        bossTimeId = App.Timers.AddTimeTask(Enter, isBoss ? BossComesAfter : 0, owner: this);

        void Enter()
        {
            current = CreateEnemy(row, grade, attack, hp);
            if (!isBoss) return;
            EnterBoss();
            if (Features.IsOpen(FunctionType.Hero))
                helpFlyTimeID = App.Timers.AddTimeTask(SendHelp, HelpComesAfter, owner: this);
        }
    }

    void AnnounceBoss(LevelInfo level, EnemyInfo boss)
    {
        App.Log.Info("开始打BOSS");
        AudioManager.Play("boss_c");
        StartBossTime(level.Boss_Time);
        var isBig = level.Level % BigBossEvery == 0;
        Screen.ShowBossHint(isBig, isBig ? boss.PrefabName : "");
        Screen.enemyHpItem.Clear();
        Screen.UpdateBossProgress(1);
    }

    /// <summary>Reads ahead who comes now, who comes next, and the boss with everything around him.</summary>
    void Rehearse(LevelInfo level, EnemyInfo now, int wave)
    {
        var waves = GameData.PlayerInfo.MonstersList;
        var next = wave < waves.Count ? StaticData.GetInfo<EnemyInfo>(waves[wave]) : null;
        foreach (var enemy in new[] { now, next, StaticData.GetInfo<EnemyInfo>(level.BossID) })
        {
            if (enemy is null) continue;
            Rehearsal.Instance.Figure(enemy.PrefabName);
            Rehearsal.Instance.Effects(Enemy.AttackEffectOf(enemy));
        }
        Rehearsal.Instance.Effects("effect_die", "effect_bosschuchang01", "effect_boss_BG", "effect_bossshibai01", "effect_guochangyun");
    }

    static int GradeOf(LevelInfo level, int wave) => wave switch
    {
        1 => level.Monster_Lv1,
        2 => level.Monster_Lv2,
        3 => level.Monster_Lv3,
        4 => level.Monster_Lv4,
        5 => level.Monster_Lv5,
        6 => level.Monster_Lv6,
        7 => level.Monster_Lv7,
        _ => level.Monster_Lv8,
    };

    Enemy CreateEnemy(EnemyInfo info, int grade, double attackRevise, double hpRevise) =>
        PutOnField(info, grade, attackRevise, hpRevise, EnemyDie, EnemyRecycle);

    Enemy PutOnField(EnemyInfo info, int grade, double attackRevise, double hpRevise, Action dies, Action leaves)
    {
        var made = ObjectPool.Instance!.Spawn<Enemy>(info.PrefabName, Const.Enemy, enemySite)!;
        made.Position = Vector2.Zero;
        made.Init(info, grade, attackRevise, hpRevise);
        made.AddDieAction(dies);
        made.AddRecycleAction(leaves);
        return made;
    }

    void EnemyRecycle()
    {
        current = default;
        if (!isCuting && !isBossEscape) NextEnemy();
    }

    /// <summary>Sends away who stands on the field, or is on his way, so that the boss that was called comes.</summary>
    public void CutEnemy()
    {
        Screen.HideBossSpeak();
        // A boss isn't called twice; after one that gets away, and after a march, the next enemy comes anyway.
        if (isBoss || isBossEscape || isCuting) return;
        if (enemy is { } here) here.Recycle();
        else NextEnemy();
    }

    /// <summary>The pigeon comes to a boss that isn't nearly beaten yet.</summary>
    void SendHelp()
    {
        if (enemy is not { } boss || boss.HP <= boss.MaxHp * NearlyBeatenPercent / 100) return;
        App.Log.Info("支援");
        Screen.helpFlyObject.StartFlyHelpObject();
    }

    /// <summary>In a level that was beaten before the boss comes by itself.</summary>
    public void SetAutoPlayBoss()
    {
        var player = GameData.PlayerInfo;
        App.Log.Info($"设置自动打boss状态 : Max :{player.MaxLevel}, cur: {player.Level}");
        Screen.SwitchAutoBoss(player.MaxLevel > player.Level || Features.IsOpen(FunctionType.AutoChallenge));
    }

    // ---- Nothing in the game calls this.

    public bool CanAttackBoss() => GameData.PlayerInfo.Wave >= WaveList().Count;
}
