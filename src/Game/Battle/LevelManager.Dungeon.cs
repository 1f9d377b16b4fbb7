using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

// A dungeon point is fought in waves too, all of them against the clock.
public sealed partial class LevelManager
{
    const int WavesOfPoint = 5;
    const float DungeonEnemyComesAfter = 1;

    /// <summary>A dungeon's fight stands still, as after a lost wave: the clock waits, and nobody strikes or is struck.</summary>
    public bool IsDungeonPaused => mode == LevelMode.Turbulent && !EctypeBattleManager.Instance.isBattle;

    /// <summary>The fight for a dungeon point begins.</summary>
    public void StartTurbulent() => NextTurbulentEnemy();

    void NextTurbulentEnemy()
    {
        var wave = EctypeBattleManager.Instance.levelIndex;
        var point = StaticData.GetTurbulentInfo(DungeonRun.Level, DungeonRun.PointInFight);
        var waves = point.MonsterID.Length;
        var isLast = wave == waves + 1;
        if (wave < 1 || wave > waves + 1) App.Log.Error($"波次索引越界: {wave}/{waves}");
        if (StaticData.GetInfo<EnemyInfo>(isLast ? point.BossID : point.MonsterID.ElementAtOrDefault(wave - 1)) is not { } row)
        {
            App.Log.Error("敌人信息为空");
            return;
        }
        var grade = wave switch { 1 => point.Monster_Lv1, 2 => point.Monster_Lv2, 3 => point.Monster_Lv3, 4 => point.Monster_Lv4, _ => 1 };
        var attack = point.monster_dps_xz;
        var hp = point.monster_hp_xz;
        if (isLast)
        {
            grade = point.Boss_Lv;
            attack *= point.Boss_dps_xz;
            hp *= point.Boss_hp_xz;
            App.Log.Info("开始打BOSS");
            AudioManager.Play("boss_c");
            Screen.ShowBossHint(isBoss: true, row.PrefabName);
        }
        isBoss = true;
        StartBossTime(point.Boss_Time);
        Screen.ChangeName(row.Name);
        Screen.enemyHpItem.Clear();
        Screen.SetBossProgressShow(true);
        Screen.UpdateBossProgress(1);
        if (wave == 1) Screen.ShowEctypeStartAnim();
        bossTimeId = App.Timers.AddTimeTask(() =>
        {
            current = CreateEctypeEnemy(row, grade, attack, hp);
            EnterBoss();
        }, DungeonEnemyComesAfter, owner: this);
    }

    Enemy CreateEctypeEnemy(EnemyInfo info, int grade, double attackRevise, double hpRevise)
    {
        var made = PutOnField(info, grade, attackRevise, hpRevise, EctypeBossDie, () => current = default);
        EctypeSkillManager.Instance.AddEnemySkillData(made);
        return made;
    }

    void EctypeBossDie()
    {
        Screen.EndWarnings();
        Screen.HideBossSpeak();
        var dungeon = EctypeBattleManager.Instance;
        dungeon.levelIndex++;
        dungeon.UpdateBossInfo();
        if (dungeon.levelIndex > WavesOfPoint) dungeon.PointChallengeEnd();
        else NextTurbulentEnemy();
    }
}
